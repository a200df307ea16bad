import type { RefObject } from 'react'
import type { View } from 'react-native'

/** Phones keep the place of a screen reader themselves. */
export function useWayToBranch(_tools: RefObject<View | null>): void {}
