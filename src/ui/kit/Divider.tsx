import { View } from 'react-native'
import { useTheme } from './useTheme'

/** A thin line between things. `inset` leaves out room for the icons of a list. */
export function Divider({ inset = 0 }: { inset?: number }) {
  const { colors } = useTheme()
  return <View style={{ height: 1, marginStart: inset, backgroundColor: colors.line }} />
}
