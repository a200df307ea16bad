import { View } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { ListItem } from '../../../ui/kit/ListItem'
import { space } from '../../../ui/kit/tokens'
import { PanelSheet } from '../panels/PanelSheet'

interface AttachmentSheetProps {
  isVisible: boolean
  onClose: () => void
  onLink: () => void
  onFiles: () => void
}

/** Asks what to attach to a whiteboard. */
export function AttachmentSheet({ isVisible, onClose, onLink, onFiles }: AttachmentSheetProps) {
  const { t } = useTranslation()
  return (
    <PanelSheet label={t('Attachment')} isOpen={isVisible} onClose={onClose}>
      <View style={{ paddingBottom: space.edge }}>
        <ListItem icon="link" title={t('Link')} onPress={onLink} />
        <ListItem icon="file-document" title={t('Files')} onPress={onFiles} />
        <ListItem icon="close" title={t('Cancel')} onPress={onClose} />
      </View>
    </PanelSheet>
  )
}
