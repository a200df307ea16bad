import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

export interface ActionButtonProps {
  label: string
  onPress: () => void
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Chips are small, and close to each other. */
export const CHIP_SLOP = { top: 8, bottom: 12, left: 2, right: 2 }

export const { chip } = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 22,
    paddingHorizontal: 7,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: '#fff',
    backgroundColor: '#3978EC',
  },
})
