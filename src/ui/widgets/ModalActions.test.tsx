import { fireEvent, render } from '@testing-library/react-native'
import { appInstance } from '../../app/appInstance'
import { ModalActions } from './ModalActions'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('of quick presses only the last one counts, even if the row has gone', () => {
  const pressed: string[] = []
  const action = (label: string) => ({ id: label, label, onPress: () => pressed.push(label) })
  const actions = [action('Cancel'), action('OK'), { ...action('Delete'), disabled: true }]
  const { getByText, unmount } = render(<ModalActions actions={actions} />)
  fireEvent.press(getByText('Cancel'))
  jest.advanceTimersByTime(300)
  fireEvent.press(getByText('OK'))
  fireEvent.press(getByText('Delete'))
  unmount()
  jest.advanceTimersByTime(499)
  expect(pressed).toEqual([])
  jest.advanceTimersByTime(1)
  expect(pressed).toEqual(['OK'])
})

test('a press doesn’t outlive the sign-in', () => {
  const controller = { session: {} }
  appInstance.controller = controller as never
  const onPress = jest.fn()
  const { getByText } = render(<ModalActions actions={[{ id: 'ok', label: 'OK', onPress }]} />)
  fireEvent.press(getByText('OK'))
  controller.session = {}
  jest.advanceTimersByTime(500)
  expect(onPress).not.toHaveBeenCalled()
})
