/*
 * Exports an empty table whose shape is checked against Texts.
 */
import type { Texts } from '../textRow'

export const notesEditorTexts = {} satisfies Texts
