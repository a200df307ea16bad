import { ActivityIndicator, View } from 'react-native'
import { theme } from '../../ui/kit/theme'

/** Stands where something of a card is still missing. */
export function Waiting() {
  return (
    <View role="progressbar">
      <ActivityIndicator size="small" color={theme.colors.onSurface} />
    </View>
  )
}
