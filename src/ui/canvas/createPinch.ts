import { Gesture } from 'react-native-gesture-handler'
import { scheduleOnRN } from 'react-native-worklets'
import type { CanvasCamera } from './CanvasCamera'
import { zoomAround } from './camera'

/** Two fingers bring a canvas nearer, around the place between them. Both functions run as worklets. */
export function createPinch(
  { camera, size, rest }: CanvasCamera,
  onStart?: () => void,
  onEnd?: () => void,
) {
  return Gesture.Pinch()
    .onStart(() => onStart?.())
    .onChange(({ scaleChange, focalX, focalY }) => {
      zoomAround({ x: focalX, y: focalY }, scaleChange, camera, size.value)
    })
    .onEnd(() => {
      scheduleOnRN(rest)
      onEnd?.()
    })
}
