import type { Done } from '../../../api/types'
import { EventBus } from '../../../basics/eventBus'
import { TaskClient } from '../../../models/testing/TaskClient'
import { PictureAddress } from './PictureAddress'

const DELAY = 500

let requests: Done[]
let address: PictureAddress

function open(file: { _id: string; type: string; url?: string } | undefined) {
  const client = new TaskClient({
    PROJECT_BOARD_ITEM: { item: { type: 'image', projectBoardId: 'board' } },
  })
  requests = []
  const getDownloadLocation = (...[, , , done]: [string, string, string, Done]) =>
    requests.push(done)
  client.entityManager.getAPI = () => ({ getDownloadLocation }) as never
  const item = client.get('PROJECT_BOARD_ITEM', 'item')
  address = new PictureAddress(client.entityManager, item, file)
  address.open()
  return { change: () => item.trigger('change:version') }
}

const answer = (status: number, body: unknown = null) => requests.at(-1)?.({ status, body })

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  address.close()
  jest.useRealTimers()
})

test('the service is asked for uploaded files only, and the smaller picture is taken', () => {
  open({ _id: 'photo', type: 'UNSPLASH', url: 'https://photos/1' })
  expect([address.url, requests.length]).toEqual(['https://photos/1', 0])
  open(undefined)
  expect([address.url, requests.length]).toEqual([null, 0])

  open({ _id: 'file', type: 'UPLOAD', url: 'https://files/1' })
  expect(address.url).toBeNull()
  answer(200, { url: 'https://files/large', mediumUrl: 'https://files/medium' })
  expect(address.url).toBe('https://files/medium')
})

test('a file that has just been added is asked for again, at most three times', () => {
  const { change } = open({ _id: 'new', type: 'UPLOAD' })
  // Both come at the end of an upload, while the first question is under way.
  change()
  for (const count of [2, 3, 4]) {
    answer(404)
    jest.advanceTimersByTime(DELAY - 1)
    expect(requests).toHaveLength(count - 1)
    jest.advanceTimersByTime(1)
    expect(requests).toHaveLength(count)
  }
  answer(404)
  jest.advanceTimersByTime(10 * DELAY)
  expect(requests).toHaveLength(4)

  change()
  expect(requests).toHaveLength(5)
  // The answer to this one may have been on its way already.
  change()
  answer(404)
  expect(requests).toHaveLength(6)
  answer(200, { url: 'https://files/new' })
  expect(address.url).toBe('https://files/new')
})

test('after a failure the network or a change brings the next attempt; nothing once it is closed', () => {
  open({ _id: 'offline', type: 'UPLOAD' })
  expect(address.isMissing).toBe(false)
  answer(0)
  expect(address.isMissing).toBe(true)
  jest.advanceTimersByTime(10 * DELAY)
  expect(requests).toHaveLength(1)
  EventBus.trigger('app:network', 'online')
  expect(requests).toHaveLength(2)
  answer(404)
  address.close()
  jest.advanceTimersByTime(10 * DELAY)
  EventBus.trigger('app:network', 'online')
  expect(requests).toHaveLength(2)
})

test('a signed address is kept until shortly before its end, and for this user', () => {
  const ends = Math.floor(Date.now() / 1000) + 600
  const url = `https://files/kept?Expires=${ends}`
  const file = { _id: 'kept', type: 'UPLOAD' }
  open(file)
  answer(200, { url })
  open(file)
  expect([address.url, requests.length]).toEqual([url, 0])
  jest.setSystemTime((ends - 30) * 1000)
  open(file)
  expect([address.url, requests.length]).toEqual([null, 1])
  answer(200, { url: `https://files/kept?Expires=${ends + 600}` })
  EventBus.trigger('loggedOut')
  open(file)
  expect(address.url).toBeNull()
})
