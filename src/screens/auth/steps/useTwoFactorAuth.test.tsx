import { act, renderHook } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { useTwoFactorAuth } from './useTwoFactorAuth'

const resendTwoFactorAuthCode = jest.fn()

beforeEach(() => {
  jest.useFakeTimers()
  Object.assign(appInstance, { service: { auth: () => ({ resendTwoFactorAuthCode }) } })
})

test('a code can be asked for again after a failure, and the note of it lasts five seconds', () => {
  const { result } = renderHook(() => useTwoFactorAuth({ factor: 'SMS' }))
  const press = () => act(() => result.current.onPressResendCode())
  const answer = (status: number) =>
    act(() => resendTwoFactorAuthCode.mock.lastCall[1]({ status, body: null }))

  press()
  press()
  expect(resendTwoFactorAuthCode).toHaveBeenCalledTimes(1)
  answer(0)
  expect(result.current.state.failure.errorCode).toBe('CONNECTION_ERROR')

  press()
  answer(204)
  expect(result.current.state).toMatchObject({ failure: { errorCode: null }, resentCode: true })
  act(() => jest.advanceTimersByTime(4999))
  expect(result.current.state.resentCode).toBe(true)
  act(() => jest.advanceTimersByTime(1))
  expect(result.current.state.resentCode).toBe(false)
})
