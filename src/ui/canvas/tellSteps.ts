import { makeMutable, type SharedValue } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import type { Point } from '../../layout/engine/types'

/**
 * Tells the steps of a drag outside of the animation thread, where the result runs. Steps are left out
 * while the one before still takes its time.
 */
export function tellSteps(travel: SharedValue<Point>, onStep: (by: Point) => void): () => void {
  const isTelling = makeMutable(false)
  const tell = (by: Point) => {
    isTelling.value = false
    onStep(by)
  }
  return () => {
    'worklet'
    if (isTelling.value) return
    isTelling.value = true
    scheduleOnRN(tell, travel.value)
  }
}
