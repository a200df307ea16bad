import type { ComponentType, Ref } from 'react'
import { ScrollView, StyleSheet, type TextInput, type TextInputProps } from 'react-native'
import { TextInputAccessoryView } from '../widgets/TextInputAccessoryView'
import type { StyledFieldProps } from './styledFieldProps'

/** The toolkit's field draws children, though its types don't say so. */
const Field = TextInputAccessoryView as ComponentType<
  Omit<TextInputProps, 'onFocus' | 'onBlur'> &
    Pick<StyledFieldProps, 'children' | 'onFocus' | 'onBlur'> & { ref?: Ref<TextInput> }
>

/** A text field whose text has styles. */
export function StyledField({
  ref,
  label,
  numberOfLines = 1,
  onSelectionChange,
  onCommand: _command,
  onBeginStep: _step,
  horizontallyScrolling,
  ...rest
}: StyledFieldProps) {
  const field = (
    <Field
      {...rest}
      ref={ref as Ref<TextInput>}
      aria-label={label}
      // One line would be the most that a field of many lines shows.
      numberOfLines={rest.multiline && numberOfLines === 1 ? undefined : numberOfLines}
      onSelectionChange={({ nativeEvent }) => onSelectionChange?.(nativeEvent.selection)}
    />
  )
  // By itself a field of many lines wraps them.
  if (!horizontallyScrolling || !rest.multiline) return field
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="always"
      style={styles.scrolling}
      contentContainerStyle={styles.unwrapped}
    >
      {field}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  scrolling: { flexGrow: 0 },
  unwrapped: { flexDirection: 'column', minWidth: '100%' },
})
