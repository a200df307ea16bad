import { act, render } from '@testing-library/react-native'
import { backButton } from '../../platform/backButton'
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
