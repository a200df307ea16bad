import type { Texts } from '../textRow'

export const ratingTexts = {} satisfies Texts
