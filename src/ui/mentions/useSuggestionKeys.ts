import type { RefObject } from 'react'
import type { View } from 'react-native'

/** Only browsers tell of arrow keys. */
export function useSuggestionKeys(_panel: RefObject<View | null>, _isOpen: boolean): void {}
