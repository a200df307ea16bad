import type { Texts } from '../textRow'

export const checklistTexts = {} satisfies Texts
