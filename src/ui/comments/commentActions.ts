import { log } from '../../app/log'
import type { BaseModel, EntityAttributes } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import type { Translate } from '../../i18n/lookup'
import type { CommentRecord } from '../../models/attributeTypes'
import { copyText } from '../../platform/clipboard'
import { replaceEmojiStringsWithEmoji } from '../../text/replaceEmojiStringsWithEmoji'
import { textFromXML } from '../../text/textFromXML'
import { getHTMLFromBriskoXML } from '../markup/getHTMLFromBriskoXML'
import { Toast } from '../widgets/Toast'
import { askToDeleteComment } from './askToDeleteComment'

interface Surroundings {
  entityManager: EntityManager
  t: Translate
}

/** Takes a comment from its branch or whiteboard item, once the user has said yes. Its files stay. */
export function deleteItemComment(
  item: BaseModel,
  { _id }: CommentRecord,
  { entityManager, t }: Surroundings,
  onDelete?: () => void,
): void {
  const remove = () => {
    onDelete?.()
    const patches = new PatchBuilder<EntityAttributes>().removeByObject('comments', { _id })
    entityManager.updateEntity({ entity: item, patches: patches.getPatches() })
  }
  askToDeleteComment({ t, onConfirm: remove })
}

/** Puts what somebody wrote on the clipboard as it reads, without its markup. */
export function copyWords(
  markup: string,
  { entityManager, t }: Surroundings,
  copiedText: string,
): void {
  getHTMLFromBriskoXML(t, markup, entityManager, (html) => {
    copyText(textFromXML(replaceEmojiStringsWithEmoji(html))).then(
      () => Toast.show(copiedText),
      (error) => log('Comments: Failed to copy one', error),
    )
  })
}
