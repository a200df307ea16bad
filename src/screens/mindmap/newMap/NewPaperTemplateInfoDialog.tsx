import { StyleSheet, Text } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { Dialog } from '../../../ui/kit/Dialog'
import { DialogActions } from '../../../ui/kit/DialogActions'
import { DialogContent } from '../../../ui/kit/DialogContent'
import { Picture } from '../../../ui/kit/Picture'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { useTheme } from '../../../ui/kit/useTheme'

interface NewPaperTemplateInfoDialogProps {
  isVisible: boolean
  paper: PaperModel | undefined
  /** Gets the template's id if the user takes it. */
  onClose: (template?: string) => void
}

/** What a template of the service is for. */
export function NewPaperTemplateInfoDialog({
  isVisible,
  paper,
  onClose,
}: NewPaperTemplateInfoDialogProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  if (!paper) return null
  const picture = paper.get('previewImageUrl')
  const caption = paper.getCaptionFromXML()
  return (
    <Dialog isVisible={isVisible} onClose={() => onClose()} title={paper.get('name')}>
      <DialogContent style={styles.content}>
        {picture && (
          <Picture
            uri={picture}
            resizeMode="contain"
            style={[styles.picture, { backgroundColor: colors.surface }]}
          />
        )}
        {caption !== '' && <Text style={typography.body1}>{caption}</Text>}
      </DialogContent>
      <DialogActions
        actions={[
          {
            id: 'cancel',
            align: 'left',
            label: t('Cancel'),
            labelColor: colors.quiet,
            onPress: () => onClose(),
          },
          { id: 'choose', label: t('Choose this template'), onPress: () => onClose(paper.id) },
        ]}
      />
    </Dialog>
  )
}

const styles = StyleSheet.create({
  content: { gap: space.inside },
  picture: { width: '100%', aspectRatio: 2 },
})
