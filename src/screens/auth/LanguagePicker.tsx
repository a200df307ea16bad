interface LanguagePickerProps {
  visible: boolean
  /** Gets the locale, as "pt_BR". */
  onSelect: (locale: string) => void
  onPressClose: () => void
}

/** The list of languages that the app speaks. */
export function LanguagePicker(_: LanguagePickerProps) {
  return null
}
