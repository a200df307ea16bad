import { useEffect, useLayoutEffect, useMemo, useRef } from 'react'
import { Gesture, type PanGesture, State } from 'react-native-gesture-handler'
import { isSecondHalf } from './press/skipDoublePress'
import { setDragging } from './screen/useIsDragging'

interface SliderHandlers {
  disabled: boolean
  /** Where the finger is on the slider. */
  onPress: (x: number) => void
  onMove: (x: number) => void
  onRelease: (x: number) => void
  onCancel: () => void
}

/** From here on a finger doesn't press, but goes along the slider, or scrolls what is around it. */
const SLOP = { along: 4, across: 8 }

/** Follows a finger or a mouse along a slider. Pages around it rest meanwhile. */
export function useSliderGesture(handlers: SliderHandlers): PanGesture {
  const latest = useRef(handlers)
  useLayoutEffect(() => {
    latest.current = handlers
  })
  const hand = useRef({ x: 0 })
  useEffect(() => () => setDragging(hand.current, false), [])
  const { disabled } = handlers
  return useMemo(
    () =>
      Gesture.Pan()
        .runOnJS(true)
        .enabled(!disabled)
        .maxPointers(1)
        .activeOffsetX([-SLOP.along, SLOP.along])
        .failOffsetY([-SLOP.across, SLOP.across])
        .onBegin(({ x }) => {
          hand.current.x = x
          latest.current.onPress(x)
          setDragging(hand.current, true)
        })
        .onUpdate(({ x }) => {
          hand.current.x = x
          latest.current.onMove(x)
        })
        .onFinalize(({ state, translationX, translationY }, isDragged) => {
          setDragging(hand.current, false)
          const { onRelease, onCancel } = latest.current
          const isInPlace =
            Math.abs(translationX) <= SLOP.along && Math.abs(translationY) <= SLOP.across
          const isPress = state === State.FAILED && isInPlace && !isSecondHalf()
          if (isDragged || isPress) onRelease(hand.current.x)
          else onCancel()
        }),
    [disabled],
  )
}
