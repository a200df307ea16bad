import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { keyboard } from '../../platform/keyboard'
import { KitProvider } from '../kit/KitProvider'
import { showSnackbar, snackbarState } from '../kit/messages/snackbar'
import { CircleButton } from './CircleButton'
import { CircleIconButton } from './CircleIconButton'
import { FloatingActionButton } from './FloatingActionButton'
import { FloatingActions } from './FloatingActions'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const press = (event?: object) => fireEvent.press(screen.getByRole('button'), event)

test.each([
  { Button: CircleButton, times: [0, 200, 500, 900], heard: [0, 900] },
  { Button: CircleIconButton, times: [0, 450, 1000], heard: [0, 1000] },
])('presses that follow each other at once count as one: $heard', ({ Button, times, heard }) => {
  const onPress = jest.fn()
  render(<Button label="Add" onPress={onPress} />)
  let now = 0
  for (const time of times) {
    jest.advanceTimersByTime(time - now)
    now = time
    press({ time })
  }
  expect(onPress.mock.calls).toEqual(heard.map((time) => [{ time }]))
})

test('an icon button keeps its guard when what it calls changes, a plain one begins anew', () => {
  for (const [Button, count] of [[CircleIconButton, 0] as const, [CircleButton, 1] as const]) {
    const second = jest.fn()
    const view = render(<Button label="Add" onPress={() => {}} />)
    press()
    view.rerender(<Button label="Add" onPress={second} />)
    press()
    expect(second).toHaveBeenCalledTimes(count)
    view.unmount()
  }
})

test('a disabled button calls nothing', () => {
  const onPress = jest.fn()
  render(<CircleIconButton label="Add" disabled onPress={onPress} />)
  press()
  expect(onPress).not.toHaveBeenCalled()
})

test.each([
  [
    { bottom: 30, left: 30, right: 30 },
    { bottom: 30, left: 30 },
  ],
  [
    { bottom: 30, right: 20 },
    { bottom: 30, right: 20 },
  ],
  [{ bottom: 0, right: 30 }, {}],
])('a floating button given %j stands at %j', (place, offsets) => {
  const onPress = jest.fn()
  const view = render(<FloatingActionButton label="Add" onPress={onPress} {...place} />)
  const root = view.toJSON()
  const style = StyleSheet.flatten(root && !Array.isArray(root) ? root.props.style : null)
  const none = { bottom: undefined, left: undefined, right: undefined }
  expect({ ...none, ...style }).toMatchObject({ ...none, ...offsets })
  press({ x: 1 })
  expect(onPress.mock.calls).toEqual([[]])
})

test("a floating button stands above the device's own bar, until the keyboard covers that", () => {
  const insets = { top: 0, left: 0, right: 0, bottom: 48 }
  render(
    <SafeAreaInsetsContext value={insets}>
      <FloatingActionButton label="Add" onPress={() => {}} bottom={30} right={30} />
    </SafeAreaInsetsContext>,
  )
  const getBottom = () => StyleSheet.flatten(screen.root.props.style).bottom
  expect(getBottom()).toBe(56)
  act(() => keyboard.setBarHeight(40))
  expect(getBottom()).toBe(30)
  act(() => keyboard.setBarHeight(0))
})

test('a message makes room for the actions that a button unfolds', () => {
  const onPress = jest.fn()
  const actions = [{ label: 'New Task', icon: 'check', onPress } as const]
  render(
    <KitProvider>
      <FloatingActions label="Add tasks" actions={actions} />
    </KitProvider>,
  )
  act(() => showSnackbar({ text: 'Swipe left and right' }))
  press()
  expect(snackbarState.get()).toBeNull()
  fireEvent.press(screen.getByRole('menuitem', { name: 'New Task' }))
  expect(onPress).toHaveBeenCalledTimes(1)
})
