import { act, renderHook } from '@testing-library/react-native'
import type { ApiResponse, Done } from '../../../api/types'
import { appInstance } from '../../../app/appInstance'
import { UserModel } from '../../../models/people/UserModel'
import { usePartnerTerms } from './usePartnerTerms'

const signUpAcceptPartnerTerms = jest.fn<void, [Done]>()

/** Accepts the terms; the load that may follow brings the user's next step. */
async function accept(answer: ApiResponse, signupStep: string) {
  const getUser = () => new UserModel({ _id: 'U1', signupStep })
  const showAppContent = (onLoaded: () => void) => onLoaded()
  Object.assign(appInstance, {
    service: { auth: () => ({ signUpAcceptPartnerTerms }) },
    controller: { getUser, showAppContent },
  })
  signUpAcceptPartnerTerms.mockReset()
  const { result } = renderHook(usePartnerTerms)
  await act(async () => result.current.onPressAcceptTerms())
  expect(result.current.state.termsErrorText).toBe('TERMS_NOT_ACCEPTED')
  expect(signUpAcceptPartnerTerms).not.toHaveBeenCalled()
  await act(async () => result.current.onToggleAcceptTerms())
  await act(async () => result.current.onPressAcceptTerms())
  await act(async () => signUpAcceptPartnerTerms.mock.calls[0][0](answer))
  const { termsChecked, termsErrorText, processing, failure } = result.current.state
  expect([termsChecked, termsErrorText]).toEqual([true, null])
  return [processing, failure.errorCode]
}

test('the screen waits for the next step, and comes back when there is none', async () => {
  const accepted = { status: 200, body: {} }
  expect(await accept(accepted, 'EMAIL_CONFIRMATION')).toEqual([true, null])
  expect(await accept(accepted, 'PARTNER_TERMS_AGREEMENT')).toEqual([false, null])
  expect(await accept({ status: 200, body: null }, '')).toEqual([false, 'UNKNOWN_ERROR'])
})
