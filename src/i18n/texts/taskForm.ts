/*
 * An empty table, checked against Texts without adding any row.
 */
import type { Texts } from '../textRow'

export const taskFormTexts = {} satisfies Texts
