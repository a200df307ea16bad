import type { Texts } from '../textRow'

export const updatesTexts = {} satisfies Texts
