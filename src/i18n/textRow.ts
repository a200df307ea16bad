import type { LanguageCode } from './languages'

/** The English wording is the key of the row. */
type PlainRow = Readonly<Record<Exclude<LanguageCode, 'en'>, string>> & { readonly en?: undefined }

type OneOrOther = readonly [one: string, other: string]

/**
 * Welsh nouns stay singular after a number, but their first letter changes with it. Counts without
 * a form of their own take `other`.
 */
type WelshForms = {
  readonly zero?: string
  readonly one?: string
  readonly two?: string
  readonly three?: string
  readonly six?: string
  readonly other: string
}

/** A text that is looked up with a count. A single text serves every count. */
type PluralRow = {
  readonly en: OneOrOther
  /** The first form is for 0 too, here and in `pt_BR`. */
  readonly fr: string | OneOrOther
  readonly ja: string | OneOrOther
  readonly ko: string | OneOrOther
  readonly zh_CN: string | OneOrOther
  readonly pt_BR: string | OneOrOther
  readonly it: string | OneOrOther
  readonly cy: string | WelshForms
}

export type PluralForms = string | OneOrOther | WelshForms

export type Row = PlainRow | PluralRow

/** The texts of one area of the app, by their English wording. */
export type Texts = Readonly<Record<string, Row>>
