import { type LanguageCode, languages } from './languages'
import { pluralRules } from './pluralRules'
import { Translations } from './Translations'
import type { TextKey } from './tables'

/** What the placeholders of a text are filled with; `count` also chooses the plural form. */
export type TextValues = Readonly<Record<string, string | number | null | undefined>>

/** Gives the text of an English wording in the current language. */
export type Translate = (key: TextKey, values?: TextValues) => string

/**
 * The text of a key as the table has it, placeholders unfilled. What a language lacks, or has left
 * empty, reads as its key; no other language is asked.
 */
export function findText(language: string, key: string, count?: unknown): string {
  if (!isTranslated(language)) return key
  const table = Translations.translations[language].translation
  const form = typeof count === 'number' && table.get(key + pluralSuffix(language, count))
  return form || table.get(key) || key
}

function isTranslated(language: string): language is LanguageCode {
  return Object.hasOwn(Translations.translations, language)
}

function pluralSuffix(language: LanguageCode, count: number): string {
  const { suffixes, formFor } = pluralRules[language]
  return suffixes[formFor(count)]
}

/** Texts go in as they are: many are markup, and callers escape those that aren't. */
export function fillPlaceholders(text: string, values: TextValues, language: string): string {
  return text.replace(/\{\{([^{}]+)\}\}/g, (_, name: string) => {
    const value = values[name] ?? ''
    return typeof value === 'number' ? formatNumber(value, language) : value
  })
}

/** "2.5", or "2,5" where people write so. */
export function formatNumber(value: number, language: string): string {
  const written = String(value)
  return isTranslated(language) ? written.replace('.', languages[language].decimalSign) : written
}
