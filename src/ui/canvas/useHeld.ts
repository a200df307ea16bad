import { useEntityValue } from '../base/useEntityValue'
import { useDraggingIn } from '../kit/screen/useIsDragging'
import { usePutBack } from '../kit/screen/usePutBack'
import type { CanvasDrag, Held } from './CanvasDrag'
import type { Grip } from './findGrip'

/** What a finger holds on a canvas, until it is dropped or something takes it away. */
export function useHeld<Node, Place extends Grip>(
  drag: CanvasDrag<Node, Place>,
): Held<Node, Place> | null {
  const held = useEntityValue(drag, 'held', () => drag.held)
  useDraggingIn(drag, held !== null)
  usePutBack(held !== null, () => drag.drop(null))
  return held
}
