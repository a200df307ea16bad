import { useFloatingBottom } from './useFloatingBottom'

/** The round button, and a little more. */
const BUTTON = 66

/** How far a list scrolls on, so that its last row comes clear of the round button over its end. */
export const useRoomForButton = (): number => useFloatingBottom() + BUTTON
