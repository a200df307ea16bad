import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Dimensions, TextInput } from 'react-native'
import { FullScreenDialog } from './FullScreenDialog'
import { KitProvider } from './KitProvider'

const resize = (width: number, height: number) =>
  Dimensions.set({ window: { width, height, scale: 1, fontScale: 1 } })

function Field() {
  const [text, setText] = useState('')
  return <TextInput aria-label="Name" value={text} onChangeText={setText} />
}

test('what is typed stays when a window gets too small for a card, and large again', () => {
  resize(1024, 768)
  render(
    <KitProvider>
      <FullScreenDialog isVisible label="New Chat">
        <Field />
      </FullScreenDialog>
    </KitProvider>,
  )
  fireEvent.changeText(screen.getByLabelText('Name'), 'Priya')
  act(() => resize(390, 844))
  expect(screen.getByDisplayValue('Priya')).toBeTruthy()
  act(() => resize(1024, 768))
  expect(screen.getByDisplayValue('Priya')).toBeTruthy()
})
