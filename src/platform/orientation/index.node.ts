import type { SetOrientation } from './types'

/** What the screen of a test would do. */
export const orientation = { isLocked: false }

export const lockPortrait: SetOrientation = () => {
  orientation.isLocked = true
}

export const lockLandscape: SetOrientation = () => {
  orientation.isLocked = true
}

export const unlockOrientation: SetOrientation = () => {
  orientation.isLocked = false
}
