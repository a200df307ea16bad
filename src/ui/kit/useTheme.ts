import { theme } from './theme'

/** How components ask for the theme. There is one. */
export const useTheme = () => theme
