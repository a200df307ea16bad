import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { MaterialIconName } from '../icons/materialIcons'
import { Dialog } from '../kit/Dialog'
import { DialogActions } from '../kit/DialogActions'
import { DialogContent } from '../kit/DialogContent'
import { Divider } from '../kit/Divider'
import { space } from '../kit/tokens'
import type { FileSource } from './FilePicker'
import { SourceRow } from './SourceRow'

interface FilePickerDialogProps {
  isVisible?: boolean
  /** The owner then hides the dialog. */
  onSelect: (source: FileSource) => void
  onClose?: () => void
  /** Camera, gallery and documents, unless others are given. */
  types?: readonly FileSource[]
}

const USUAL: readonly FileSource[] = ['CAMERA', 'IMAGE', 'DOCUMENT']

const sources = {
  CAMERA: { icon: 'camera', label: 'Take a photo...' },
  IMAGE: { icon: 'image', label: 'Pick from gallery...' },
  DOCUMENT: { icon: 'file-document', label: 'Pick a document...' },
  UNSPLASH: { icon: 'magnify', label: 'Search unsplash.com...' },
} as const satisfies Record<FileSource, { icon: MaterialIconName; label: string }>

/** Asks where to take files from. */
export function FilePickerDialog({
  isVisible = false,
  onSelect,
  onClose,
  types = USUAL,
}: FilePickerDialogProps) {
  const { t } = useTranslation()
  const close = () => onClose?.()
  return (
    <Dialog isVisible={isVisible} onClose={close} title={t('Choose a source')}>
      <View style={styles.line}>
        <Divider />
      </View>
      <DialogContent isPadded={false}>
        {types.map((type) => (
          <SourceRow
            key={type}
            icon={sources[type].icon}
            label={t(sources[type].label)}
            onPress={() => onSelect(type)}
          />
        ))}
      </DialogContent>
      <DialogActions hasDivider actions={[{ id: 'cancel', label: t('CANCEL'), onPress: close }]} />
    </Dialog>
  )
}

const styles = StyleSheet.create({
  line: { marginTop: space.part },
})
