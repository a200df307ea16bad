import { type RefObject, useRef, useState } from 'react'
import {
  type GestureResponderEvent,
  type GestureResponderHandlers,
  PanResponder,
} from 'react-native'
import { useIsDragging } from '../kit/useIsDragging'
import { ignoreNextClick } from '../pager/useMouseSwipe'

/** What a touch has done since it began: where it was then, where it is, and its way. */
export interface PanGesture {
  x0: number
  moveX: number
  dx: number
  dy: number
}

type OnPanned = (gesture: PanGesture, isScroll: boolean) => void

/** A list below scrolls up and down, so only what clearly goes to the side is taken from it. */
const CLAIM_WAY = 16

/** A touch that has gone so far up or down scrolls, whatever it does later. */
const SCROLL_WAY = 50

/**
 * For the view whose sideways touches are wanted: tells what each has done once it ends. They belong to a
 * list while a row of it is dragged.
 */
export function useSidewaysPan(onPanned: OnPanned): GestureResponderHandlers {
  const latest = useRef(onPanned)
  latest.current = onPanned
  const [panHandlers] = useState(() => createPanHandlers(latest))
  return useIsDragging() ? {} : panHandlers
}

function createPanHandlers(onPanned: RefObject<OnPanned>): GestureResponderHandlers {
  let start = { x: 0, y: 0 }
  let isScroll = false
  // What React Native tells of a gesture begins when the touch is taken over. In browsers it is wrong.
  const read = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent): PanGesture => ({
    x0: start.x,
    moveX: pageX,
    dx: pageX - start.x,
    dy: pageY - start.y,
  })
  return PanResponder.create({
    onStartShouldSetPanResponderCapture({ nativeEvent: { touches, pageX, pageY } }) {
      if (touches.length <= 1) start = { x: pageX, y: pageY }
      return false
    },
    onMoveShouldSetPanResponderCapture(event, { numberActiveTouches }) {
      const { dx, dy } = read(event)
      const isSideways = Math.abs(dx) > CLAIM_WAY && Math.abs(dx) > 2 * Math.abs(dy)
      return isSideways && numberActiveTouches <= 1
    },
    onPanResponderGrant() {
      isScroll = false
    },
    onPanResponderMove(event) {
      isScroll ||= Math.abs(read(event).dy) > SCROLL_WAY
    },
    onPanResponderRelease(event) {
      ignoreNextClick(event.currentTarget)
      onPanned.current(read(event), isScroll)
    },
  }).panHandlers
}
