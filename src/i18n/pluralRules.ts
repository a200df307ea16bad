import type { LanguageCode } from './languages'
import type { PluralForms } from './textRow'

type PluralRule = {
  /** What the keys of a language's plural forms end in. */
  suffixes: readonly string[]
  /** Which of the forms a whole number takes. */
  formFor(count: number): number
}

const oneForms: PluralRule = {
  suffixes: ['', '_plural'],
  formFor: (count) => (count === 1 ? 0 : 1),
}
const zeroAndOneForms: PluralRule = { ...oneForms, formFor: (count) => (count < 2 ? 0 : 1) }
const numberedForms: PluralRule = { ...oneForms, suffixes: ['_0', '_1'] }

const WELSH_FORMS = ['zero', 'one', 'two', 'three', 'six', 'other'] as const
const WELSH_COUNTS = [0, 1, 2, 3, 6]
const welshForms: PluralRule = {
  suffixes: ['_0', '_1', '_2', '_3', '_4', '_5'],
  formFor: (count) => {
    const form = WELSH_COUNTS.indexOf(count)
    return form < 0 ? WELSH_COUNTS.length : form
  },
}

export const pluralRules: Readonly<Record<LanguageCode, PluralRule>> = {
  en: oneForms,
  it: oneForms,
  fr: zeroAndOneForms,
  pt_BR: zeroAndOneForms,
  ja: numberedForms,
  ko: numberedForms,
  zh_CN: numberedForms,
  cy: welshForms,
}

/** The text of each suffix of the language, in their order. */
export function listForms(forms: PluralForms, language: LanguageCode): readonly string[] {
  if (typeof forms === 'string') return pluralRules[language].suffixes.map(() => forms)
  if ('other' in forms) return WELSH_FORMS.map((form) => forms[form] ?? forms.other)
  return forms
}
