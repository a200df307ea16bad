import { PointerType } from 'react-native-gesture-handler'
import { useAnimatedReaction } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import type { CanvasCamera } from './CanvasCamera'
import { getUsed } from './camera'

/** In browsers a key counts as a touch of what has the focus, which answers to it by itself. */
export const { KEY, MOUSE } = PointerType

/** Another part is drawn at most so often while the finger leaves the last one. */
const REDRAW = 250

/** Draws the next part of a canvas when the view leaves what is drawn. */
export function useRedraws({ camera, size, drawn, rest }: CanvasCamera): void {
  const { x, y, zoom } = camera
  useAnimatedReaction(
    () => {
      const frame = drawn.value
      const place = { x: x.value, y: y.value, zoom: zoom.value }
      const isLeft = frame && getUsed(place, size.value, frame) > 1
      return isLeft ? Math.ceil(Date.now() / REDRAW) : 0
    },
    (turn, before) => {
      if (turn > 0 && turn !== before) scheduleOnRN(rest)
    },
  )
}
