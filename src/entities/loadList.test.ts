import type { ApiResponse, Done } from '../api/types'
import { TaskClient } from '../models/testing/TaskClient'
import { loadList } from './loadList'

afterEach(() => jest.useRealTimers())

test('who comes back soon shares the first load, unless it failed or is out of date', async () => {
  jest.useFakeTimers()
  const { entityManager } = new TaskClient()
  const asked: Done[] = []
  const ask = (done: Done) => {
    asked.push(done)
    return { abort: () => {} }
  }
  const load = (isAnew = false) => loadList(entityManager, { name: 'mine', ask, isAnew })
  const answer = (status: number) =>
    asked.at(-1)?.({ status, body: { tasks: [{ _id: 'a', version: 1 }] } } as ApiResponse)

  const failed = [load(), load()]
  answer(0)
  expect(await Promise.allSettled(failed)).toMatchObject(
    Array(2).fill({ status: 'rejected', reason: { status: 0 } }),
  )
  const first = load()
  answer(200)
  await Promise.all([first, load()])
  expect(asked).toHaveLength(2)
  expect(entityManager.getCollection('TASK').get('a')).toBeDefined()

  void load(true)
  answer(200)
  entityManager.reloads += 1
  void load()
  answer(200)
  jest.advanceTimersByTime(60_000)
  void load()
  expect(asked).toHaveLength(5)
})
