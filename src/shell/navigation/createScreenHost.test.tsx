import { act, fireEvent, render, waitFor } from '@testing-library/react-native'
import { Text } from 'react-native'
import { backButton } from '../../platform/backButton'
import { KitProvider } from '../../ui/kit/KitProvider'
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
