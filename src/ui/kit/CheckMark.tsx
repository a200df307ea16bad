import { MaterialIcon } from './MaterialIcon'
import { useTheme } from './useTheme'

/** The box of what can be ticked. Its button says what it is for, and whether it is. */
export function CheckMark({ isChecked }: { isChecked: boolean }) {
  const { colors } = useTheme()
  return (
    <MaterialIcon
      name={isChecked ? 'checkbox-marked' : 'checkbox-blank-outline'}
      color={isChecked ? colors.primary : colors.quiet}
    />
  )
}
