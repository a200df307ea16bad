import type { RefObject } from 'react'
import type { View, ViewStyle } from 'react-native'
import type { Point } from '../../layout/engine/types'
import type { CanvasCamera } from './CanvasCamera'

/** Fingers have no pointer. */
export function usePointer(
  _view: RefObject<View | null>,
  _canvas: CanvasCamera,
  _getCursor: (at: Point, zoom: number) => string,
): void {}

export const likeCanvas: ViewStyle | null = null
