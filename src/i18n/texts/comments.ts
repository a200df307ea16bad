import type { Texts } from '../textRow'

export const commentTexts = {} satisfies Texts
