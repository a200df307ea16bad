import { act, renderHook } from '@testing-library/react-native'
import type { Api } from '../../api/Api'
import type { Done } from '../../api/types'
import { appInstance } from '../../app/appInstance'
import { EventBus } from '../../app/eventBus'
import { TaskClient } from '../../models/testing/TaskClient'
import { useAccountDeletion } from './useAccountDeletion'

test('who deletes their account is told once that it is gone, also when the answer is lost', async () => {
  const client = new TaskClient({ USER: { me: {} } })
  const answers: Done[] = []
  const deleteAccount = (_: object, done: Done) => answers.push(done)
  client.entityManager.getAPI = () => ({ deleteAccount }) as unknown as Api
  appInstance.controller = { entityManager: client.entityManager } as never
  const signOut = jest.fn()
  EventBus.on('auth/logout', signOut)
  const { result } = renderHook(() => useAccountDeletion())
  const send = () =>
    act(() => result.current.deleteAccount({ token: '1', reason: null, additionalDetails: '' }))
  const refuseSignIn = () =>
    act(async () => EventBus.trigger('api/401', { status: 401, body: null }))
  send()
  act(() => answers[0]?.({ status: 400, body: { error: {} } }))
  await refuseSignIn()
  expect(signOut).not.toHaveBeenCalled()
  send()
  act(() => answers[1]?.({ status: 0, body: null }))
  await refuseSignIn()
  await refuseSignIn()
  expect(signOut.mock.calls).toEqual([[true, true, expect.any(Function)]])
})
