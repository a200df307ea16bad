/*
 * An empty table, held to the shape that Texts sets.
 */
import type { Texts } from '../textRow'

export const settingsTexts = {} satisfies Texts
