import type { Ref } from 'react'
import { StyleSheet, type TextInput } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { keyboard } from '../../platform/keyboard'
import { hasOwnKeyboard } from '../fields/hasOwnKeyboard'
import { Button } from '../kit/Button'
import { useFieldNote } from '../kit/useFieldNote'
import { useTheme } from '../kit/useTheme'
import { useKeyboard } from '../kit/window/useKeyboard'
import { InputAccessory } from '../widgets/InputAccessory'
import { TextInputAccessoryView } from '../widgets/TextInputAccessoryView'
import { FieldError } from './FieldError'
import { modalStyles } from './modalStyles'

interface NameFieldProps {
  label: string
  /** Of the bar above the keyboard. */
  barId: string
  value: string
  onChange: (name: string) => void
  onSubmit: () => void
  /** All else is filled in already, so the return key of a phone may end the form. */
  endsForm?: boolean
  /** Why the name is refused. */
  error?: string
  lineColor?: string
  ref?: Ref<TextInput>
}

/** The first field of a dialog that makes something new, or gives it another name. */
export function NameField({
  label,
  barId,
  value,
  onChange,
  onSubmit,
  endsForm = false,
  error,
  lineColor = '#d5d5d5',
  ref,
}: NameFieldProps) {
  const { t } = useTranslation()
  const { colors } = useTheme()
  const { height, barHeight } = useKeyboard()
  const note = useFieldNote(error)
  const isLast = endsForm || hasOwnKeyboard()
  return (
    <>
      <TextInputAccessoryView
        ref={ref}
        autoFocus
        inputAccessoryViewID={barId}
        aria-label={label}
        aria-invalid={Boolean(error)}
        {...note.field}
        placeholder={label}
        placeholderTextColor={colors.quiet}
        value={value}
        onChangeText={onChange}
        onSubmitEditing={isLast ? onSubmit : undefined}
        // Browsers don't know `submitBehavior`.
        blurOnSubmit={!isLast}
        style={[
          modalStyles.textInput,
          styles.input,
          { borderBottomColor: error ? '#d32f2f' : lineColor },
        ]}
      />
      <FieldError id={note.id}>{error}</FieldError>
      {/* A keyboard on the desk can't be hidden. */}
      <InputAccessory nativeID={barId} hidden={height <= barHeight}>
        <Button label={t('DONE')} onPress={() => keyboard.dismiss()} style={styles.done} />
      </InputAccessory>
    </>
  )
}

const styles = StyleSheet.create({
  input: { borderBottomWidth: 1 },
  done: { marginStart: 'auto', minHeight: 44 },
})
