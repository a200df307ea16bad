import { changeLanguage } from './changeLanguage'
import { LanguagePicker } from './LanguagePicker'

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
