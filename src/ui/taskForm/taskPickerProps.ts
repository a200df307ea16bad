/** What the choosers of a task's attributes have in common. */
export interface TaskPickerProps<Value> {
  value: Value | null
  onChangeValue: (value: Value | null) => void
  disabled?: boolean
  loading?: boolean
}
