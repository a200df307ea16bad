import { Animated, type StyleProp, type ViewProps, type ViewStyle } from 'react-native'
import { isMotionReduced } from '../kit/motion/reducedMotion'

interface MovingViewProps extends Omit<ViewProps, 'style'> {
  style?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>
  /** How it moves and grows while it comes and goes. */
  transform: Animated.WithAnimatedObject<ViewStyle>['transform']
}

/** Comes and goes with a movement; whoever wants less motion only sees it fade. */
export function MovingView({ transform, style, ...rest }: MovingViewProps) {
  return <Animated.View {...rest} style={[style, !isMotionReduced() && { transform }]} />
}
