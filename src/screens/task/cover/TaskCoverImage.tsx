import { memo, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { useForceRender } from '../../../ui/base/useForceRender'
import { useTaskValue } from '../../../ui/base/useTaskValue'
import { CircleIconButton } from '../../../ui/buttons/CircleIconButton'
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
import { CoverImageModal } from './CoverImageModal'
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

const styles = StyleSheet.create({
  add: { flex: 1, minHeight: 48, justifyContent: 'center' },
  picture: { width: '100%', borderRadius: 0 },
  edit: { position: 'absolute', end: space.part, bottom: space.part },
})
