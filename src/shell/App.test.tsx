import { act, render } from '@testing-library/react-native'
import { appInstance } from '../app/appInstance'
import { UserModel } from '../models/people/UserModel'
import { App } from './App'

jest.mock('./navigation/AppNavigator', () => ({ AppNavigator: () => 'The signed-in app' }))
jest.mock('./sharing/SharingHandler', () => ({ SharingHandler: () => null }))

// Android starts the app without a window for a push, and may close that of a running one.
test('a window that opens long after the start shows the app of who is signed in', async () => {
  jest.useFakeTimers()
  const user = new UserModel({ _id: 'U1', signupStep: 'EMAIL_CONFIRMATION' })
  const sync = { isOnline: false, setOpenDocuments: () => {} }
  const controller = { entityManager: { user }, getUser: () => user, ...sync }
  const service = { isAuthenticated: () => true }
  Object.assign(appInstance, { ready: true, controller, service })
  const view = render(<App />)
  await act(async () => {})
  expect(JSON.stringify(view.toJSON())).toContain('The signed-in app')
  view.unmount()
})
