import { useRef, useState } from 'react'
import { Image, StyleSheet, Text, type TextInput, View } from 'react-native'
import google from '../../../../assets/google-icon.png'
import { useTranslation } from '../../../i18n/useTranslation'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { CircleButton } from '../../../ui/buttons/CircleButton'
import { CircleIconButton } from '../../../ui/buttons/CircleIconButton'
import { TextField } from '../../../ui/kit/TextField'
import { space } from '../../../ui/kit/tokens'
import { typography } from '../../../ui/kit/typography'
import { Toast } from '../../../ui/widgets/Toast'
import { cutAddress, normaliseAddress } from './addresses'
import { checkTypedAddress } from './invitations'

interface AddPeopleFormProps {
  text: string
  onChangeText: (text: string) => void
  onSubmit: (email: string) => void
  onPressGoogle: () => void
}

/** Takes one address at a time. */
export function AddPeopleForm({ text, onChangeText, onSubmit, onPressGoogle }: AddPeopleFormProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const field = useRef<TextInput>(null)
  const [isWrong, setIsWrong] = useState(false)
  const change = (typed: string) => {
    setIsWrong(false)
    onChangeText(typed)
  }
  const submit = () => {
    const outcome = checkTypedAddress(text, entityManager)
    // In browsers the button beside the field has taken the focus.
    if (outcome === 'EMPTY') field.current?.blur()
    else field.current?.focus()
    if (outcome === 'INVALID') {
      setIsWrong(true)
      return
    }
    change('')
    if (outcome === 'NEW') onSubmit(cutAddress(text))
    if (outcome === 'KNOWN') {
      const trimmedEmailAddress = normaliseAddress(text)
      Toast.show(t('{{trimmedEmailAddress}} is already a contact', { trimmedEmailAddress }))
    }
  }
  return (
    <View style={styles.form}>
      <Text style={typography.body1}>{t('Email invite or add your Google Contacts')}</Text>
      <View style={styles.row}>
        <TextField
          ref={field}
          label={t('Add by email address')}
          value={text}
          onChangeText={change}
          errorText={isWrong && t('Invalid email address')}
          autoFocus
          autoCapitalize="none"
          autoCorrect={false}
          keyboardType="email-address"
          returnKeyType="done"
          blurOnSubmit={false}
          onSubmitEditing={submit}
          style={styles.field}
        />
        <View style={styles.buttons}>
          <CircleIconButton label={t('Add')} iconColor="#999999" onPress={submit} />
          <CircleButton label={t('Google Contacts')} onPress={onPressGoogle}>
            <Image source={google} aria-hidden style={styles.google} />
          </CircleButton>
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  form: { gap: space.edge, padding: space.edge },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space.part },
  field: { flex: 1 },
  /** Beside the field, under its label. The last one stands over those of the rows. */
  buttons: { flexDirection: 'row', paddingTop: space.part, marginEnd: -10 },
  google: { width: 18, height: 18 },
})
