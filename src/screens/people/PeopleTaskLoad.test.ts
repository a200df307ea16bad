import type { ApiResponse, Done } from '../../api/types'
import { Store } from '../../basics/disk/store'
import { TaskClient } from '../../models/testing/TaskClient'
import { PeopleTaskLoad } from './PeopleTaskLoad'

const NO_ANSWER: ApiResponse = { status: 0, body: null }
const TASKS: ApiResponse = { status: 200, body: { tasks: [{ _id: 'task', version: 1 }] } }

let client: TaskClient
let load: PeopleTaskLoad
const asked: Done[] = []

const turn = () => new Promise((resolve) => setImmediate(resolve))
const getMark = () => new Promise((resolve) => Store.get('overviewTasksLoaded', resolve))

async function open(mark: unknown) {
  client = new TaskClient()
  await client.start()
  Store.set('overviewTasksLoaded', mark)
  asked.length = 0
  jest.spyOn(client.entityManager.getAPI(), 'getPeopleTasks').mockImplementation((_, done) => {
    asked.push(done)
    return { abort: () => done(NO_ANSWER) }
  })
  load = new PeopleTaskLoad(client.entityManager)
  load.start()
  await turn()
}

afterEach(() => client.written())

test('what is held is not fetched again, until the user asks for it', async () => {
  await open({ PEOPLE: true, OTHER: 1 })
  expect([asked.length, load.state.isLoading]).toEqual([0, false])
  load.refresh()
  expect([asked.length, load.state.isLoading]).toEqual([1, true])
  expect(await getMark()).toEqual({ PEOPLE: false, OTHER: 1 })
  asked[0]?.(TASKS)
  expect(load.state).toEqual({ isLoading: false, hasFailed: false })
  expect(client.get('TASK', 'task')).toBeTruthy()
  expect(await getMark()).toEqual({ PEOPLE: true, OTHER: 1 })
})

test('a failure is shown until it is dismissed or a new try succeeds', async () => {
  await open(null)
  asked[0]?.(NO_ANSWER)
  expect(load.state).toEqual({ isLoading: false, hasFailed: true })
  expect(await getMark()).toBeNull()
  load.dismissFailure()
  expect(load.state.hasFailed).toBe(false)
  load.refresh()
  asked[1]?.(NO_ANSWER)
  load.refresh()
  asked[2]?.(TASKS)
  expect(load.state).toEqual({ isLoading: false, hasFailed: false })
})

test('a request that is given up for a newer one is no failure', async () => {
  await open(null)
  load.refresh()
  expect([asked.length, load.state]).toEqual([2, { isLoading: true, hasFailed: false }])
})
