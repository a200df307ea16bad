import type { ComponentProps, RefObject } from 'react'
import type { TextInput } from 'react-native'
import { useTranslation } from '../../../i18n/useTranslation'
import { hasOwnKeyboard } from '../../../ui/fields/hasOwnKeyboard'
import { TextFieldOutlined } from '../../../ui/fields/TextFieldOutlined'
import { FontIcon } from '../../../ui/icons/FontIcon'
import { theme } from '../../../ui/kit/theme'
import { getErrorMessageFromErrorCode } from './AuthErrors'

const KINDS = {
  fullname: {
    label: 'Full name',
    icon: 'username',
    input: { autoCapitalize: 'words', autoComplete: 'name' },
  },
  email: {
    label: 'Email Address',
    icon: 'email',
    input: { keyboardType: 'email-address', autoCapitalize: 'none', autoComplete: 'email' },
  },
  password: {
    label: 'Password',
    icon: 'password',
    input: { secureTextEntry: true, autoCapitalize: 'none' },
  },
} as const

interface AuthFieldProps extends ComponentProps<typeof TextFieldOutlined> {
  kind: keyof typeof KINDS
  errorCode: string | null
  /** Gets the focus when this one is done; the last one of a form sends it. */
  next?: RefObject<TextInput | null>
}

/** One of the fields by which people sign in and up. */
export function AuthField({ kind, errorCode, next, ...rest }: AuthFieldProps) {
  const { t } = useTranslation()
  const { label, icon, input } = KINDS[kind]
  const toNext = {
    returnKeyType: 'next',
    blurOnSubmit: false,
    onSubmitEditing: () => next?.current?.focus(),
  } as const
  return (
    <TextFieldOutlined
      label={t(label)}
      leadingIcon={<FontIcon name={icon} color={theme.colors.outline} />}
      errorText={errorCode && getErrorMessageFromErrorCode({ t, errorCode })}
      {...input}
      {...(next ? toNext : { returnKeyType: 'go', blurOnSubmit: !hasOwnKeyboard() })}
      {...rest}
    />
  )
}
