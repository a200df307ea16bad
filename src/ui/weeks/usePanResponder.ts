import { useState } from 'react'
import { type GestureResponderHandlers, PanResponder } from 'react-native'
import { useIsDragging } from '../sortable/useIsDragging'

/** What a touch has done since it began: where it was then, where it is, and its way. */
export interface PanGesture {
  x0: number
  moveX: number
  dx: number
  dy: number
}

export interface PanHandlers {
  onDragStart(gesture: PanGesture): void
  onDragMove(gesture: PanGesture): void
  onDragEnd(gesture: PanGesture): void
}

export interface UsedPanResponder {
  /** Puts these in the place of whoever had the touches. Returns an id for `releasePanResponder`. */
  capturePanResponder(handlers: PanHandlers): number
  /** Gives the touches back to whoever had them before. */
  releasePanResponder(id: number): void
  /** Whether the area has its touches. They belong to a list while a row of it is dragged. */
  panResponderActive: boolean
  /** For the view whose touches these are. */
  panHandlers: GestureResponderHandlers
}

/** A list below scrolls up and down, so only what clearly goes to the side is taken from it. */
const CLAIM_WAY = 16

/** Gives the sideways touches of an area to whoever has asked for them last. */
export function usePanResponder(): UsedPanResponder {
  const [responder] = useState(createResponder)
  const isDragging = useIsDragging()
  return {
    ...responder,
    panResponderActive: !isDragging,
    panHandlers: isDragging ? {} : responder.panHandlers,
  }
}

function createResponder(): Omit<UsedPanResponder, 'panResponderActive'> {
  const captures = new Map<number, PanHandlers>()
  let lastId = 0
  const getHandlers = () => [...captures.values()].at(-1)
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponderCapture: (_event, { dx, dy, numberActiveTouches }) =>
      captures.size > 0 &&
      numberActiveTouches <= 1 &&
      Math.abs(dx) > CLAIM_WAY &&
      Math.abs(dx) > 2 * Math.abs(dy),
    onPanResponderGrant: (_event, gesture) => getHandlers()?.onDragStart(gesture),
    onPanResponderMove: (_event, gesture) => getHandlers()?.onDragMove(gesture),
    onPanResponderRelease: (_event, gesture) => getHandlers()?.onDragEnd(gesture),
  })
  return {
    panHandlers,
    capturePanResponder(handlers) {
      lastId += 1
      captures.set(lastId, handlers)
      return lastId
    },
    releasePanResponder: (id) => {
      captures.delete(id)
    },
  }
}
