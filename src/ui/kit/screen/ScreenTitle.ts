import { createContext, useContext, useEffect } from 'react'

/** Takes the title of the screen. Dialogs above the app don't get there: they have names of their own. */
export const ScreenTitle = createContext<(title: string) => void>(() => {})

/** Tells the screen what its bar calls it. */
export function useScreenTitle(title: string | undefined): void {
  const setTitle = useContext(ScreenTitle)
  useEffect(() => {
    if (title) setTitle(title)
  }, [setTitle, title])
}
