import type { LanguageCode } from './languages'
import { buildTable, type TranslationTable, textAreas } from './tables'

const tables = new Map<LanguageCode, TranslationTable>()

/** Brings a language's texts to the device, where they aren't part of the app. */
export const fetchTable = (_language: string): Promise<void> | undefined => undefined

/** Makes a table when it is first read: hardly anyone uses more than one language. */
export function getTable(language: LanguageCode): TranslationTable {
  let table = tables.get(language)
  if (!table) {
    table = buildTable(textAreas, language)
    tables.set(language, table)
  }
  return table
}
