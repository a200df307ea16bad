import { Text } from 'react-native'
import { CheckMark } from './CheckMark'
import { rowStyles as styles } from './rowStyles'
import { Touchable } from './Touchable'
import { typography } from './typography'
import { useTheme } from './useTheme'

interface CheckboxProps {
  isChecked: boolean
  onChange?: (isChecked: boolean) => void
  /** Drawn beside the box; with `isLabelHidden` only told to screen readers. */
  label: string
  isLabelHidden?: boolean
  /** The box follows its label, for what stands at the end of a line. */
  isBoxLast?: boolean
  disabled?: boolean
}

export function Checkbox({
  isChecked,
  onChange,
  label,
  isLabelHidden = false,
  isBoxLast = false,
  disabled = false,
}: CheckboxProps) {
  const { colors } = useTheme()
  return (
    <Touchable
      role="checkbox"
      label={label}
      aria-checked={isChecked}
      disabled={disabled}
      hitSlop={10}
      onPress={() => onChange?.(!isChecked)}
      style={[styles.choice, isBoxLast && styles.reversed, disabled && styles.disabled]}
    >
      <CheckMark isChecked={isChecked} />
      {!isLabelHidden && (
        <Text style={[typography.body1, styles.label, { color: colors.onSurface }]}>{label}</Text>
      )}
    </Touchable>
  )
}
