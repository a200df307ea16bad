import type { TextStyle } from 'react-native'
import { theme } from './theme'

const style = (
  fontSize: number,
  lineHeight: number,
  fontWeight: TextStyle['fontWeight'],
): TextStyle => ({
  color: theme.colors.onSurface,
  fontSize: fontSize,
  lineHeight: lineHeight,
  fontWeight,
})

/** The text styles of the kit, for light grounds unless another colour follows. */
export const typography = {
  headline: style(24, 32, '700'),
  title: style(20, 28, '600'),
  subtitle1: style(16, 24, '600'),
  subtitle2: style(14, 20, '600'),
  body1: style(16, 24, '400'),
  body2: style(14, 20, '400'),
  button: style(14, 20, '600'),
  caption: style(12, 16, '400'),
  overline: { ...style(10, 14, '600'), letterSpacing: 0.4 },
} satisfies Record<string, TextStyle>

export type TypographyName = keyof typeof typography
