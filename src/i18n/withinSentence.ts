import { getLanguage } from './I18nHelpers'
import { i18n } from './i18n'

/** "Today" or "You" behind other words: English alone keeps their capital there. */
export const withinSentence = (label: string): string =>
  getLanguage(i18n.language).locale === 'en'
    ? label
    : label.charAt(0).toLowerCase() + label.slice(1)
