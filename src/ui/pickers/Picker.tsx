import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, Text } from 'react-native'
import { BasePicker, type BasePickerProps } from './BasePicker'
import { PickerLabel } from './PickerLabel'
import { PickerRow } from './PickerRow'
import { pickerStyles } from './pickerStyles'

export interface PickerItem<Value = unknown> {
  value: Value
  label: string
  disabled?: boolean
}

export interface PickerProps<Value> extends BasePickerProps {
  items?: readonly PickerItem<Value>[]
  selectedValue?: Value | null
  /** Stands in the row while nothing is chosen. */
  placeholder?: string
  /** Stands below the entries of the open list. */
  footer?: ReactElement | null
  /** Called at each choice, also when it is the same again. */
  onValueChange?: (value: Value) => void
}

/** A picker for a plain list of values. */
export class Picker<Value> extends BasePicker<PickerItem<Value>, PickerProps<Value>> {
  static override readonly defaultProps = {
    ...BasePicker.defaultProps,
    items: [],
    selectedValue: null,
  }

  override getPickerListItems(): readonly PickerItem<Value>[] {
    return this.props.items ?? []
  }

  override renderListFooter(): ReactElement | null {
    return this.props.footer ?? null
  }

  override onChange(value: Value): void {
    this.onClosePicker()
    this.props.onValueChange?.(value)
  }

  override renderSelectedOption(): ReactNode {
    const { selectedValue, placeholder } = this.props
    const chosen =
      selectedValue === null
        ? undefined
        : this.getPickerListItems().find(({ value }) => value === selectedValue)
    return <PickerLabel text={chosen?.label || placeholder || ''} isPlaceholder={!chosen?.label} />
  }

  override renderPickerListItem({ item }: { item: PickerItem<Value> }): ReactElement {
    const { value, label, disabled } = item
    return (
      <PickerRow
        isActive={value === this.props.selectedValue}
        disabled={disabled}
        onPress={() => this.onChange(value)}
      >
        <Text
          numberOfLines={2}
          style={[disabled ? pickerStyles.itemLabelDisabled : pickerStyles.itemLabel, styles.label]}
        >
          {label}
        </Text>
      </PickerRow>
    )
  }
}

const styles = StyleSheet.create({ label: { flexShrink: 1 } })
