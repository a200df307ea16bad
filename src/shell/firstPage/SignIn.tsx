import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { ApiResponse } from '../../api/types'
import type { Controller } from '../../app/controller/Controller'
import type { TextKey } from '../../i18n/tables'
import { useTranslation } from '../../i18n/useTranslation'
import { Button } from '../../ui/kit/Button'
import { Card } from '../../ui/kit/Card'
import { TextField } from '../../ui/kit/TextField'
import { typography } from '../../ui/kit/typography'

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
    <View style={styles.page}>
      <Text role="heading" style={typography.headline}>
        Tovra
      </Text>
      <Card style={styles.form}>
        <TextField
          kind="outlined"
          label={t('Email address')}
          autoCapitalize="none"
          autoComplete="email"
          inputMode="email"
          value={email}
          onChangeText={setEmail}
          onSubmitEditing={signIn}
        />
        <TextField
          kind="outlined"
          label={t('Password')}
          autoComplete="current-password"
          secureTextEntry
          value={password}
          onChangeText={setPassword}
          onSubmitEditing={signIn}
          errorText={problem && t(problem)}
        />
        <Button kind="contained" label={t('Sign in')} onPress={signIn} isBusy={isBusy} />
      </Card>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { gap: 16, width: '100%', maxWidth: 360, alignSelf: 'center' },
  form: { gap: 16 },
})
