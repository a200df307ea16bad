/*
 * Defines no rows, just an empty object checked against Texts.
 */
import type { Texts } from '../textRow'

export const signUpTexts = {} satisfies Texts
