import english from './built/en.texts.json'
import type { LanguageCode } from './languages'
import type { TranslationTable } from './tables'

type Entries = Readonly<Record<string, string>>

const loaders: Readonly<Record<Exclude<LanguageCode, 'en'>, () => Promise<{ default: Entries }>>> =
  {
    fr: () => import('./built/fr.texts.json'),
    ja: () => import('./built/ja.texts.json'),
    ko: () => import('./built/ko.texts.json'),
    zh_CN: () => import('./built/zh_CN.texts.json'),
    pt_BR: () => import('./built/pt_BR.texts.json'),
    it: () => import('./built/it.texts.json'),
    cy: () => import('./built/cy.texts.json'),
  }

const read = (entries: Entries): TranslationTable => new Map(Object.entries(entries))

const tables = new Map<string, TranslationTable>([['en', read(english)]])

const isLoadable = (language: string): language is keyof typeof loaders =>
  Object.hasOwn(loaders, language)

/** A browser fetches the texts of a language when it is first used. */
export function fetchTable(language: string): Promise<void> | undefined {
  if (tables.has(language) || !isLoadable(language)) return undefined
  return loaders[language]().then(({ default: entries }) => {
    tables.set(language, read(entries))
  })
}

export const getTable = (language: LanguageCode): TranslationTable =>
  tables.get(language) ?? new Map()
