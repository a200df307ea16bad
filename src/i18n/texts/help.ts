/*
 * Holds an empty table that is still checked against Texts.
 */
import type { Texts } from '../textRow'

export const helpTexts = {} satisfies Texts
