import { act, renderHook } from '@testing-library/react-native'
import type { Api } from '../../api/Api'
import type { Done } from '../../api/types'
import { appInstance } from '../../app/appInstance'
import { tellOfEnd } from '../../app/controller/apiErrors'
import { keepDraft, readDraft } from '../../basics/disk/drafts'
import { EventBus } from '../../basics/eventBus'
import { TaskClient } from '../../models/testing/TaskClient'
import { useAccountDeletion } from './useAccountDeletion'

function open() {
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
  return { answers, signOut, send, refuseSignIn, service: client.entityManager.service }
}

test('an account isn’t said to be gone when only the sign-in had ended', async () => {
  const { answers, signOut, send, refuseSignIn } = open()
  keepDraft('me', 'task', 'Oak')
  send()
  await refuseSignIn()
  await act(async () => answers[0]?.({ status: 401, body: null }))
  expect(signOut.mock.calls).toEqual([[true, false, tellOfEnd]])
  expect(readDraft('me', 'task')).toBe('Oak')
})

test('an account isn’t said to be gone when the service still answered after the request failed', async () => {
  const { answers, signOut, send, refuseSignIn } = open()
  keepDraft('me', 'task', 'Oak')
  send()
  act(() => answers[0]?.({ status: 0, body: null }))
  act(() => EventBus.trigger('api:network', 'online'))
  await refuseSignIn()
  expect(signOut).not.toHaveBeenCalled()
  expect(readDraft('me', 'task')).toBe('Oak')
})

test('who hears of a deleted account only by other calls is told, too', async () => {
  const { answers, signOut, send, refuseSignIn } = open()
  send()
  await refuseSignIn()
  await act(async () => answers[0]?.({ status: 0, body: null }))
  expect(signOut.mock.calls).toEqual([[true, true, expect.any(Function)]])
})

test('whoever has signed in with another account before the late answer stays so', async () => {
  const { answers, signOut, send, refuseSignIn, service } = open()
  keepDraft('me', 'task', 'Oak')
  send()
  await refuseSignIn()
  service.authToken = 'another'
  await act(async () => answers[0]?.({ status: 0, body: null }))
  expect(readDraft('me', 'task')).toBeNull()
  expect(signOut).not.toHaveBeenCalled()
})

test('who deletes their account is told once that it is gone, also when the answer is lost', async () => {
  const { answers, signOut, send, refuseSignIn } = open()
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
