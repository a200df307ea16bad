import type { RefObject } from 'react'
import type { View } from 'react-native'

/** Only in a browser the keyboard on the desk has its own way through a page. */
export function useBarKeys(_bar: RefObject<View | null>): void {}
