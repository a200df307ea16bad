import type { GroupStyle } from '../../models/boards/groupAttributes'
import { theme as appTheme } from '../kit/theme'
import type { ColorTheme } from '../theme/colorTheme'

export interface ThemedBar {
  /** Colours the bar like the tasks of a category, or like the app where none is given. */
  useThemeBackground?: boolean
  theme?: ColorTheme<{ task: { fill: string } }> | null
  themeStyle?: GroupStyle | null
}

export function getBarColours({ useThemeBackground, theme, themeStyle }: ThemedBar): {
  backgroundColor?: string
  color?: string
} {
  if (!useThemeBackground) return {}
  const { primary, onPrimary } = appTheme.colors
  const fill = themeStyle && theme?.groups[themeStyle]?.task.fill
  return { backgroundColor: fill || primary, color: onPrimary }
}
