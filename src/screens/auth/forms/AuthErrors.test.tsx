import { fireEvent, render, screen } from '@testing-library/react-native'
import { AccessibilityInfo } from 'react-native'
import type { ApiResponse } from '../../../api/types'
import { readSignIn } from '../steps/readSignIn'
import { AuthErrorBox } from './AuthErrorBox'
import { processErrors } from './AuthErrors'
import { checkLogin } from './loginForm'

const error = (fields: object): ApiResponse => ({ status: 400, body: { error: fields } })

test.each<[response: ApiResponse, errorCode: string]>([
  [{ status: 0, body: null }, 'CONNECTION_ERROR'],
  [{ status: 503, body: null }, 'MAINTENANCE'],
  [{ status: 200, body: {} }, 'UNKNOWN_ERROR'],
  [{ status: 500, body: 'oops' }, 'UNKNOWN_ERROR'],
  [error({ code: 'AUTHENTICATION_FAILED' }), 'AUTHENTICATION_FAILED'],
  [error({ code: 7, errorCodes: ['EMAIL_MISSING'] }), 'UNKNOWN_ERROR'],
])('every answer has a code to show: %j', (response, errorCode) => {
  expect(processErrors(response)).toEqual({ errorCode, errorCodes: [], validationErrors: [] })
})

test('the box lists each thing that is wrong, in the place of the general message', () => {
  const failure = processErrors(
    error({
      code: 'VALIDATION_ERROR',
      errorCodes: ['EMAIL_NOT_VALID', null, 5, 'PASSWORD_MISSING'],
      validationErrors: ['TERMS_NOT_ACCEPTED'],
    }),
  )
  render(<AuthErrorBox failure={failure} />)
  expect(screen.getByText('The following errors occurred')).toBeTruthy()
  expect(screen.getByText('Please enter a valid email address.')).toBeTruthy()
  expect(screen.getByText('Please enter a password.')).toBeTruthy()
  expect(screen.getByText('Please accept the Terms & Conditions.')).toBeTruthy()
  expect(screen.queryByText('Please correct the following issues:')).toBeNull()
})

test('a code without a sentence of its own is no empty box', () => {
  render(<AuthErrorBox failure={processErrors(error({ code: 'INTERNAL_ERROR' }))} />)
  expect(screen.getByText(/^An unknown error occurred/)).toBeTruthy()
})

test('an account that nobody has signed up with leads to the sign-up, also by ear', () => {
  const onPressRegister = jest.fn()
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockReturnValue()
  const failure = processErrors(error({ code: 'GOOGLE_USER_NOT_FOUND' }))
  render(<AuthErrorBox failure={failure} onPressRegister={onPressRegister} />)
  expect(say).toHaveBeenCalledWith(expect.stringMatching(/^[^<]+ sign up[^<]*$/))
  fireEvent.press(screen.getByText('sign up'))
  expect(onPressRegister).toHaveBeenCalledTimes(1)
})

test.each([
  ['', '', 'EMAIL_MISSING', 'PASSWORD_MISSING'],
  ['@b', '12345', 'EMAIL_NOT_VALID', 'PASSWORD_LENGTH'],
  ['a@', '123456', 'EMAIL_NOT_VALID', null],
  ['a@b', '      ', null, null],
])('the login form checks both fields: %s, %s', (email, password, emailError, passwordError) => {
  expect(checkLogin(email, password)).toEqual({
    emailErrorText: emailError,
    passwordErrorText: passwordError,
  })
})

test('only a token or a second factor is a success, also for who hasn’t finished signing up', () => {
  const unfinished = { error: { code: 'INCOMPLETE_SIGNUP' }, authToken: 'T' }
  expect(readSignIn({ status: 403, body: unfinished })).toEqual({
    kind: 'signedIn',
    authToken: 'T',
  })
  expect(readSignIn({ status: 200, body: { twoFactorAuthFactor: 'SMS' } })).toEqual({
    kind: 'secondFactor',
    factor: 'SMS',
  })
  expect(readSignIn({ status: 200, body: {} }).kind).toBe('refused')
  expect(readSignIn({ status: 400, body: { authToken: 'T' } }).kind).toBe('refused')
})
