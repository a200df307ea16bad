import { LayoutAnimation, type LayoutAnimationConfig } from 'react-native'
import { isMotionReduced } from './reducedMotion'

/** What the next change of the screen moves glides to its new place. */
export function animateNextLayout(
  animation: LayoutAnimationConfig = LayoutAnimation.Presets.easeInEaseOut,
): void {
  if (!isMotionReduced()) LayoutAnimation.configureNext(animation)
}
