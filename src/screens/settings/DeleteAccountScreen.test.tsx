import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { Api } from '../../api/Api'
import { appInstance } from '../../app/appInstance'
import { TaskClient } from '../../models/testing/TaskClient'
import { KitProvider } from '../../ui/kit/KitProvider'
import { DeleteAccountScreen } from './DeleteAccountScreen'

test('the comment outlives a reload, and goes when the page is left', async () => {
  const client = new TaskClient({ USER: { me: {} } })
  client.entityManager.getAPI = () => ({ requestDeleteAccount() {} }) as unknown as Api
  appInstance.controller = { entityManager: client.entityManager } as never
  const navigation = { isClosed: () => false, isFocused: () => true }
  const open = () =>
    render(
      <KitProvider>
        <DeleteAccountScreen
          navigation={navigation as never}
          params={{}}
          screenProps={{} as never}
        />
      </KitProvider>,
    )
  const end = async ({ unmount }: ReturnType<typeof open>, isClosed: boolean) => {
    navigation.isClosed = () => isClosed
    unmount()
    await act(() => new Promise<void>((done) => setTimeout(done)))
  }
  const getComment = () => screen.getByLabelText('Comment')

  const first = open()
  fireEvent.changeText(getComment(), 'Too dear')
  await end(first, false)
  const second = open()
  expect(getComment().props.value).toBe('Too dear')
  await end(second, true)
  open()
  expect(getComment().props.value).toBe('')
})
