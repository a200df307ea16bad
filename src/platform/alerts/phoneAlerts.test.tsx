import { Alert } from 'react-native'

const { showAlert, closeAlerts } = jest.requireActual<typeof import('.')>('./index.ts')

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
