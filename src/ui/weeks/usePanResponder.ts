import { useState } from 'react'
import {
  type GestureResponderEvent,
  type GestureResponderHandlers,
  PanResponder,
} from 'react-native'
import { useIsDragging } from '../kit/screen/useIsDragging'
import { ignoreNextClick } from '../pager/useMouseSwipe'

/** What a touch has done since it began: where it was then, where it is, and its way. */
export interface PanGesture {
  x0: number
  moveX: number
  dx: number
  dy: number
}

interface PanHandlers {
  onDragStart(gesture: PanGesture): void
  onDragMove(gesture: PanGesture): void
  onDragEnd(gesture: PanGesture): void
}

interface UsedPanResponder {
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
  let start = { x: 0, y: 0 }
  const getHandlers = () => [...captures.values()].at(-1)
  // What React Native tells of a gesture begins when the touch is taken over. In browsers it is wrong.
  const read = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): PanGesture => ({
    x0: start.x,
    moveX: pageX,
    dx: pageX - start.x,
    dy: pageY - start.y,
  })
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponderCapture({ nativeEvent: { touches, pageX, pageY } }) {
      if (touches.length <= 1) start = { x: pageX, y: pageY }
      return false
    },
    onMoveShouldSetPanResponderCapture(event, { numberActiveTouches }) {
      const { dx, dy } = read(event)
      const isSideways = Math.abs(dx) > CLAIM_WAY && Math.abs(dx) > 2 * Math.abs(dy)
      return isSideways && captures.size > 0 && numberActiveTouches <= 1
    },
    onPanResponderGrant: (event) => getHandlers()?.onDragStart(read(event)),
    onPanResponderMove: (event) => getHandlers()?.onDragMove(read(event)),
    onPanResponderRelease(event) {
      ignoreNextClick(event.currentTarget)
      getHandlers()?.onDragEnd(read(event))
    },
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
