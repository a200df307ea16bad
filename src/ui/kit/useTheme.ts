import { createContext, use } from 'react'
import type { KitTheme } from './buildTheme'
import { carryIntoOverlays } from './carriedContexts'
import { theme } from './theme'

export const ThemeContext = createContext<KitTheme>(theme)
carryIntoOverlays(ThemeContext)

/** The theme around this component. */
export const useTheme = (): KitTheme => use(ThemeContext)
