import type { RefObject } from 'react'
import type { View } from 'react-native'
import type { CanvasCamera } from '../../../../ui/canvas/CanvasCamera'
import type { MapTouches } from './useMapGestures'

/** A finger needs no sign of what it would press. */
export function usePointer(
  _view: RefObject<View | null>,
  _map: CanvasCamera,
  _touches: MapTouches,
): void {}
