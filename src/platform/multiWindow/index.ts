import { Dimensions, Platform, type ScaledSize } from 'react-native'
import type { OnMultiWindowChange } from './types'

type Sizes = { window: ScaledSize; screen: ScaledSize }

// The system's bars may take some of the height, but never a quarter of it nor any of the width.
const sharesScreen = ({ window, screen }: Sizes): boolean =>
  window.width < screen.width * 0.95 || window.height < screen.height * 0.75

export const onMultiWindowChange: OnMultiWindowChange = (handler) => {
  if (Platform.OS !== 'android') return
  let isShared = sharesScreen({
    window: Dimensions.get('window'),
    screen: Dimensions.get('screen'),
  })
  Dimensions.addEventListener('change', (sizes) => {
    if (sharesScreen(sizes) === isShared) return
    isShared = !isShared
    handler(isShared)
  })
}
