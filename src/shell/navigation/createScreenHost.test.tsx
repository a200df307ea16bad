import { act, fireEvent, render, waitFor } from '@testing-library/react-native'
import { useState } from 'react'
import { Text, TextInput } from 'react-native'
import { backButton } from '../../platform/backButton'
import { KitProvider } from '../../ui/kit/KitProvider'
import { Layer } from '../../ui/kit/layers/Layer'
import { setNavigation } from '../../ui/kit/screen/navigation'
import { useBackButton } from '../../ui/kit/screen/useBackButton'
import { createScreenHost } from './createScreenHost'
import { NavigatorContext } from './NavigatorContext'
import { RootNavigator } from './RootNavigator'
import { ScreenStack } from './ScreenStack.web'

test('what is open in a screen doesn’t take the back button from the one that covers it', () => {
  const closeField = jest.fn()
  const screens = {
    Home: createScreenHost<'Home'>(() => {
      useBackButton(true, closeField)
      return null
    }),
    Help: createScreenHost<'Help'>(() => null),
  }
  const navigator = new RootNavigator()
  navigator.navigate({ routeName: 'App' })
  render(
    <NavigatorContext value={navigator}>
      <ScreenStack screens={screens} />
    </NavigatorContext>,
  )
  act(() => navigator.navigate({ routeName: 'Help' }))
  expect(backButton.press()).toBe(false)
  expect(closeField).not.toHaveBeenCalled()
  act(() => navigator.goBack())
  expect(backButton.press()).toBe(true)
  expect(closeField).toHaveBeenCalled()
})

function Field() {
  const [name, setName] = useState('')
  return <TextInput aria-label="Name" value={name} onChangeText={setName} />
}

test('a dialog waits unseen, with what is typed, while a link has another screen open', () => {
  const close = jest.fn()
  const screens = {
    Home: createScreenHost<'Home'>(() => (
      <Layer isVisible onClose={close}>
        <Field />
      </Layer>
    )),
    Help: createScreenHost<'Help'>(() => <Text>Help screen</Text>),
  }
  const navigator = new RootNavigator()
  navigator.navigate({ routeName: 'App' })
  const { getByLabelText, queryByLabelText, getByText } = render(
    <KitProvider>
      <NavigatorContext value={navigator}>
        <ScreenStack screens={screens} />
      </NavigatorContext>
    </KitProvider>,
  )
  const seen = { includeHiddenElements: false }
  fireEvent.changeText(getByLabelText('Name'), 'Oak')
  act(() => navigator.navigate({ routeName: 'Help' }))
  getByText('Help screen', seen)
  expect(queryByLabelText('Name', seen)).toBeNull()
  expect(backButton.press()).toBe(false)
  act(() => navigator.goBack())
  expect(getByLabelText('Name', seen).props.value).toBe('Oak')
  expect(backButton.press()).toBe(true)
  expect(close).toHaveBeenCalledTimes(1)
})

test('a screen that can’t be drawn can be tried again, and leads back', async () => {
  jest.spyOn(console, 'error').mockReturnValue()
  let isOdd = true
  const screens = {
    Home: createScreenHost<'Home'>(() => null),
    Help: createScreenHost<'Help'>(() => {
      if (isOdd) throw new Error('odd')
      return <Text>Help screen</Text>
    }),
  }
  const navigator = new RootNavigator()
  setNavigation(navigator)
  navigator.navigate({ routeName: 'App' })
  navigator.navigate({ routeName: 'Help' })
  const { getByRole, getByText } = render(
    <KitProvider>
      <NavigatorContext value={navigator}>
        <ScreenStack screens={screens} />
      </NavigatorContext>
    </KitProvider>,
  )
  const press = (name: string) => act(() => fireEvent.press(getByRole('button', { name })))
  press('Try again')
  getByText('An unexpected error occurred. Please try again later.')
  isOdd = false
  press('Try again')
  getByText('Help screen')

  isOdd = true
  act(() => navigator.setParams('Help', { at: 1 }))
  press('Back')
  await waitFor(() => expect(navigator.routes).toHaveLength(1))
  setNavigation(null)
})
