import { fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Text } from 'react-native'
import * as alerts from '../../../platform/alerts'
import { KitProvider } from '../KitProvider'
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
