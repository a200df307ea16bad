import { type ReactNode, type Ref, useState } from 'react'
import {
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native'
import { typography } from './typography'
import { useTheme } from './useTheme'

export interface TextFieldProps extends Omit<TextInputProps, 'style'> {
  label: string
  kind?: 'filled' | 'outlined'
  /** Stands under the field in red, and marks it as wrong. */
  errorText?: ReactNode
  helperText?: ReactNode
  style?: StyleProp<ViewStyle>
  ref?: Ref<TextInput>
}

/** A text field with its label above it. */
export function TextField({
  label,
  kind = 'filled',
  errorText,
  helperText,
  style,
  ref,
  onFocus,
  onBlur,
  ...input
}: TextFieldProps) {
  const { colors, components } = useTheme()
  const [isFocused, setIsFocused] = useState(false)
  const border = errorText ? colors.problem : isFocused ? colors.primary : colors.outline
  const line = isFocused ? { boxShadow: `0 1px 0 0 ${border}` } : null
  const ring = isFocused ? { boxShadow: `0 0 0 1px ${border}` } : null
  const box =
    kind === 'outlined'
      ? [styles.outlined, { borderColor: border, borderRadius: components.field.radius }, ring]
      : [styles.filled, { borderBottomColor: border }, line]
  return (
    <View style={[styles.field, style]}>
      <Text
        aria-hidden
        style={[typography.caption, { color: isFocused ? colors.primary : colors.quiet }]}
      >
        {label}
      </Text>
      <TextInput
        ref={ref}
        aria-label={label}
        placeholderTextColor={colors.quiet}
        selectionColor={colors.primary}
        {...input}
        onFocus={(event) => {
          setIsFocused(true)
          onFocus?.(event)
        }}
        onBlur={(event) => {
          setIsFocused(false)
          onBlur?.(event)
        }}
        style={[
          styles.input,
          { color: colors.onSurface, backgroundColor: components.field.background },
          box,
          input.multiline && styles.multiline,
        ]}
      />
      {(errorText || helperText) && (
        <Text
          role={errorText ? 'alert' : undefined}
          style={[typography.caption, { color: errorText ? colors.problem : colors.quiet }]}
        >
          {errorText || helperText}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  field: { gap: 4 },
  input: {
    fontSize: 16,
    minHeight: 44,
    paddingVertical: 10,
  },
  outlined: { borderWidth: 1, paddingHorizontal: 12 },
  filled: { borderBottomWidth: 1, paddingHorizontal: 0 },
  // Lets it grow with its text in a browser, as it does on phones.
  multiline: { minHeight: 88, textAlignVertical: 'top', ...{ fieldSizing: 'content' } },
})
