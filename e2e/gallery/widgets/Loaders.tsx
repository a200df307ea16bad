/*
 * Shows the loader with its defaults and, beside it, small and coloured.
 */
import { View } from 'react-native'
import { Loader } from '../../../src/ui/widgets/Loader'

export function Loaders() {
  return (
    <View style={{ flexDirection: 'row', height: 100 }}>
      <Loader />
      <Loader color="#b00020" size="small" />
    </View>
  )
}
