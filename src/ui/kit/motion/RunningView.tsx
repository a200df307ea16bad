import { useEffect } from 'react'
import type { ViewProps } from 'react-native'
import Animated, {
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'

/**
 * Runs from end to end of its place as long as it is shown, or rests in the middle for who wants it calm.
 * It takes two fifths of the width.
 */
export function RunningView({ style }: Pick<ViewProps, 'style'>) {
  const isStill = useReducedMotion()
  const progress = useSharedValue(isStill ? 0.5 : 0)
  useEffect(() => {
    if (isStill) return
    const run = withTiming(1, { duration: 1400, easing: Easing.inOut(Easing.quad) })
    progress.value = withRepeat(run, -1)
  }, [progress, isStill])
  const place = useAnimatedStyle(() => ({ left: `${progress.value * 140 - 40}%` }))
  return <Animated.View style={[style, place]} />
}
