import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, Text } from 'react-native'
import { BasePicker, type BasePickerProps } from '../../ui/pickers/BasePicker'
import { PickerLabel } from '../../ui/pickers/PickerLabel'
import { PickerRow } from '../../ui/pickers/PickerRow'
import { pickerStyles } from '../../ui/pickers/pickerStyles'

interface PickerOption<Value extends string | null> {
  value: Value
  label: string
  /** Stands in the closed row in place of the label. */
  labelSelected?: string
}

interface OptionPickerProps<Value extends string | null> extends BasePickerProps {
  options: readonly PickerOption<Value>[]
  selectedValue: Value
  /** Called at each choice, also when it is the same again. */
  onChange: (value: Value) => void
}

/** Chooses one of a few values. Null is a value like the others. */
export class OptionPicker<Value extends string | null> extends BasePicker<
  PickerOption<Value>,
  OptionPickerProps<Value>
> {
  override getPickerListItems(): readonly PickerOption<Value>[] {
    return this.props.options
  }

  override onChange(value: Value): void {
    this.onClosePicker()
    this.props.onChange(value)
  }

  override renderSelectedOption({ pickerOpen = false } = {}): ReactNode {
    const { options, selectedValue } = this.props
    const chosen = options.find(({ value }) => value === selectedValue)
    const text = (!pickerOpen && chosen?.labelSelected) || chosen?.label
    return <PickerLabel text={text ?? ''} style={pickerStyles.smallItemLabel} />
  }

  override renderPickerListItem({ item }: { item: PickerOption<Value> }): ReactElement {
    return (
      <PickerRow
        isActive={item.value === this.props.selectedValue}
        onPress={() => this.onChange(item.value)}
      >
        <Text numberOfLines={2} style={[pickerStyles.smallItemLabel, styles.label]}>
          {item.label}
        </Text>
      </PickerRow>
    )
  }
}

const styles = StyleSheet.create({ label: { flexShrink: 1 } })
