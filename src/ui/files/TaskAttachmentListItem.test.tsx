import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native'
import type { ApiResponse, Done } from '../../api/types'
import { appInstance } from '../../app/appInstance'
import { EventBus } from '../../basics/eventBus'
import { EntityManager } from '../../entities/EntityManager'
import type { EntityType } from '../../entities/EntityTypes'
import { applyPatches } from '../../entities/patchEngine'
import type { AttachmentRecord } from '../../models/attributeTypes'
import { addCollections } from '../../models/collections'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { alerts, pressAlertButton } from '../../platform/alerts/index.node'
import { openedUrls } from '../../platform/openUrl/index.node'
import { ScreenOnTop } from '../kit/screen/ScreenOnTop'
import { TaskAttachmentListItem } from './TaskAttachmentListItem'
import { useAttachmentThumbnails } from './useAttachmentThumbnails'

let store: EntityManager
let task: TaskModel
let location: ApiResponse
let requests: number
let isOffline: boolean

const sign = (name: string) => `https://files.test/${name}?Expires=9999999999`

const file = (_id: string, more: Partial<AttachmentRecord> = {}): AttachmentRecord => ({
  _id,
  type: 'UPLOAD',
  filename: `${_id}.png`,
  addedBy: 'me',
  addedAt: '2020-05-01T10:00:00.000Z',
  ...more,
})

const hold = (type: EntityType, attributes: object) => {
  const collection = store.getCollection(type)
  collection.add(collection.build(attributes))
}

beforeEach(() => {
  alerts.length = 0
  openedUrls.length = 0
  requests = 0
  isOffline = false
  EventBus.trigger('loggedOut', false)
  const service = { isAuthenticated: () => true } as never
  store = new EntityManager({ service, outboundMessageManager: null as never })
  addCollections(store)
  hold('USER', { _id: 'me', fullname: 'Mia Berg' })
  hold('USER', { _id: 'ann', fullname: 'Ann Lee' })
  store.user = store.getCollection('USER').get('me') ?? null
  store.updateEntity = ({ entity, patches }) => {
    applyPatches(entity, patches)
    return undefined
  }
  store.getAPI = () =>
    ({
      getDownloadLocation: (...[, , , done]: [string, string, string, (a: ApiResponse) => void]) =>
        done(location),
      getEntityAttachmentThumbnailUrls: (_: object, done: (a: ApiResponse) => void) => {
        requests += 1
        if (isOffline) return done({ status: 0, body: null })
        const pictures = task.get('attachments').filter(({ thumbnailUrl }) => thumbnailUrl)
        const urls = pictures.map(({ _id, thumbnailUrl }) => [_id, sign(thumbnailUrl ?? '')])
        done({ status: 200, body: { task: Object.fromEntries(urls) } })
      },
    }) as never
  appInstance.controller = { entityManager: store } as never
  const permissions = { task: { value: 'YES' } }
  hold('TASK', { _id: 'task', createdBy: 'me', permissions, attachments: [file('a')] })
  task = store.getCollection('TASK').get('task') as TaskModel
})

const row = (attachment: AttachmentRecord) => (
  <TaskAttachmentListItem attachment={attachment} task={task} themeStyle="STYLE_1" />
)

test.each([
  ['me', 'By You, 1 May 2020'],
  ['ann', 'By Ann, 1 May 2020'],
  ['gone', 'By Unknown, 1 May 2020'],
])('a row tells who added the file: %s', (addedBy, text) => {
  render(row(file('a', { addedBy })))
  expect(screen.getByText(new RegExp(text))).toBeTruthy()
})

test('only who may take a file away is offered it, and is asked first', () => {
  const { rerender } = render(row(file('a')))
  const allow = (value: 'YES' | 'NO') => void task.set('permissions', { task: { value } })
  fireEvent.press(screen.getByRole('button', { name: 'Delete attachment' }))
  allow('NO')
  act(() => alerts[0]?.buttons?.at(-1)?.onPress?.())
  expect([task.get('attachments').length, alerts.pop()?.title]).toEqual([1, 'Sorry'])
  allow('YES')
  act(() => pressAlertButton('Yes'))
  expect(task.get('attachments')).toEqual([])
  allow('NO')
  rerender(row(file('a', {})))
  expect(screen.queryByRole('button', { name: 'Delete attachment' })).toBeNull()
})

test.each<[ApiResponse, opened: string[]]>([
  [{ status: 200, body: { url: sign('a') } }, [sign('a')]],
  [{ status: 200, body: { url: 'tel:112' } }, []],
  [{ status: 404, body: null }, []],
])('a press opens what the service names, if it is on the web: %j', (answer, opened) => {
  location = answer
  render(row(file('a')))
  fireEvent.press(screen.getByText('a.png'))
  expect(openedUrls).toEqual(opened)
  expect(alerts.map(({ title }) => title)).toEqual(
    opened.length > 0 ? [] : ['Could not open attachment'],
  )
})

test('a file whose address is long in coming opens once, however often it is pressed', () => {
  jest.useFakeTimers()
  const answers: Done[] = []
  const getDownloadLocation = (...[, , , done]: [string, string, string, Done]) =>
    answers.push(done)
  store.getAPI = () => ({ getDownloadLocation }) as never
  render(row(file('slow')))
  const press = () => fireEvent.press(screen.getByText('slow.png'))
  press()
  press()
  expect(answers).toHaveLength(1)
  expect(screen.getByRole('button', { name: /slow.png/, busy: true })).toBeTruthy()
  act(() => jest.advanceTimersByTime(1000))
  press()
  act(() => {
    for (const answer of answers) answer({ status: 200, body: { url: sign('slow') } })
  })
  expect([answers.length, openedUrls]).toEqual([2, [sign('slow')]])
  expect(screen.queryByRole('button', { busy: true })).toBeNull()
  jest.useRealTimers()
})

test('whoever has left the screen hears no more of its file', () => {
  location = { status: 0, body: null }
  render(<ScreenOnTop value={() => false}>{row(file('a'))}</ScreenOnTop>)
  fireEvent.press(screen.getByText('a.png'))
  expect(alerts).toEqual([])
})

test('thumbnails are asked for when there are any, and again for another one or after a failure', async () => {
  const { result } = renderHook(() => useAttachmentThumbnails(task))
  const getState = () => [
    ...Object.values(result.current).map(({ signedThumbnailUrl }) => signedThumbnailUrl),
    requests,
  ]
  const change = (...attachments: AttachmentRecord[]) =>
    act(async () => void task.set('attachments', attachments))
  expect(getState()).toEqual([null, 0])
  await change(file('a', { thumbnailUrl: 'a1' }), file('b'))
  expect(getState()).toEqual([sign('a1'), null, 1])
  await change(file('a', { thumbnailUrl: 'a1' }))
  expect(getState()).toEqual([sign('a1'), 1])
  await change(file('a', { thumbnailUrl: 'a2' }))
  expect(getState()).toEqual([sign('a2'), 2])

  isOffline = true
  await change(file('a', { thumbnailUrl: 'a3' }))
  expect(getState()).toEqual([null, 3])
  isOffline = false
  await act(async () => void EventBus.trigger('app:network', 'online'))
  expect(getState()).toEqual([sign('a3'), 4])
})
