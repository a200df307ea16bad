/*
 * Contributes no rows; the empty object must merely satisfy the type.
 */
import type { Texts } from '../textRow'

export const attachmentTexts = {} satisfies Texts
