import { act, renderHook } from '@testing-library/react-native'
import type { Api } from '../../api/Api'
import type { Done } from '../../api/types'
import { appInstance } from '../../app/appInstance'
import { EventBus } from '../../basics/eventBus'
import { TaskClient } from '../../models/testing/TaskClient'
import { useBoardContent } from './useBoardContent'

test('a board that couldn’t be loaded is asked for again, by its user and with the network', async () => {
  const client = new TaskClient({ USER: { me: {} }, PROJECT: { board: { name: 'Board' } } })
  const answers: Done[] = []
  const getEntity = (_: object, done: Done) => {
    answers.push(done)
    return { abort() {} }
  }
  client.entityManager.getAPI = () => ({ getEntity }) as unknown as Api
  appInstance.controller = { entityManager: client.entityManager } as never
  const board = client.get('PROJECT', 'board')
  board.loaded = false
  const { result } = renderHook(() => useBoardContent(board))
  const seen: unknown[] = []
  const note = async (step: () => void) => {
    await act(async () => step())
    seen.push([result.current.state, answers.length])
  }
  const fail = () => answers.at(-1)?.({ status: 0, body: null })
  await note(fail)
  await note(() => result.current.retry())
  await note(fail)
  await note(() => EventBus.trigger('app:network', 'online'))
  expect(seen).toEqual([
    ['failed', 1],
    ['loading', 2],
    ['failed', 2],
    ['loading', 3],
  ])
})
