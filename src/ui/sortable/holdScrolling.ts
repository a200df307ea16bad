import type { HoldScrolling } from './types'

/** Phones stop scrolling by themselves when the gesture is taken. */
export const holdScrolling: HoldScrolling = () => ({ hold() {}, release() {}, dispose() {} })
