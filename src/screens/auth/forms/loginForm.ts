import { LOGIN_PASSWORD_MIN_LENGTH } from './authMessages'

/** A character on either side of an at sign. What is around that is the service's business. */
const EMAIL = /[^@]@[^@]/

export interface LoginErrors {
  emailErrorText: string | null
  passwordErrorText: string | null
}

export function checkEmail(email: string): string | null {
  if (!email) return 'EMAIL_MISSING'
  return EMAIL.test(email) ? null : 'EMAIL_NOT_VALID'
}

function checkPassword(password: string): string | null {
  if (!password) return 'PASSWORD_MISSING'
  return password.length < LOGIN_PASSWORD_MIN_LENGTH ? 'PASSWORD_LENGTH' : null
}

/** What is wrong with both fields, before anything is sent. */
export const checkLogin = (email: string, password: string): LoginErrors => ({
  emailErrorText: checkEmail(email),
  passwordErrorText: checkPassword(password),
})
