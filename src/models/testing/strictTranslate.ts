import { i18n } from '../../i18n/i18n'
import type { Translate } from '../../i18n/lookup'

/** Translates, and refuses a text whose placeholders aren't all given a value. */
export const strictTranslate: Translate = (key, values = {}) => {
  for (const [, name] of key.matchAll(/\{\{(.*?)\}\}/g)) {
    if (values[name] === undefined) throw new Error(`"${key}" lacks a value for "${name}"`)
  }
  return i18n.t(key, values)
}
