import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons'
import type { ComponentProps } from 'react'
import type { StyleProp, TextStyle } from 'react-native'
import { useTheme } from './useTheme'

type GlyphName = ComponentProps<typeof MaterialCommunityIcons>['name']

/** Names of older editions of the set that the app still uses. */
const RENAMED = { 'cellphone-android': 'cellphone' } as const satisfies Record<string, GlyphName>

export type MaterialIconName = GlyphName | keyof typeof RENAMED

export interface MaterialIconProps {
  name: MaterialIconName
  size?: number
  color?: string
  style?: StyleProp<TextStyle>
}

/** An icon of the Material Design set. It says nothing to screen readers: its button has the label. */
export function MaterialIcon({ name, size = 24, color, style }: MaterialIconProps) {
  const theme = useTheme()
  return (
    <MaterialCommunityIcons
      name={name in RENAMED ? RENAMED[name as keyof typeof RENAMED] : (name as GlyphName)}
      size={size}
      color={color ?? theme.colors.onSurface}
      style={style}
      aria-hidden
      selectable={false}
    />
  )
}
