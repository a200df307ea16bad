/*
 * Exports an empty object that is checked against Texts.
 */
import type { Texts } from '../textRow'

export const taskHistoryTexts = {} satisfies Texts
