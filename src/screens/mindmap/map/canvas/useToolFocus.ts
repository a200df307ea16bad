import type { RefObject } from 'react'
import type { View } from 'react-native'

/** On phones screen readers find the tools by themselves. */
export function useToolFocus(_tools: RefObject<View | null>, _id: string): void {}
