import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { TaskClient } from '../../../models/testing/TaskClient'
import { nextTurn } from '../../../platform/turn'
import { createScreenHost } from '../../../shell/navigation/createScreenHost'
import { NavigatorContext } from '../../../shell/navigation/NavigatorContext'
import { RootNavigator } from '../../../shell/navigation/RootNavigator'
import { ScreenStack } from '../../../shell/navigation/ScreenStack.web'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { NewProjectScreen } from './NewProjectScreen'

const screens = {
  Home: createScreenHost<'Home'>(() => null),
  NewProject: createScreenHost(NewProjectScreen),
}

test.each([
  ['“Back”', '', (navigator: RootNavigator) => navigator.goBack()],
  [
    'a sign-out by the service',
    'Barn',
    (navigator) => navigator.navigate({ routeName: 'Loading' }),
  ],
  ['a forced update', 'Barn', () => {}],
])('after %s, the form for a new task board has the name %j', async (_, name, leave) => {
  appInstance.controller = { entityManager: new TaskClient().entityManager } as never
  const openForm = () => {
    const navigator = new RootNavigator()
    navigator.navigate({ routeName: 'App' })
    navigator.navigate({ routeName: 'NewProject' })
    render(
      <KitProvider>
        <NavigatorContext value={navigator}>
          <ScreenStack screens={screens} />
        </NavigatorContext>
      </KitProvider>,
    )
    return navigator
  }
  const getField = () => screen.getByLabelText('Task Board name')

  const navigator = openForm()
  fireEvent.changeText(getField(), 'Barn')
  act(() => leave(navigator))
  screen.unmount()
  await act(() => new Promise<void>(nextTurn))
  openForm()
  expect(getField().props.value).toBe(name)
})
