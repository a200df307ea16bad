import type { StyleProp, ViewStyle } from 'react-native'
import Animated, {
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated'

interface CustomBackdropProps {
  /** Where the sheet is: -1 when closed, 0 at its first stop, 1 at its second. */
  animatedIndex: SharedValue<number>
  style?: StyleProp<ViewStyle>
}

/**
 * Covers the screen behind a bottom sheet as the sheet rises above its first stop. Presses beside an open
 * sheet end here.
 */
export function CustomBackdrop({ animatedIndex, style }: CustomBackdropProps) {
  const animatedStyle = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.value, [0, 1], [0, 1], Extrapolation.CLAMP),
    display: animatedIndex.value > -1 ? 'flex' : 'none',
  }))
  return <Animated.View style={[style, { backgroundColor: '#F8FAFB' }, animatedStyle]} />
}
