import { type RefObject, useEffect } from 'react'
import type { View, ViewStyle } from 'react-native'
import type { Point } from '../../layout/engine/types'
import { toElement } from '../kit/focus/toElement'
import type { CanvasCamera } from './CanvasCamera'
import { toMapPoint } from './camera'

/** A mouse shows what it would press or pull at a point of the canvas. */
export function usePointer(
  view: RefObject<View | null>,
  { camera, size }: CanvasCamera,
  getCursor: (at: Point, zoom: number) => string,
): void {
  useEffect(() => {
    const element = toElement(view.current)
    if (!element) return
    let frame = 0
    const show = (at: Point) => {
      frame = 0
      element.style.cursor = getCursor(toMapPoint(at, camera, size.value), camera.zoom.value)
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
  }, [view, camera, size, getCursor])
}

/** For buttons on a canvas that take the mouse: a browser gives each its own pointer. */
export const likeCanvas = { cursor: 'inherit' } as unknown as ViewStyle
