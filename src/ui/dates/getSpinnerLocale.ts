import { getCurrentLanguage } from '../../i18n/I18nHelpers'

/** The app's language as systems write it. */
export const getSpinnerLocale = (): string => getCurrentLanguage().replace('_', '-')
