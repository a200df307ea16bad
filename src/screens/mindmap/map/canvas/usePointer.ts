import type { RefObject } from 'react'
import type { View } from 'react-native'
import type { MapCamera } from './MapCamera'
import type { MapTouches } from './useMapGestures'

/** A finger needs no sign of what it would press. */
export function usePointer(
  _view: RefObject<View | null>,
  _map: MapCamera,
  _touches: MapTouches,
): void {}
