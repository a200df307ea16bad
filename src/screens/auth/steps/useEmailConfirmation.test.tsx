import { renderHook } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { UserModel } from '../../../models/people/UserModel'
import { useEmailConfirmation } from './useEmailConfirmation'

const showAppContent = jest.fn()

beforeEach(() => {
  showAppContent.mockClear()
  Object.assign(appInstance, { controller: { showAppContent } })
})

test('the app goes on once when the address is confirmed, however often the user changes', () => {
  const user = new UserModel({ _id: 'U1', signupStep: 'EMAIL_CONFIRMATION' })
  renderHook(() => useEmailConfirmation(user))
  user.set({ language: 'fr' })
  expect(showAppContent).not.toHaveBeenCalled()
  user.set({ signupStep: 'PARTNER_TERMS_AGREEMENT' })
  user.set({ language: 'ja' })
  user.set({ signupStep: undefined })
  expect(showAppContent).toHaveBeenCalledTimes(1)
})

test('a confirmation that came before the screen counts too', () => {
  renderHook(() => useEmailConfirmation(new UserModel({ _id: 'U1' })))
  expect(showAppContent).toHaveBeenCalledTimes(1)
})
