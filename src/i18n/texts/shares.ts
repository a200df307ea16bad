/*
 * Holds no rows; the empty object is checked against Texts.
 */
import type { Texts } from '../textRow'

export const sharesTexts = {} satisfies Texts
