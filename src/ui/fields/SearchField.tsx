import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react'
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { besideField } from '../kit/focus/focusPlace'
import { IconButton } from '../kit/IconButton'
import { MaterialIcon } from '../kit/MaterialIcon'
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
  onFocus?: () => void
  ref?: Ref<TextInput>
  /** Whether the cross that empties the field is there. Usually it is as soon as something is typed. */
  canClear?: boolean
  /** Stands behind the field, such as how to search. */
  children?: ReactNode
}

/** The row under a top bar in which people say what they look for. Its cross and Escape empty it. */
export function SearchField({
  value,
  placeholder,
  onChangeText,
  autoFocus,
  onSubmit,
  onFocus,
  ref,
  canClear = value !== '',
  children,
}: SearchFieldProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const field = useRef<TextInput>(null)
  useImperativeHandle(ref, () => field.current as TextInput)
  const clear = () => {
    onChangeText('')
    field.current?.focus()
  }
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
            ref={field}
            role="searchbox"
            aria-label={placeholder}
            placeholder={placeholder}
            placeholderTextColor="transparent"
            selectionColor={colors.primary}
            {...(onSubmit ? adding : { ...searching, blurOnSubmit: !hasOwnKeyboard() })}
            onSubmitEditing={onSubmit}
            onFocus={onFocus}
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
        {canClear && (
          <View {...besideField}>
            <IconButton icon="close" label={t('Clear')} onPress={clear} />
          </View>
        )}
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
  blurOnSubmit: false,
} satisfies TextInputProps

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 56,
    paddingHorizontal: space.edge,
  },
  field: { flex: 1, minWidth: 0, justifyContent: 'center' },
  placeholder: { position: 'absolute', start: 0, end: 0, fontSize: 16, pointerEvents: 'none' },
  input: { minHeight: 48, padding: 0, fontSize: 16 },
})
