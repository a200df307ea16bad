import type { RefObject } from 'react'
import type { View } from 'react-native'

/** A keyboard moves the focus between the options of a grid in browsers only. */
export function useArrowKeys(_grid: RefObject<View | null>): void {}
