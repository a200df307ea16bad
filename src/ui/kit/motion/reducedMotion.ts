import { AccessibilityInfo } from 'react-native'
import { useReducedMotion } from 'react-native-reanimated'

// No hook in truth: it tells at once what was set when the app started.
let isReduced = useReducedMotion()

AccessibilityInfo.addEventListener('reduceMotionChanged', (value) => {
  isReduced = value
})

/** Whether the user wants things to stand still. */
export const isMotionReduced = (): boolean => isReduced
