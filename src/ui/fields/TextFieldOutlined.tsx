import { memo, type ReactElement, type ReactNode, useState } from 'react'
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import type { MaterialIconName } from '../icons/materialIcons'
import { MaterialIcon } from '../kit/MaterialIcon'
import { useSpokenError } from '../kit/messages/useSpokenError'
import { useFieldNote } from '../kit/useFieldNote'
import { Text } from '../widgets/Text'
import { type WithForwardedRef, withForwardRef } from '../withForwardRef'
import { FloatingLabel } from './FloatingLabel'

type Icon = MaterialIconName | ReactElement | false | null

interface OutlinedFieldProps
  extends Omit<TextInputProps, 'style' | 'onFocus' | 'onBlur'>,
    WithForwardedRef<TextInput> {
  label?: string | null
  required?: boolean
  /** Marks the field as wrong unless it is null, even when it is empty. */
  errorText?: ReactNode
  /** Marks the field as right unless it is null. */
  successText?: ReactNode
  helperText?: ReactNode
  leadingIcon?: Icon
  trailingIcon?: Icon
}

const TEXT_COLOUR = '#3C4043'
const isGiven = (text: ReactNode) => text !== null && text !== undefined

const OutlinedField = memo(function OutlinedField({
  label,
  required = false,
  value = '',
  errorText,
  successText,
  helperText,
  leadingIcon,
  trailingIcon,
  forwardedRef,
  ...input
}: OutlinedFieldProps) {
  const { t } = useTranslation()
  const [isFocused, setIsFocused] = useState(false)
  useSpokenError(errorText)
  const status = getStatus(errorText, successText)
  const line = errorText || successText || helperText || (required && t('* Required'))
  const note = useFieldNote(line)
  return (
    <View>
      <View
        style={[
          styles.box,
          isFocused && styles.focusedBox,
          status && { borderColor: status.colour },
        ]}
      >
        <FieldIcon icon={leadingIcon} />
        <TextInput
          aria-label={label ?? undefined}
          aria-invalid={isGiven(errorText)}
          {...note.field}
          selectionColor="#2196F4"
          {...input}
          ref={forwardedRef}
          value={value}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={[styles.input, Boolean(leadingIcon) && styles.inputAfterIcon]}
        />
        <FieldIcon icon={trailingIcon} />
        {status && <FieldIcon icon={status.icon} colour={status.colour} />}
      </View>
      {typeof label === 'string' && (
        <FloatingLabel
          text={label}
          isRequired={required}
          isFocused={isFocused}
          isRaised={isFocused || value !== ''}
          isAfterIcon={Boolean(leadingIcon)}
          statusColour={status?.colour}
        />
      )}
      {Boolean(line) && (
        <Text
          id={note.id}
          role={errorText ? 'alert' : undefined}
          style={[styles.line, { color: status?.colour ?? TEXT_COLOUR }]}
        >
          {line}
        </Text>
      )}
    </View>
  )
})

/** A text field with its label on its edge, or inside of it while there is nothing else. */
export const TextFieldOutlined = withForwardRef(OutlinedField)

type Status = { colour: string; icon: MaterialIconName }

function getStatus(errorText: ReactNode, successText: ReactNode): Status | null {
  if (isGiven(errorText)) return { colour: '#B00020', icon: 'alert-circle' }
  return isGiven(successText) ? { colour: '#1A922C', icon: 'check' } : null
}

interface FieldIconProps {
  icon: Icon | undefined
  colour?: string
}

function FieldIcon({ icon, colour = '#CBCBCB' }: FieldIconProps) {
  if (!icon) return null
  return (
    <View style={styles.icon}>
      {typeof icon === 'string' ? <MaterialIcon name={icon} size={24} color={colour} /> : icon}
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 56,
    padding: 1,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: '#E9E9E9',
  },
  // A thicker edge takes the room of the padding, so that the content stays where it is.
  focusedBox: { padding: 0, borderWidth: 2, borderColor: '#2196F4' },
  icon: { width: 24, margin: 8, alignItems: 'center' },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    marginHorizontal: 8,
    paddingVertical: 0,
    paddingHorizontal: 2,
    outlineWidth: 0,
    fontSize: 16,
    color: TEXT_COLOUR,
  },
  inputAfterIcon: { marginLeft: 0, paddingLeft: 0 },
  line: { marginHorizontal: 12, marginTop: 4, fontSize: 12 },
})
