import { createContext } from 'react'

/**
 * Tells whether the screen around lies on top of the others. Dialogs above the app don't get there: they
 * lie on top of all.
 */
export const ScreenOnTop = createContext((): boolean => true)
