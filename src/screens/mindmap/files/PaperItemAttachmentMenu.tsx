import { useState } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import type { AttachmentRecord } from '../../../models/attributeTypes'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { deleteAttachment } from '../../../ui/files/deleteAttachment'
import { IconButton } from '../../../ui/kit/IconButton'
import { Menu, type MenuEntry } from '../../../ui/kit/Menu'
import { tellUnless } from '../../../ui/rights/checkPermissions'
import { getFileRights } from './fileRights'

interface PaperItemAttachmentMenuProps {
  item: PaperItemModel
  paper: PaperModel
  attachment: AttachmentRecord
  onPressMakeCover?: (attachmentId: string) => void
}

/** What can be done with a file of a branch. Nothing for those who may only look. */
export function PaperItemAttachmentMenu(props: PaperItemAttachmentMenuProps) {
  const { item, paper, attachment, onPressMakeCover } = props
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const [isOpen, setIsOpen] = useState(false)
  useForceRender(item, 'change:coverImage')
  useForceRender(paper, 'change:permissions')

  const { mayMakeCover, mayDelete } = getFileRights(item, attachment, entityManager)
  const entries: MenuEntry[] = []
  if (onPressMakeCover && mayMakeCover) {
    const onPress = () => onPressMakeCover(attachment._id)
    entries.push({ key: 'cover', label: t('Make Cover'), icon: 'image', onPress })
  }
  if (mayDelete) {
    const isAllowed = (owner: PaperItemModel) =>
      tellUnless(getFileRights(owner, attachment, entityManager).mayDelete, t)
    const onPress = () =>
      deleteAttachment({ entityManager, t, owner: item, document: paper, attachment, isAllowed })
    entries.push({ key: 'delete', label: t('Delete'), icon: 'delete', onPress })
  }
  if (entries.length === 0) return null
  return (
    <Menu
      isOpen={isOpen}
      onClose={() => setIsOpen(false)}
      entries={entries}
      trigger={
        <IconButton
          icon="dots-vertical"
          label={t('More options')}
          color="#0090FF"
          onPress={() => setIsOpen(true)}
        />
      }
    />
  )
}
