import { ScrollView, StyleSheet } from 'react-native'
import { getLanguages } from '../../i18n/I18nHelpers'
import { useTranslation } from '../../i18n/useTranslation'
import { Dialog } from '../../ui/kit/Dialog'
import { RadioList } from '../../ui/kit/RadioList'
import { changeLanguage } from './changeLanguage'

interface AppLanguagePickerProps {
  isVisible: boolean
  onClose: () => void
}

/** Lets the user choose the language of the app, and switches to it. */
export const AppLanguagePicker = ({ isVisible, onClose }: AppLanguagePickerProps) => (
  <LanguagePicker
    visible={isVisible}
    onSelect={(language) => {
      onClose()
      changeLanguage(language)
    }}
    onPressClose={onClose}
  />
)

interface LanguagePickerProps {
  visible: boolean
  /** Gets the locale, as "pt_BR". */
  onSelect: (locale: string) => void
  onPressClose: () => void
}

/** The list of languages that the app speaks. A choice counts at once. */
function LanguagePicker({ visible, onSelect, onPressClose }: LanguagePickerProps) {
  const { t, i18n } = useTranslation()
  const options = getLanguages().map(({ label, locale }) => ({ label, value: locale as string }))
  return (
    <Dialog isVisible={visible} title={t('Languages')} onClose={onPressClose}>
      <ScrollView contentContainerStyle={styles.list}>
        <RadioList
          label={t('Languages')}
          options={options}
          value={i18n.language}
          onChange={onSelect}
        />
      </ScrollView>
    </Dialog>
  )
}

const styles = StyleSheet.create({ list: { paddingHorizontal: 16, paddingBottom: 16 } })
