import { type Ref, useRef } from 'react'
import type { TextInput } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { TextField } from '../../../ui/kit/TextField'

interface InviteTextFieldProps {
  fieldId: string
  value: string
  errorText: string | null
  editable: boolean
  onChangeText: (fieldId: string, text: string) => void
  onRemove: (fieldId: string) => void
  onSubmitEditing: (fieldId: string) => void
  onBlur: (fieldId: string) => void
  ref?: Ref<TextInput>
}

/** A row for one address. Backspace removes it once it is empty. */
export function InviteTextField({
  fieldId,
  value,
  errorText,
  editable,
  onChangeText,
  onRemove,
  onSubmitEditing,
  onBlur,
  ref,
}: InviteTextFieldProps) {
  const { t } = useTranslation()
  // Whoever empties a row with the key held down doesn't mean to remove it too.
  const canRemove = useRef(true)
  const onBackspace = () => {
    if (canRemove.current) onRemove(fieldId)
    canRemove.current = true
  }
  return (
    <TextField
      ref={ref}
      label={t('Enter email address')}
      value={value}
      errorText={errorText}
      editable={editable}
      keyboardType="email-address"
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="off"
      returnKeyType="next"
      blurOnSubmit={false}
      onChangeText={(text) => {
        if (text !== '') canRemove.current = false
        onChangeText(fieldId, text)
      }}
      onKeyPress={(event) => {
        if (event.nativeEvent.key !== 'Backspace' || value !== '') return
        // A browser would let the key act on the field that gets the focus now.
        event.preventDefault()
        onBackspace()
      }}
      onSubmitEditing={() => onSubmitEditing(fieldId)}
      onBlur={() => onBlur(fieldId)}
    />
  )
}
