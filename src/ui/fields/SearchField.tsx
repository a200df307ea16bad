import type { ReactNode, Ref } from 'react'
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native'
import { MaterialIcon } from '../kit/MaterialIcon'
import { scale } from '../kit/scale'
import { column, space } from '../kit/tokens'
import { useTheme } from '../kit/useTheme'
import { hasOwnKeyboard } from './hasOwnKeyboard'
import { isEscape } from './isEscape'

interface SearchFieldProps {
  value: string
  placeholder: string
  onChangeText: (text: string) => void
  autoFocus?: boolean
  /** For a field that also adds what is typed. It keeps the focus. */
  onSubmit?: () => void
  ref?: Ref<TextInput>
  /** Stands behind the field: how to search, or a button that empties it. */
  children?: ReactNode
}

/** The row under a top bar in which people say what they look for. Escape empties it. */
export function SearchField({
  value,
  placeholder,
  onChangeText,
  autoFocus,
  onSubmit,
  ref,
  children,
}: SearchFieldProps) {
  const { colors } = useTheme()
  return (
    <View
      style={{ backgroundColor: colors.surface, borderTopColor: colors.line, borderTopWidth: 1 }}
    >
      <View style={[column.text, styles.row]}>
        <MaterialIcon name="magnify" color={colors.quiet} />
        <View style={styles.field}>
          {/* Browsers and Android cut off a long placeholder while the field is in use. */}
          {value === '' && (
            <Text
              aria-hidden
              numberOfLines={1}
              style={[styles.placeholder, { color: colors.quiet }]}
            >
              {placeholder}
            </Text>
          )}
          <TextInput
            ref={ref}
            role="searchbox"
            aria-label={placeholder}
            placeholder={placeholder}
            placeholderTextColor="transparent"
            selectionColor={colors.primary}
            {...(onSubmit ? adding : { ...searching, blurOnSubmit: !hasOwnKeyboard() })}
            onSubmitEditing={onSubmit}
            autoFocus={autoFocus}
            value={value}
            onChangeText={onChangeText}
            onKeyPress={(event) => {
              if (!value || !isEscape(event.nativeEvent)) return
              // Else it would also close what the field stands in.
              event.preventDefault()
              onChangeText('')
            }}
            style={[styles.input, { color: colors.onSurface }]}
          />
        </View>
        {children}
      </View>
    </View>
  )
}

const searching = { returnKeyType: 'search' } satisfies TextInputProps

const adding = {
  returnKeyType: 'done',
  autoCapitalize: 'none',
  autoCorrect: false,
  // Phones know the one, browsers the other.
  submitBehavior: 'submit',
  blurOnSubmit: false,
} satisfies TextInputProps

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: scale(56),
    paddingHorizontal: space.edge,
  },
  field: { flex: 1, minWidth: 0, justifyContent: 'center' },
  placeholder: { position: 'absolute', start: 0, end: 0, fontSize: 16, pointerEvents: 'none' },
  input: { minHeight: 48, padding: 0, fontSize: 16 },
})
