import { act, renderHook } from '@testing-library/react-native'
import type { ApiResponse } from '../../../api/types'
import { appInstance } from '../../../app/appInstance'
import { useSocialAccounts } from '../../../platform/socialSignIn/index.node'
import { useRegistration } from './useRegistration'

const nativeGoogleSignup = jest.fn()
const signup = jest.fn()
const login = jest.fn()

beforeEach(() => {
  jest.resetAllMocks()
  Object.assign(appInstance, { service: { auth: () => ({ nativeGoogleSignup, signup, login }) } })
  useSocialAccounts({ google: async () => 'theirs' })
})

function open() {
  const { result, unmount } = renderHook(useRegistration)
  type Handlers = typeof result.current
  return {
    unmount,
    get state() {
      return result.current.state
    },
    /** Each step sees what the one before it has drawn. */
    async press(...steps: ((on: Handlers) => void)[]) {
      for (const step of steps) await act(async () => step(result.current))
    },
  }
}

test('a provider is only asked after a consent of its own', async () => {
  const screen = open()
  await screen.press(
    (on) => on.onPressShowEmailSignup(),
    (on) => on.onPressTermsCheckbox(),
    (on) => on.onPressMarketingEmailsCheckbox(),
    (on) => on.onPressHideEmailSignup(),
    (on) => on.onPressProvider('google'),
  )
  const asked = { termsChecked: false, marketingEmailsChecked: false, processing: false }
  expect(screen.state).toMatchObject({ ...asked, showMarketingEmailsConfirmationDialog: true })

  await screen.press(
    (on) => on.onPressTermsCheckbox(),
    (on) => on.onCloseMarketingEmailsConfirmationDialog(false),
  )
  expect(screen.state).toMatchObject({ ...asked, showMarketingEmailsConfirmationDialog: false })
  expect(nativeGoogleSignup).not.toHaveBeenCalled()

  await screen.press(
    (on) => on.onPressProvider('google'),
    (on) => on.onPressTermsCheckbox(),
    (on) => on.onPressMarketingEmailsCheckbox(),
    (on) => on.onCloseMarketingEmailsConfirmationDialog(true),
  )
  const account = { access_token: 'theirs', marketingEmails: true, language: 'en' }
  expect(nativeGoogleSignup.mock.calls).toEqual([[account, expect.any(Function)]])
  expect(screen.state).toMatchObject({ processing: true, isBackBlocked: true, termsChecked: false })
})

test('the e-mail form is sent once it has no faults, and comes back after a refusal', async () => {
  const screen = open()
  await screen.press(
    (on) => on.onPressShowEmailSignup(),
    (on) => on.onChangeFullname(' Ann Lee '),
    (on) => on.onChangeEmailAddress(' ann@example.com'),
    (on) => on.onChangePassword(' secret 12 '),
    (on) => on.onPressRegisterEmail(),
  )
  expect(screen.state.errors.termsErrorText).toBe('TERMS_NOT_ACCEPTED')
  expect(signup).not.toHaveBeenCalled()
  await screen.press(
    (on) => on.onPressHideEmailSignup(),
    (on) => on.onPressShowEmailSignup(),
  )
  expect(screen.state.errors.termsErrorText).toBe(null)

  await screen.press(
    (on) => on.onPressTermsCheckbox(),
    (on) => on.onPressRegisterEmail(),
    (on) => on.onPressRegisterEmail(),
  )
  const account = {
    fullname: 'Ann Lee',
    email: 'ann@example.com',
    password: ' secret 12 ',
    language: 'en',
    marketingEmails: false,
  }
  expect(signup.mock.calls).toEqual([[account, expect.any(Function)]])

  const answer = (response: ApiResponse) => signup.mock.calls[0][1](response)
  await screen.press(() => answer({ status: 200, body: {} }))
  expect(screen.state).toMatchObject({
    processing: false,
    isBackBlocked: false,
    isPasswordNext: true,
    fullname: ' Ann Lee ',
    failure: { errorCode: 'UNKNOWN_ERROR' },
  })
  // The answer to the next try is lost. Whose account it is shows when its password fits.
  const taken = { status: 400, body: { error: { code: 'EMAIL_ALREADY_REGISTERED' } } }
  const answerNext = (response: ApiResponse) => signup.mock.lastCall?.[1](response)
  await screen.press(
    (on) => on.onPressRegisterEmail(),
    () => answerNext(taken),
    (on) => on.onPressRegisterEmail(),
    () => answerNext({ status: 0, body: null }),
  )
  expect(login).not.toHaveBeenCalled()
  await screen.press(
    (on) => on.onPressRegisterEmail(),
    () => answerNext(taken),
  )
  const { email, password } = account
  expect(login.mock.calls).toEqual([[{ email, password }, expect.any(Function)]])
  await screen.press(() => login.mock.lastCall?.[1]({ status: 401, body: null }))
  expect(screen.state.failure.errorCode).toBe('EMAIL_ALREADY_REGISTERED')
})
