import { createBackListeners } from './backListeners'
import type { BackButton } from './types'

export type * from './types'

/** A test presses it itself. */
export const backButton: BackButton = createBackListeners()
