import { Text, View } from 'react-native'
import { MaterialIcon } from './MaterialIcon'
import { rowStyles as styles } from './rowStyles'
import { Touchable } from './Touchable'
import { typography } from './typography'
import { useTheme } from './useTheme'

interface RadioOption<Value> {
  value: Value
  label: string
  disabled?: boolean
}

interface RadioListProps<Value> {
  /** What is chosen here, for screen readers. */
  label: string
  options: readonly RadioOption<Value>[]
  value: Value | null
  onChange: (value: Value) => void
}

/** A list of which one entry is chosen. */
export function RadioList<Value extends string | number | boolean>({
  label,
  options,
  value,
  onChange,
}: RadioListProps<Value>) {
  const { colors } = useTheme()
  return (
    <View role="radiogroup" aria-label={label}>
      {options.map((option) => (
        <Touchable
          key={String(option.value)}
          role="radio"
          aria-checked={option.value === value}
          disabled={option.disabled}
          onPress={() => onChange(option.value)}
          style={[styles.choice, { minHeight: 44 }, option.disabled && styles.disabled]}
        >
          <MaterialIcon
            name={option.value === value ? 'radiobox-marked' : 'radiobox-blank'}
            color={option.value === value ? colors.primary : colors.quiet}
          />
          <Text style={[typography.body1, styles.label, { color: colors.onSurface }]}>
            {option.label}
          </Text>
        </Touchable>
      ))}
    </View>
  )
}
