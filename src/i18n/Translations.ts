import { type LanguageCode, languages } from './languages'
import { buildTable, type TranslationTable, textAreas } from './tables'

/** Makes a table when it is first read: hardly anyone uses more than one language. */
function lazyTable(language: LanguageCode): { readonly translation: TranslationTable } {
  let table: TranslationTable | undefined
  return {
    get translation() {
      table ??= buildTable(textAreas, language)
      return table
    },
  }
}

/** The languages of the app and their texts, by language code. */
export const Translations = {
  info: languages,
  translations: {
    en: lazyTable('en'),
    fr: lazyTable('fr'),
    ja: lazyTable('ja'),
    ko: lazyTable('ko'),
    zh_CN: lazyTable('zh_CN'),
    pt_BR: lazyTable('pt_BR'),
    it: lazyTable('it'),
    cy: lazyTable('cy'),
  },
}
