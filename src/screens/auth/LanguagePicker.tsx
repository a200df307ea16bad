import { ScrollView, StyleSheet } from 'react-native'
import { getLanguages } from '../../i18n/I18nHelpers'
import { useTranslation } from '../../i18n/useTranslation'
import { Dialog } from '../../ui/kit/Dialog'
import { RadioList } from '../../ui/kit/RadioList'

interface LanguagePickerProps {
  visible: boolean
  /** Gets the locale, as "pt_BR". */
  onSelect: (locale: string) => void
  onPressClose: () => void
}

/** The list of languages that the app speaks. A choice counts at once. */
export function LanguagePicker({ visible, onSelect, onPressClose }: LanguagePickerProps) {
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
