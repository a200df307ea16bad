import type { StyleProp, TextStyle } from 'react-native'
import { FontGlyph } from '../icons/FontIcon'
import { type MaterialIconName, materialGlyphs } from '../icons/materialIcons'
import { useTheme } from './useTheme'

interface MaterialIconProps {
  name: MaterialIconName
  size?: number
  color?: string
  style?: StyleProp<TextStyle>
}

/** An icon of the Material Design set. It says nothing to screen readers: its button has the label. */
export function MaterialIcon({ name, color, ...look }: MaterialIconProps) {
  const { colors } = useTheme()
  return <FontGlyph {...look} codePoint={materialGlyphs[name]} color={color ?? colors.onSurface} />
}
