import type { ReactNode, Ref } from 'react'
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native'
import { Chip, type ChipProps } from './Chip'
import { besideField } from './focus/focusPlace'
import { typography } from './typography'
import { useFieldFocus } from './useFieldFocus'
import { useTheme } from './useTheme'

interface ChipInputProps extends Omit<TextInputProps, 'style'> {
  label: string
  chips: readonly (ChipProps & { key: string })[]
  /** What was typed is wrong; the caller says why. */
  isInvalid?: boolean
  /** Stands on a line of its own between the chips and the text. */
  children?: ReactNode
  ref?: Ref<TextInput>
}

/** A text field that holds what was already chosen as chips, with its label in the border. */
export function ChipInput({
  label,
  chips,
  isInvalid = false,
  children,
  ref,
  onFocus,
  onBlur,
  ...input
}: ChipInputProps) {
  const { colors, components } = useTheme()
  const [isFocused, focusHandlers] = useFieldFocus({ onFocus, onBlur })
  const accent = isInvalid ? colors.problem : isFocused ? colors.primaryVariant : colors.quiet
  return (
    <View
      role="group"
      aria-label={label}
      style={[
        styles.box,
        {
          borderColor: isInvalid ? colors.problem : isFocused ? colors.primary : colors.outline,
          borderRadius: components.field.radius,
        },
      ]}
    >
      <Text
        aria-hidden
        style={[
          typography.caption,
          styles.label,
          { color: accent, backgroundColor: colors.surface },
        ]}
      >
        {label}
      </Text>
      {chips.map(({ key, ...chip }) => (
        <View key={key} {...besideField} style={styles.chip}>
          <Chip {...chip} />
        </View>
      ))}
      {children && <View style={styles.line}>{children}</View>}
      <TextInput
        ref={ref}
        aria-label={label}
        placeholderTextColor={colors.quiet}
        {...input}
        {...focusHandlers}
        style={[styles.input, { color: colors.onSurface }]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    borderWidth: 1,
    padding: 12,
    marginTop: 8,
  },
  chip: { maxWidth: '100%' },
  line: { width: '100%' },
  label: { position: 'absolute', top: -9, left: 8, paddingHorizontal: 4 },
  // A browser would take twenty letters' width for itself and begin a new line.
  input: { flexGrow: 1, flexBasis: 140, minWidth: 100, minHeight: 32, fontSize: 16, padding: 0 },
})
