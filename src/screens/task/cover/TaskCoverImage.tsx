import { memo, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import { useTranslation } from '../../../i18n/useTranslation'
import type { TaskAttributes } from '../../../models/tasks/taskAttributes'
import { changeTask } from '../../../models/tasks/taskBoard'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { useTaskValue } from '../../../ui/base/useTaskValue'
import { CircleIconButton } from '../../../ui/buttons/CircleIconButton'
import { TaskAttachmentListItem } from '../../../ui/files/TaskAttachmentListItem'
import { CoverImageDialog } from '../../../ui/images/CoverImageDialog'
import { useCoverImageUpload } from '../../../ui/images/useCoverImageUpload'
import { Divider } from '../../../ui/kit/Divider'
import { useOpenWhile } from '../../../ui/kit/layers/useOpenWhile'
import { Picture } from '../../../ui/kit/Picture'
import { Touchable } from '../../../ui/kit/Touchable'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { useTaskRight } from '../../../ui/rights/useTaskRight'
import type { UploadManager } from '../../../ui/upload/UploadManager'
import { Text } from '../../../ui/widgets/Text'
import type { SectionProps } from '../info/sectionProps'
import { TaskSection } from '../info/TaskSection'
import { CoverImageUpload } from './CoverImageUpload'

/** The picture of a task, or the row that adds one. */
export const TaskCoverImage = memo(
  ({ uploadManager, ...section }: SectionProps & { uploadManager?: UploadManager }) => {
    const { task, project, themeStyle } = section
    const { t } = useTranslation()
    const { colors } = useTheme()
    const url = useTaskValue(task, 'coverImage')?.largeUrl
    const upload = useCoverImageUpload(uploadManager, task.id)
    const right = useTaskRight(section, 'update/coverImage')
    const [isChoosing, setIsChoosing] = useOpenWhile(right.isGranted)
    useForceRender(project, 'change:archived')
    if (project?.isArchived()) return null
    const choose = () => {
      if (right.ask()) setIsChoosing(true)
    }
    return (
      <>
        {upload ? (
          <CoverImageUpload
            upload={upload}
            themeStyle={themeStyle}
            onCancel={() => uploadManager?.cancelUpload(upload._id)}
          />
        ) : url ? (
          <LargePicture url={url} onEdit={choose} />
        ) : (
          <TaskSection icon="task_coverimage">
            <Touchable onPress={choose} style={styles.add}>
              <Text style={[typography.body1, { color: colors.onSurface }]}>
                {t('Add Cover Image')}
              </Text>
            </Touchable>
          </TaskSection>
        )}
        <Divider />
        <CoverImageModal
          {...section}
          uploadManager={uploadManager}
          isVisible={isChoosing}
          onClose={() => setIsChoosing(false)}
        />
      </>
    )
  },
)

/** As wide as the tab; a press shows more of its height. */
function LargePicture({ url, onEdit }: { url: string; onEdit: () => void }) {
  const { t } = useTranslation()
  const { width, height } = useWindowDimensions()
  const [isExpanded, setIsExpanded] = useState(false)
  const shown = isExpanded ? width : Math.min(width, height) / 2
  return (
    <View>
      <Touchable
        label={t('Larger cover image')}
        isOn={isExpanded}
        onPress={() => setIsExpanded(!isExpanded)}
      >
        <Picture uri={url} resizeMode="cover" style={[styles.picture, { height: shown }]} />
      </Touchable>
      <View style={styles.edit}>
        <CircleIconButton
          label={t('Choose a cover image')}
          iconName="edit"
          iconSize={20}
          iconColor="#fff"
          backgroundColor="rgba(0, 0, 0, 0.4)"
          onPress={onEdit}
        />
      </View>
    </View>
  )
}

interface CoverImageModalProps extends SectionProps {
  uploadManager: UploadManager | undefined
  isVisible: boolean
  onClose: () => void
}

/** Asks where to take a task's cover image from. */
function CoverImageModal({ uploadManager, isVisible, onClose, ...section }: CoverImageModalProps) {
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

const styles = StyleSheet.create({
  add: { flex: 1, minHeight: 48, justifyContent: 'center' },
  picture: { width: '100%', borderRadius: 0 },
  edit: { position: 'absolute', end: space.part, bottom: space.part },
})
