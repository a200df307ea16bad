import { type LanguageCode, languages } from './languages'
import type { TranslationTable } from './tables'
import { getTable } from './textTables'

const tableOf = (language: LanguageCode): { readonly translation: TranslationTable } => ({
  get translation() {
    return getTable(language)
  },
})

/** The languages of the app and their texts, by language code. */
export const Translations = {
  info: languages,
  translations: {
    en: tableOf('en'),
    fr: tableOf('fr'),
    ja: tableOf('ja'),
    ko: tableOf('ko'),
    zh_CN: tableOf('zh_CN'),
    pt_BR: tableOf('pt_BR'),
    it: tableOf('it'),
    cy: tableOf('cy'),
  },
}
