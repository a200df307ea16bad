import { act, fireEvent, render } from '@testing-library/react-native'
import { appInstance } from '../app/appInstance'
import { UserModel } from '../models/people/UserModel'
import { App } from './App'

const mockApp = { isOdd: false }
jest.mock('./navigation/AppNavigator', () => ({
  AppNavigator() {
    if (mockApp.isOdd) throw new Error('odd')
    return 'The signed-in app'
  },
}))
jest.mock('./sharing/SharingHandler', () => ({ SharingHandler: () => null }))

async function open() {
  jest.useFakeTimers()
  const user = new UserModel({ _id: 'U1', signupStep: 'EMAIL_CONFIRMATION' })
  const sync = { isOnline: false, setOpenDocuments: () => {} }
  const controller = { entityManager: { user }, getUser: () => user, ...sync }
  const service = { isAuthenticated: () => true }
  Object.assign(appInstance, { ready: true, controller, service })
  const view = render(<App />)
  await act(async () => {})
  return { ...view, isAppShown: () => JSON.stringify(view.toJSON()).includes('The signed-in app') }
}

// Android starts the app without a window for a push, and may close that of a running one.
test('a window that opens long after the start shows the app of who is signed in', async () => {
  const { isAppShown } = await open()
  expect(isAppShown()).toBe(true)
})

test('what no screen can deal with doesn’t end the app', async () => {
  jest.spyOn(console, 'error').mockReturnValue()
  mockApp.isOdd = true
  const { isAppShown, getByRole } = await open()
  expect(isAppShown()).toBe(false)
  mockApp.isOdd = false
  await act(async () => fireEvent.press(getByRole('button', { name: 'Try again' })))
  expect(isAppShown()).toBe(true)
})
