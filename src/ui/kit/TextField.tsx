import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react'
import {
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native'
import { useSpokenError } from './messages/useSpokenError'
import { space } from './tokens'
import { typography } from './typography'
import { useFieldFocus } from './useFieldFocus'
import { useFieldNote } from './useFieldNote'
import { useTheme } from './useTheme'

export interface TextFieldProps extends Omit<TextInputProps, 'style'> {
  label: string
  kind?: 'filled' | 'outlined'
  /** For a name that all else on the screen belongs to. */
  isLarge?: boolean
  /** Stands under the field in red, and marks it as wrong. */
  errorText?: ReactNode
  helperText?: ReactNode
  style?: StyleProp<ViewStyle>
  ref?: Ref<TextInput>
}

/** A text field with its label above it. A press on the label is one on the field. */
export function TextField({
  label,
  kind = 'filled',
  isLarge = false,
  errorText,
  helperText,
  style,
  ref,
  onFocus,
  onBlur,
  ...input
}: TextFieldProps) {
  const { colors, components } = useTheme()
  const [isFocused, focusHandlers] = useFieldFocus({ onFocus, onBlur })
  useSpokenError(errorText)
  const note = useFieldNote(errorText || helperText)
  const field = useRef<TextInput>(null)
  useImperativeHandle(ref, () => field.current as TextInput)
  const border = errorText ? colors.problem : isFocused ? colors.primary : colors.outline
  const line = isFocused ? { boxShadow: `0 1px 0 0 ${border}` } : null
  const ring = isFocused ? { boxShadow: `0 0 0 1px ${border}` } : null
  const box =
    kind === 'outlined'
      ? [styles.outlined, { borderColor: border, borderRadius: components.field.radius }, ring]
      : [styles.filled, { borderBottomColor: border }, line]
  return (
    <View style={style}>
      <Text
        aria-hidden
        onPress={() => field.current?.focus()}
        style={[
          typography.caption,
          kind === 'outlined' && styles.outlinedLabel,
          { color: isFocused ? colors.primaryVariant : colors.quiet },
        ]}
      >
        {label}
      </Text>
      <TextInput
        ref={field}
        aria-label={label}
        aria-invalid={Boolean(errorText)}
        {...note.field}
        placeholderTextColor={colors.quiet}
        selectionColor={colors.primary}
        {...input}
        {...focusHandlers}
        style={[
          styles.input,
          { color: colors.onSurface, backgroundColor: components.field.background },
          box,
          isLarge && styles.large,
          input.multiline && styles.multiline,
        ]}
      />
      {(errorText || helperText) && (
        <Text
          id={note.id}
          role={errorText ? 'alert' : undefined}
          style={[
            typography.caption,
            styles.line,
            { color: errorText ? colors.problem : colors.quiet },
          ]}
        >
          {errorText || helperText}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  outlinedLabel: { paddingBottom: space.line },
  line: { paddingTop: space.line },
  input: { fontSize: 16 },
  large: { fontSize: 20 },
  outlined: { minHeight: 44, paddingVertical: 10, borderWidth: 1, paddingHorizontal: 12 },
  filled: { minHeight: 32, paddingVertical: 4, borderBottomWidth: 1, paddingHorizontal: 0 },
  // Lets it grow with its text in a browser, as it does on phones.
  multiline: { minHeight: 88, textAlignVertical: 'top', ...{ fieldSizing: 'content' } },
})
