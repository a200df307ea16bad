import type { ViewProps } from 'react-native'
import Animated, { FadeOut, useAnimatedStyle } from 'react-native-reanimated'
import type { FadeInViewProps, FadeOutViewProps } from './fadingProps'
import { useEntrance } from './useEntrance'

/** Fades in when it appears. */
export function FadeInView({ duration, delay, style, ...rest }: FadeInViewProps) {
  const progress = useEntrance(duration, delay)
  const fade = useAnimatedStyle(() => ({ opacity: progress.value }))
  return <Animated.View {...rest} style={[style, fade]} />
}

/** Fades out when it goes. That changes the opacity as the way in does, so each has a view of its own. */
export function FadeOutView({ duration, ...rest }: FadeOutViewProps) {
  return <Animated.View {...(rest as ViewProps)} exiting={FadeOut.duration(duration)} />
}
