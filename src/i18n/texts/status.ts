/*
 * Holds an empty table whose type is checked by satisfies.
 */
import type { Texts } from '../textRow'

export const statusTexts = {} satisfies Texts
