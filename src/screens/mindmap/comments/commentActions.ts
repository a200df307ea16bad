import { log } from '../../../app/log'
import type { EntityManager } from '../../../entities/EntityManager'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import type { Translate } from '../../../i18n/lookup'
import type { CommentRecord } from '../../../models/attributeTypes'
import type { PaperItemAttributes } from '../../../models/maps/branchAttributes'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import { copyText } from '../../../platform/clipboard'
import { replaceEmojiStringsWithEmoji } from '../../../text/replaceEmojiStringsWithEmoji'
import { textFromXML } from '../../../text/textFromXML'
import { askToDeleteComment } from '../../../ui/comments/askToDeleteComment'
import { getHTMLFromBriskoXML } from '../../../ui/markup/getHTMLFromBriskoXML'
import { Toast } from '../../../ui/widgets/Toast'

interface Surroundings {
  entityManager: EntityManager
  t: Translate
}

/** Takes a comment from its branch, once the user has said yes. Its files stay. */
export function deleteBranchComment(
  item: PaperItemModel,
  { _id }: CommentRecord,
  { entityManager, t }: Surroundings,
  onDelete?: () => void,
): void {
  const remove = () => {
    onDelete?.()
    const patches = new PatchBuilder<PaperItemAttributes>().removeByObject('comments', { _id })
    entityManager.updateEntity({ entity: item, patches: patches.getPatches() })
  }
  askToDeleteComment({ t, onConfirm: remove })
}

/** Puts a comment on the clipboard as it reads, without its markup. */
export function copyComment({ text }: CommentRecord, { entityManager, t }: Surroundings): void {
  getHTMLFromBriskoXML(t, text, entityManager, (html) => {
    copyText(textFromXML(replaceEmojiStringsWithEmoji(html))).then(
      () => Toast.show(t('Comment copied to clipboard!')),
      (error) => log('Branch comments: Failed to copy a comment', error),
    )
  })
}
