import { useCallback } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import type { DiscussionModel } from '../../../models/chats/DiscussionModel'
import { showAlert } from '../../../platform/alerts'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { deleteAttachment } from '../../../ui/files/deleteAttachment'

/** Takes a file out of a chat. Only who has added it may. */
export function useAttachmentRemoveHandler(discussion: DiscussionModel): (id: string) => void {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return useCallback(
    (id) => {
      const attachment = discussion.getAttachmentById(id)
      if (!attachment) return
      const isAllowed = () => {
        const isOwn = attachment.addedBy === entityManager.user?.id
        if (!isOwn) showAlert({ title: t('The app does not have the required permissions.') })
        return isOwn
      }
      deleteAttachment({ entityManager, t, owner: discussion, attachment, isAllowed })
    },
    [discussion, entityManager, t],
  )
}
