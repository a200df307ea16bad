import { useEffect } from 'react'
import { Platform } from 'react-native'
import {
  Easing,
  FadeOut,
  type SharedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'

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

/**
 * The way out of what covers the app. In a browser it is gone at once: the library would leave a copy,
 * which takes the presses until it has faded, and in a window behind others it never does.
 */
export const getExit = (duration: number) =>
  Platform.OS === 'web' ? undefined : FadeOut.duration(duration)
