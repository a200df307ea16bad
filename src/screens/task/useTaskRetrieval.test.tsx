import { act, renderHook } from '@testing-library/react-native'
import type { Api } from '../../api/Api'
import type { Done } from '../../api/types'
import { appInstance } from '../../app/appInstance'
import { EventBus } from '../../basics/eventBus'
import { TaskClient } from '../../models/testing/TaskClient'
import { alerts } from '../../platform/alerts/index.node'
import { useTaskRetrieval } from './useTaskRetrieval'

test('only a refusal says that a task may be gone; where no answer came, it can be asked for again', async () => {
  const client = new TaskClient({ USER: { me: {} } })
  const answers: Done[] = []
  const getEntity = (_: object, done: Done) => {
    answers.push(done)
    return { abort() {} }
  }
  client.entityManager.getAPI = () => ({ getEntity }) as unknown as Api
  appInstance.controller = { entityManager: client.entityManager } as never
  const navigation = { leave: jest.fn() }
  const { result } = renderHook(() => useTaskRetrieval('task', undefined, navigation))
  const answer = (status: number) => act(async () => answers.at(-1)?.({ status, body: null }))
  await answer(0)
  expect(alerts).toEqual([])
  act(() => result.current.onRetry())
  expect([result.current.isLoading, answers.length]).toEqual([true, 2])
  await answer(0)
  act(() => void EventBus.trigger('app:network', 'online'))
  expect([result.current.isLoading, answers.length]).toEqual([true, 3])
  await answer(404)
  expect(alerts).toMatchObject([{ title: 'Not Found' }])
})
