import type { RefObject } from 'react'
import type { View } from 'react-native'
import type { CanvasCamera } from './CanvasCamera'

/** Phones have neither a wheel nor keys. */
export function useCanvasKeys(_view: RefObject<View | null>, _camera: CanvasCamera): void {}
