export interface TasksForUserPickerProps {
  /** A user's id, or one of `specialSelectors`. */
  selectedUserId: string
  onValueChange: (value: string) => void
  showSpecialSelectors?: boolean
  asDialog?: boolean
}

/** Whose tasks a list shows. */
export function TasksForUserPicker(_props: TasksForUserPickerProps) {
  return null
}
