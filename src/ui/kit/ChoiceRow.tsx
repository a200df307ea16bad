import type { ReactNode } from 'react'
import { CheckMark } from './CheckMark'
import { ListItem } from './ListItem'

interface ChoiceRowProps {
  label: string
  /** Stands under the label and says what the choice does. */
  text?: ReactNode
  isChecked: boolean
  onChange: (isChecked: boolean) => void
  disabled?: boolean
}

/** A row with a box at its end, for settings and filters. All of it can be pressed. */
export function ChoiceRow({ label, text, isChecked, onChange, disabled }: ChoiceRowProps) {
  return (
    <ListItem
      role="checkbox"
      aria-checked={isChecked}
      label={label}
      title={label}
      titleLines={0}
      text={text}
      disabled={disabled}
      onPress={() => onChange(!isChecked)}
      right={<CheckMark isChecked={isChecked} />}
    />
  )
}
