import type { RefObject } from 'react'
import type { View } from 'react-native'

/** On phones screen readers find the panels by themselves. */
export function usePanelFocus(_panel: RefObject<View | null>, _id?: string): void {}
