import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Touchable } from '../kit/Touchable'
import { pickerStyles } from './pickerStyles'

interface PickerRowProps {
  isActive: boolean
  disabled?: boolean
  onPress: () => void
  children: ReactNode
}

/** An entry of an open list. */
export function PickerRow({ isActive, disabled, onPress, children }: PickerRowProps) {
  return (
    <Touchable
      role="option"
      aria-selected={isActive}
      disabled={disabled}
      onPress={onPress}
      style={[pickerStyles.item, styles.row, isActive && pickerStyles.itemActive]}
    >
      {children}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: 44, paddingHorizontal: 8, paddingVertical: 8, gap: 8 },
})
