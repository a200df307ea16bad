import type { RefObject } from 'react'
import type { View } from 'react-native'
import type { MapCamera } from './MapCamera'

/** Phones have neither a wheel nor keys. */
export function useMapKeys(_view: RefObject<View | null>, _camera: MapCamera): void {}
