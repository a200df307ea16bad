/*
 * Defines a table with no rows, checked against Texts.
 */
import type { Texts } from '../textRow'

export const memberTexts = {} satisfies Texts
