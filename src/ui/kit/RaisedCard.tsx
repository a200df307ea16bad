import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { type ElevationLevel, elevation } from './motion/elevation'
import { radius, space } from './tokens'
import { useTheme } from './useTheme'

interface CardProps {
  elevation?: ElevationLevel
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A rounded sheet that holds things that belong together. */
export function RaisedCard({ elevation: level = 1, style, children }: CardProps) {
  const { colors } = useTheme()
  const look = { backgroundColor: colors.surface, borderRadius: radius.card, padding: space.edge }
  return <View style={[look, elevation(level), style]}>{children}</View>
}
