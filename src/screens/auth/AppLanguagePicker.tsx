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

/** The list of languages that the app speaks. A choice counts at once. */
export function AppLanguagePicker({ isVisible, onClose }: AppLanguagePickerProps) {
  const { t, i18n } = useTranslation()
  const options = getLanguages().map(({ label, locale }) => ({ label, value: locale as string }))
  const select = (locale: string) => {
    onClose()
    changeLanguage(locale)
  }
  return (
    <Dialog isVisible={isVisible} title={t('Languages')} onClose={onClose}>
      <ScrollView contentContainerStyle={styles.list}>
        <RadioList
          label={t('Languages')}
          options={options}
          value={i18n.language}
          onChange={select}
        />
      </ScrollView>
    </Dialog>
  )
}

const styles = StyleSheet.create({ list: { paddingHorizontal: 16, paddingBottom: 16 } })
