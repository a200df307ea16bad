/*
 * An empty table of texts, typed by the Texts shape.
 */
import type { Texts } from '../textRow'

export const homeTexts = {} satisfies Texts
