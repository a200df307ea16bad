import type { RefObject } from 'react'
import type { View, ViewProps } from 'react-native'
import type { CanvasCamera } from '../../../ui/canvas/CanvasCamera'
import type { ItemCarrier } from './ItemCarrier'

/** Phones have no keys. */
export function useItemKeys(
  _view: RefObject<View | null>,
  _canvas: CanvasCamera,
  _carrier: ItemCarrier,
): void {}

export const markItem = (_id: string): ViewProps => ({})
