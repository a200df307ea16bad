import { AccessibilityInfo } from 'react-native'

let isReduced = false

const keep = (value: boolean) => {
  isReduced = value
}

AccessibilityInfo.isReduceMotionEnabled().then(keep, () => {})
AccessibilityInfo.addEventListener('reduceMotionChanged', keep)

/** Whether the user wants things to stand still. */
export const isMotionReduced = (): boolean => isReduced
