import { Alert, AppState, type AppStateStatus, Platform } from 'react-native'

const { showAlert, closeAlerts } = jest.requireActual<typeof import('.')>('./index.ts')

afterEach(() => jest.restoreAllMocks())

test('an alert that was closed, or has outlived its user’s sign-out, does nothing any more', () => {
  const shown = jest.spyOn(Alert, 'alert').mockReturnValue()
  const answers: string[] = []
  const ask = (name: string, onShow?: (close: () => void) => void) =>
    showAlert({
      title: name,
      buttons: [{ text: 'Delete', onPress: () => answers.push(`${name} deleted`) }],
      onDismiss: () => answers.push(`${name} dismissed`),
      onShow,
    })
  ask('Earlier')
  closeAlerts()
  ask('Closed', (close) => close())
  ask('Later')
  for (const [, , buttons, options] of shown.mock.calls) {
    buttons?.[0]?.onPress?.()
    options?.onDismiss?.()
  }
  expect(answers).toEqual(['Later deleted', 'Later dismissed'])
})

test('an iPhone leaves out what only keeps the buttons apart on Android', () => {
  const shown = jest.spyOn(Alert, 'alert').mockReturnValue()
  for (const system of ['android', 'ios'] as const) {
    jest.replaceProperty(Platform, 'OS', system)
    showAlert({ title: 'Archived', buttons: [{ text: 'Settings' }, { text: '' }, { text: 'OK' }] })
  }
  const texts = shown.mock.calls.map(([, , buttons]) => buttons?.map(({ text }) => text))
  expect(texts).toEqual([
    ['Settings', '', 'OK'],
    ['Settings', 'OK'],
  ])
})

test('what comes in the background is shown when the app is in front', () => {
  const shown = jest.spyOn(Alert, 'alert').mockReturnValue()
  const listeners: ((state: AppStateStatus) => void)[] = []
  Object.assign(AppState, { currentState: 'background' })
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.push(listener as (state: AppStateStatus) => void)
    return { remove() {} }
  })
  showAlert({ title: 'Too late', onShow: (close) => close() })
  showAlert({ title: 'Unable to start' })
  expect(shown).not.toHaveBeenCalled()
  for (const listener of listeners) listener('active')
  expect(shown.mock.calls.map(([title]) => title)).toEqual(['Unable to start'])
})
