/*
 * An empty constant that satisfies Texts and adds no rows.
 */
import type { Texts } from '../textRow'

export const signInTexts = {} satisfies Texts
