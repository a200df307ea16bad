import { fireEvent, render, screen } from '@testing-library/react-native'
import type { GestureResponderEvent } from 'react-native'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { pressGuard } from '../../../ui/kit/press/skipDoublePress'
import { AddToolbar } from './AddToolbar'

function open(mayOpen: boolean) {
  const onOpen = jest.fn()
  const toolbar = { mayOpen: () => mayOpen, onOpen, onActionSelect: () => {} }
  render(
    <KitProvider>
      <AddToolbar isCovered={false} {...toolbar} />
    </KitProvider>,
  )
  return onOpen
}

test('nothing is offered to who may add nothing', () => {
  const onOpen = open(false)
  fireEvent.press(screen.getByRole('button', { name: 'Add' }))
  expect(onOpen).not.toHaveBeenCalled()
})

test('a double press on the plus leaves its menu open', () => {
  const onOpen = open(true)
  const isKeptOff = (timestamp: number) =>
    pressGuard.onStartShouldSetResponderCapture?.({
      nativeEvent: { pageX: 300, pageY: 700, timestamp },
    } as GestureResponderEvent)
  expect(isKeptOff(1000)).toBe(false)
  fireEvent.press(screen.getByRole('button', { name: 'Add' }))
  expect(onOpen).toHaveBeenCalled()
  expect(isKeptOff(1200)).toBe(true)
})
