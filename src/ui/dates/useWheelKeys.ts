import type { RefObject } from 'react'
import type { View } from 'react-native'
import type { WheelTurns } from './WheelTurns'

/** Keys and mouse wheels turn a wheel in browsers only. */
export function useWheelKeys(
  _wheel: RefObject<View | null>,
  _turns: WheelTurns,
  _items: readonly string[],
): void {}
