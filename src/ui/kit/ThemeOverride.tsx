import type { ReactNode } from 'react'
import type { KitTheme } from './buildTheme'
import { ThemeContext, useTheme } from './useTheme'

export interface ThemeOverrideProps {
  colours: Partial<KitTheme['colors']>
  children: ReactNode
}

/** Draws its children in other colours, such as those of a category. */
export function ThemeOverride({ colours, children }: ThemeOverrideProps) {
  const theme = useTheme()
  const changed = { ...theme, colors: { ...theme.colors, ...colours } }
  return <ThemeContext value={changed}>{children}</ThemeContext>
}
