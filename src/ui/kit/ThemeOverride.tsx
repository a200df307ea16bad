import type { ReactNode } from 'react'
import { ThemeProvider } from 'react-native-paper'
import type { KitTheme } from './buildTheme'
import { useTheme } from './useTheme'

export interface ThemeOverrideProps {
  colours: Partial<KitTheme['colors']>
  children: ReactNode
}

/** Draws its children in other colours, such as those of a category. */
export function ThemeOverride({ colours, children }: ThemeOverrideProps) {
  const theme = useTheme()
  return (
    <ThemeProvider theme={{ ...theme, colors: { ...theme.colors, ...colours } }}>
      {children}
    </ThemeProvider>
  )
}
