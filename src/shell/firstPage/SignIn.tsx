import { useState } from 'react'
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native'
import type { ApiResponse } from '../../api/types'
import type { Controller } from '../../app/controller/Controller'
import type { TextKey } from '../../i18n/tables'
import { useTranslation } from '../../i18n/useTranslation'
import { colours, shared } from './styles'

function readToken({ body }: ApiResponse): string | undefined {
  const token = (body as { authToken?: unknown } | null)?.authToken
  return typeof token === 'string' ? token : undefined
}

export function SignIn({ controller }: { controller: Controller }) {
  const { t } = useTranslation()
  const [email, setEmail] = useState('')
  const [password, setPassword] = useState('')
  const [problem, setProblem] = useState<TextKey | null>(null)
  const [isBusy, setIsBusy] = useState(false)

  const onAnswer = (response: ApiResponse) => {
    const token = readToken(response)
    if (token) {
      controller.service.setAuthToken(token, () => controller.showAppContent())
      return
    }
    setIsBusy(false)
    setProblem(
      response.status === 0 || response.status >= 500
        ? 'The service can’t be reached.'
        : 'The email address or the password is wrong.',
    )
  }
  const signIn = () => {
    if (isBusy) return
    setIsBusy(true)
    setProblem(null)
    controller.service.auth().login({ email, password }, onAnswer)
  }

  return (
    <View style={styles.form}>
      <Text role="heading" style={shared.title}>
        Tovra
      </Text>
      <TextInput
        aria-label={t('Email address')}
        placeholder={t('Email address')}
        placeholderTextColor={colours.quiet}
        autoCapitalize="none"
        autoComplete="email"
        inputMode="email"
        value={email}
        onChangeText={setEmail}
        onSubmitEditing={signIn}
        style={shared.input}
      />
      <TextInput
        aria-label={t('Password')}
        placeholder={t('Password')}
        placeholderTextColor={colours.quiet}
        autoComplete="current-password"
        secureTextEntry
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={signIn}
        style={shared.input}
      />
      {problem && (
        <Text role="alert" style={styles.problem}>
          {t(problem)}
        </Text>
      )}
      <Pressable role="button" onPress={signIn} aria-disabled={isBusy} style={shared.button}>
        <Text style={shared.buttonText}>{t(isBusy ? 'Loading…' : 'Sign in')}</Text>
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  form: { gap: 16, width: '100%', maxWidth: 360, alignSelf: 'center' },
  problem: { color: colours.problem, fontSize: 14 },
})
