/*
 * Exports a table without rows, checked against the Texts type.
 */
import type { Texts } from '../textRow'

export const sidebarTexts = {} satisfies Texts
