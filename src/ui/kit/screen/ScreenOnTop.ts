import { createContext } from 'react'

/** Tells whether the screen around, or that of a dialog, lies on top of the others. */
export const ScreenOnTop = createContext((): boolean => true)

/** The same as a value, for what is drawn otherwise then. */
export const ScreenIsOnTop = createContext(true)
