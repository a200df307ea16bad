import { fireEvent, render, screen } from '@testing-library/react-native'
import { createContext, useState } from 'react'
import { Text } from 'react-native'
import * as alerts from '../../../platform/alerts'
import { KitProvider } from '../KitProvider'
import { carryIntoOverlays } from './carriedContexts'
import { Layer } from './Layer'

let isOdd = true

function Content() {
  if (isOdd) throw new Error('odd')
  return <Text>The dialog</Text>
}

function Owner() {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <Text onPress={() => setIsOpen(true)}>Open</Text>
      <Layer isVisible={isOpen} onClose={() => setIsOpen(false)}>
        <Content />
      </Layer>
    </>
  )
}

test('a dialog that can’t be drawn says so and closes, and can be opened again', () => {
  jest.spyOn(console, 'error').mockReturnValue()
  const showAlert = jest.spyOn(alerts, 'showAlert').mockReturnValue()
  render(
    <KitProvider>
      <Owner />
    </KitProvider>,
  )
  fireEvent.press(screen.getByText('Open'))
  expect(showAlert).toHaveBeenCalledTimes(1)
  isOdd = false
  fireEvent.press(screen.getByText('Open'))
  screen.getByText('The dialog')
})

function Counter() {
  const [count, setCount] = useState(0)
  return <Text onPress={() => setCount(count + 1)}>Pressed {count} times</Text>
}

test('an open dialog stays as it is when the code of a screen comes', () => {
  const draw = () => (
    <KitProvider>
      <Layer isVisible onClose={jest.fn()}>
        <Counter />
      </Layer>
    </KitProvider>
  )
  render(draw())
  fireEvent.press(screen.getByText('Pressed 0 times'))
  carryIntoOverlays(createContext(0))
  screen.rerender(draw())
  screen.getByText('Pressed 1 times')
})
