import { ActivityIndicator, StyleSheet } from 'react-native'
import type { Translate } from '../../../i18n/lookup'
import { useTranslation } from '../../../i18n/useTranslation'
import type { GroupStyle } from '../../../models/boards/groupAttributes'
import { Button } from '../../../ui/kit/Button'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'
import { getStyleColors } from '../../../ui/theme/ThemeRegistry'
import type { AttachmentDetails } from '../../../ui/upload/types'
import { isLostUpload } from '../../../ui/upload/uploadTypes'
import { Text } from '../../../ui/widgets/Text'
import { TaskSection } from '../info/TaskSection'

interface CoverImageUploadProps {
  upload: AttachmentDetails
  themeStyle: GroupStyle
  onCancel: () => void
}

function getText({ _details }: AttachmentDetails, t: Translate): string {
  const { status, percentComplete, loadedSize, totalSize, uploadByteLimit = 0 } = _details
  switch (status) {
    case 'PENDING':
      return t('Waiting to start upload')
    case 'UPLOADING':
      return t('{{percentComplete}}% uploaded ({{loadedSize}}/{{totalSize}})', {
        percentComplete,
        loadedSize,
        totalSize,
      })
    case 'DONE':
      return t('Processing...')
    case 'ABORTED':
      return t('Upload cancelled')
    case 'FILESIZE_TOO_LARGE':
      return t('File too large, maximum is {{size}}MB', { size: uploadByteLimit / 1024 / 1024 })
    default:
      return t('Upload failed')
  }
}

/** How far a cover image is on its way to its task. */
export function CoverImageUpload({ upload, themeStyle, onCancel }: CoverImageUploadProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const { status } = upload._details
  const isLost = isLostUpload(status)
  const color = getStyleColors(themeStyle).group.uiDetail
  return (
    <TaskSection icon={!isLost && <ActivityIndicator size="small" color={color} />}>
      <Text role="status" style={[typography.body1, styles.text, { color: colors.onSurface }]}>
        {getText(upload, t)}
      </Text>
      {status !== 'DONE' && status !== 'ABORTED' && (
        <Button label={isLost ? t('OK') : t('Cancel Upload')} onPress={onCancel} />
      )}
    </TaskSection>
  )
}

const styles = StyleSheet.create({ text: { flex: 1, paddingEnd: space.part } })
