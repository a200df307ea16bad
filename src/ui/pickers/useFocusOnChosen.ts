import type { RefObject } from 'react'
import type { View } from 'react-native'

/** On phones the system's own focus finds the way. */
export function useFocusOnChosen(_list: RefObject<View | null>): void {}
