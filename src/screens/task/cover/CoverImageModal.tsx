import { useEffect, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import { useTranslation } from '../../../i18n/useTranslation'
import type { TaskAttributes } from '../../../models/tasks/taskAttributes'
import { markBoardUpdated } from '../../../models/tasks/taskBoard'
import type { PickedPhoto } from '../../../platform/filePicker'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useTaskValue } from '../../../ui/base/useTaskValue'
import { SourceRow } from '../../../ui/files/SourceRow'
import { TaskAttachmentListItem } from '../../../ui/files/TaskAttachmentListItem'
import { useAttachmentThumbnails } from '../../../ui/files/useAttachmentThumbnails'
import { cropAttachment, pickFromGallery, takeWithCamera } from '../../../ui/images/pickCoverImage'
import { Dialog } from '../../../ui/kit/Dialog'
import { DialogActions } from '../../../ui/kit/DialogActions'
import { DialogContent } from '../../../ui/kit/DialogContent'
import { useTheme } from '../../../ui/kit/useTheme'
import type { UploadManager } from '../../../ui/upload/UploadManager'
import type { SectionProps } from '../info/sectionProps'

interface CoverImageModalProps extends SectionProps {
  uploadManager: UploadManager | undefined
  isVisible: boolean
  onClose: () => void
}

/** Asks where to take a task's cover image from: the gallery, the camera or the task's own pictures. */
export function CoverImageModal({ isVisible, ...content }: CoverImageModalProps) {
  const { t } = useTranslation()
  return (
    <Dialog isVisible={isVisible} onClose={content.onClose} title={t('Choose a cover image')}>
      {isVisible && <Sources {...content} />}
    </Dialog>
  )
}

function Sources({ uploadManager, onClose, ...section }: Omit<CoverImageModalProps, 'isVisible'>) {
  const { task } = section
  const { t } = useTranslation()
  const { colors } = useTheme()
  const { height } = useWindowDimensions()
  const entityManager = useEntityManager()
  const [isLoading, setIsLoading] = useState(false)
  const getSignal = useClosing()
  const thumbnails = useAttachmentThumbnails(task)
  useTaskValue(task, 'attachments')
  const hasCoverImage = useTaskValue(task, 'coverImage') !== null && task.hasCoverImage()

  const use = async (picked: Promise<PickedPhoto | undefined>) => {
    const file = await picked
    if (!file) return
    if (!getSignal().aborted) onClose()
    uploadManager?.queueCoverImageUpload({ file, entityType: 'TASK', entityId: task.id })
  }
  const cropFrom = async (attachmentId: string) => {
    if (isLoading) return
    setIsLoading(true)
    await use(cropAttachment(entityManager, task, attachmentId, getSignal()))
    setIsLoading(false)
  }
  const remove = () => {
    const patches = new PatchBuilder<TaskAttributes>().update('coverImage', null).getPatches()
    entityManager.updateEntity({ entity: task, patches })
    markBoardUpdated(task, entityManager)
    onClose()
  }
  return (
    <>
      <View style={[styles.sources, { maxHeight: height / 2 }]}>
        <DialogContent isPadded={false}>
          <SourceRow
            icon="image"
            label={t('Pick image from gallery...')}
            onPress={() => void use(pickFromGallery())}
          />
          <SourceRow
            icon="camera"
            label={t('Take a photo...')}
            onPress={() => void use(takeWithCamera())}
          />
          {task.getImageAttachments().map((attachment) => (
            <TaskAttachmentListItem
              key={attachment._id}
              {...section}
              attachment={attachment}
              showDelete={false}
              signedThumbnailUrl={thumbnails[attachment._id]?.signedThumbnailUrl}
              onPressAttachment={(id) => void cropFrom(id)}
            />
          ))}
        </DialogContent>
        {isLoading && (
          <View role="progressbar" style={[styles.veil, { backgroundColor: colors.surface }]}>
            <ActivityIndicator size="small" color={colors.primary} />
          </View>
        )}
      </View>
      <DialogActions
        hasDivider
        actions={[
          ...(hasCoverImage
            ? [
                {
                  id: 'remove',
                  label: t('REMOVE COVER IMAGE'),
                  labelColor: colors.problem,
                  align: 'left',
                  onPress: remove,
                } as const,
              ]
            : []),
          { id: 'cancel', label: t('CANCEL'), onPress: onClose },
        ]}
      />
    </>
  )
}

/** Gives a signal that the closing dialog aborts, for what comes late. */
function useClosing(): () => AbortSignal {
  const closing = useRef(new AbortController())
  useEffect(() => {
    const current = new AbortController()
    closing.current = current
    return () => current.abort()
  }, [])
  return () => closing.current.signal
}

const styles = StyleSheet.create({
  sources: { flexShrink: 1 },
  veil: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
