import type { RefObject } from 'react'
import type { View } from 'react-native'

/** On phones only a finger turns pages. */
export const useSwipeWatch = (_area: RefObject<View | null>): (() => boolean) => isSwiped

const isSwiped = () => true
