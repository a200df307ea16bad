import { PatchBuilder } from '../../../entities/PatchBuilder'
import { useTranslation } from '../../../i18n/useTranslation'
import type { TaskAttributes } from '../../../models/tasks/taskAttributes'
import { changeTask } from '../../../models/tasks/taskBoard'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { TaskAttachmentListItem } from '../../../ui/files/TaskAttachmentListItem'
import { CoverImageDialog } from '../../../ui/images/CoverImageDialog'
import type { UploadManager } from '../../../ui/upload/UploadManager'
import type { SectionProps } from '../info/sectionProps'

interface CoverImageModalProps extends SectionProps {
  uploadManager: UploadManager | undefined
  isVisible: boolean
  onClose: () => void
}

/** Asks where to take a task's cover image from. */
export function CoverImageModal({
  uploadManager,
  isVisible,
  onClose,
  ...section
}: CoverImageModalProps) {
  const { task } = section
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const remove = () =>
    changeTask(task, new PatchBuilder<TaskAttributes>().update('coverImage', null), entityManager)
  return (
    <CoverImageDialog
      name="CoverImageModal"
      owner={task}
      galleryLabel={t('Pick image from gallery...')}
      uploadManager={uploadManager}
      isVisible={isVisible}
      onClose={onClose}
      onRemove={remove}
      renderAttachment={(attachment, url, crop) => (
        <TaskAttachmentListItem
          key={attachment._id}
          {...section}
          attachment={attachment}
          showDelete={false}
          signedThumbnailUrl={url}
          onPressAttachment={crop}
        />
      )}
    />
  )
}
