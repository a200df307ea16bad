import type { RefObject } from 'react'
import type { View } from 'react-native'

/** On phones the system keeps screen readers inside what is modal. */
export function useModalFocus(
  _layer: RefObject<View | null>,
  _isActive: boolean,
  _isOpen?: boolean,
): void {}
