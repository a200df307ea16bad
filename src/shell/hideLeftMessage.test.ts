import { showSnackbar, snackbarState } from '../ui/kit/messages/snackbar'
import { hideLeftMessage } from './hideLeftMessage'
import { RootNavigator } from './navigation/RootNavigator'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const action = { label: 'VIEW', onPress() {} }

test.each([
  ['with a button goes with its screen', { text: 'Hidden', action }, [true, false]],
  ['without one also stands on the next', { text: 'Gone' }, [true, true]],
])('a message %s', (_, message, shown) => {
  const navigator = new RootNavigator()
  navigator.on('change', hideLeftMessage)
  navigator.navigate({ routeName: 'Project', key: 'board', params: { projectId: 'board' } })
  showSnackbar(message)
  const isShown = () => snackbarState.get() !== null
  navigator.setParams('board', { groupId: 'sale' })
  const isShownBefore = isShown()
  navigator.goBack()
  expect([isShownBefore, isShown()]).toEqual(shown)
})
