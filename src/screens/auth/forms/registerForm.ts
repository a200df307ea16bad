import { AppConfig } from '../../../basics/appConfig'
import { checkEmail } from './loginForm'

export interface RegisterForm {
  fullname: string
  email: string
  password: string
  termsChecked: boolean
}

/** For each part of the form the code of what is wrong with it, or null. */
export interface RegisterErrors {
  fullnameErrorText: string | null
  emailErrorText: string | null
  passwordErrorText: string | null
  termsErrorText: string | null
}

export const NO_ERRORS: RegisterErrors = {
  fullnameErrorText: null,
  emailErrorText: null,
  passwordErrorText: null,
  termsErrorText: null,
}

/** The form as it is checked and sent. The password stays as it was typed. */
export function trimForm({ fullname, email, ...rest }: RegisterForm): RegisterForm {
  return { ...rest, fullname: fullname.trim(), email: email.trim() }
}

/** Checks every part, so that the user sees at once all that is missing. */
export function checkForm(form: RegisterForm): RegisterErrors {
  return {
    fullnameErrorText: checkFullname(form.fullname),
    emailErrorText: checkEmail(form.email),
    passwordErrorText: checkPassword(form.password),
    termsErrorText: form.termsChecked ? null : 'TERMS_NOT_ACCEPTED',
  }
}

export const isFaultless = (errors: RegisterErrors): boolean =>
  Object.values(errors).every((code) => code === null)

function checkFullname(fullname: string): string | null {
  if (!fullname) return 'FULLNAME_MISSING'
  const { fullnameMaxLength } = AppConfig.fieldValidation
  return fullname.length > fullnameMaxLength ? 'FULLNAME_TOO_LONG' : null
}

function checkPassword(password: string): string | null {
  if (!password) return 'PASSWORD_MISSING'
  const { passwordMinLength, passwordMaxLength } = AppConfig.fieldValidation
  if (password.length < passwordMinLength) return 'PASSWORD_TOO_SHORT'
  return password.length > passwordMaxLength ? 'PASSWORD_TOO_LONG' : null
}
