import type { PressableProps, ViewStyle } from 'react-native'
import type { OnLift, Touch } from './types'

/**
 * For what can be lifted: a finger holds it so many milliseconds, or presses it with 0. Phones end the
 * press by themselves when it becomes a swipe.
 */
export function useLift(onLift: OnLift | undefined, delay: number): PressableProps | null {
  if (!onLift) return null
  return delay > 0 ? { onLongPress: onLift, delayLongPress: delay } : { onPressIn: onLift }
}

/** How a pointer looks over it. */
export const grip: ViewStyle | null = null

/** Phones needn't know. */
export const getTouch = (): Touch | null => null
