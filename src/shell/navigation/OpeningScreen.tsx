import { View } from 'react-native'
import { ProgressBar } from '../../ui/kit/ProgressBar'
import { useIsSlow } from '../../ui/page/useIsSlow'
import { BKTopBar } from '../../ui/topbar/BKTopBar'

/** Stands for a screen whose code a browser is still fetching, and leads back from it. */
export function OpeningScreen() {
  const isSlow = useIsSlow(true)
  return (
    isSlow && (
      <View>
        <BKTopBar label="" leftAction="BACK" />
        <ProgressBar />
      </View>
    )
  )
}
