/*
 * An empty table of texts, checked against the shared row type.
 */
import type { Texts } from '../textRow'

export const accountActionsTexts = {} satisfies Texts
