import type { SetOrientation } from './types'

/** A window has the shape that its user gives it. */
export const lockPortrait: SetOrientation = () => {}
export const lockLandscape: SetOrientation = () => {}
export const unlockOrientation: SetOrientation = () => {}
