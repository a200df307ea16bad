import { useEffect } from 'react'
import { Easing, type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated'

/**
 * Goes from 0 to 1 when the component appears. The library's own entrances hide a view until they
 * begin, and a browser gives the focus to nothing hidden.
 */
export function useEntrance(duration: number): SharedValue<number> {
  const progress = useSharedValue(0)
  useEffect(() => {
    progress.value = withTiming(1, { duration, easing: Easing.out(Easing.cubic) })
  }, [progress, duration])
  return progress
}
