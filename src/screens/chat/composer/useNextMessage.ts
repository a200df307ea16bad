import { useTranslation } from '../../../i18n/useTranslation'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { toAttachment } from '../../../ui/files/pendingAttachments'
import { type DraftFiles, useDraftFiles } from '../../../ui/files/useDraftFiles'
import type { Navigation } from '../../../ui/kit/screen/navigation'
import { mayWriteMessage } from '../../../ui/rights/chatRights'
import { useUploadManager } from '../../../ui/upload/UploadManagerContext'
import { type Composition, findChatPartners, useChatMentions } from './useChatMentions'

interface Options {
  discussion: DiscussionModel
  navigation: Navigation
  onAddMessage: () => void
}

/** The next message, with its text and files, until it is sent. */
export function useNextMessage({
  discussion,
  navigation,
  onAddMessage,
}: Options): Composition & { files: DraftFiles } {
  const entityManager = useEntityManager()
  const { t } = useTranslation()
  const mentions = useChatMentions(discussion, discussion.id)
  const files = useDraftFiles(useUploadManager(), {
    type: 'UPLOAD',
    entityId: discussion.id,
    entityType: 'DISCUSSION',
  })
  const isReady = mentions.text !== '' || (files.done.length > 0 && !files.isBusy)

  const send = (): void => {
    if (!isReady || !mayWriteMessage(discussion, { entityManager, navigation, t })) return
    const everybody = findChatPartners(discussion, entityManager).map(({ id }) => id)
    const written = mentions.write({ everybody })
    const attachments = files.done.map(toAttachment)
    mentions.begin()
    if (written.text === '' && attachments.length === 0) return
    discussion.sendMessage(entityManager, { ...written, attachments })
    files.clearDone()
    onAddMessage()
  }
  return { mentions, files, isReady, send }
}
