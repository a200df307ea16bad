/*
 * Holds no texts yet is still checked against the row type.
 */
import type { Texts } from '../textRow'

export const afterSignUpTexts = {} satisfies Texts
