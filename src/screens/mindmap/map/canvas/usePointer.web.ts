import { type RefObject, useEffect } from 'react'
import type { View } from 'react-native'
import type { Point } from '../../../../layout/engine/types'
import type { CanvasCamera } from '../../../../ui/canvas/CanvasCamera'
import { toMapPoint } from '../../../../ui/canvas/camera'
import { toElement } from '../../../../ui/kit/focus/toElement'
import type { MapTouches } from './useMapGestures'

/** A mouse shows what it would press, and that the map can be pulled. */
export function usePointer(
  view: RefObject<View | null>,
  { camera, size }: CanvasCamera,
  { isTouchable }: MapTouches,
): void {
  useEffect(() => {
    const element = toElement(view.current)
    if (!element) return
    let frame = 0
    const show = (at: Point) => {
      frame = 0
      const isOnBranch = isTouchable(toMapPoint(at, camera, size.value))
      element.style.cursor = isOnBranch ? 'pointer' : 'grab'
    }
    const move = ({ pointerType, buttons, clientX, clientY }: PointerEvent) => {
      if (pointerType !== 'mouse' || frame !== 0) return
      if (buttons > 0) {
        element.style.cursor = 'grabbing'
        return
      }
      const { left, top } = element.getBoundingClientRect()
      frame = requestAnimationFrame(() => show({ x: clientX - left, y: clientY - top }))
    }
    const events = ['pointermove', 'pointerup'] as const
    for (const event of events) element.addEventListener(event, move)
    return () => {
      cancelAnimationFrame(frame)
      for (const event of events) element.removeEventListener(event, move)
    }
  }, [view, camera, size, isTouchable])
}
