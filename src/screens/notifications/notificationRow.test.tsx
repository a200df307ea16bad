import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { appInstance } from '../../app/appInstance'
import { AppConfig } from '../../basics/appConfig'
import { entityXml } from '../../i18n/entityXml'
import type { NotificationData } from '../../models/notifications/notificationTexts/notificationData'
import { TaskClient } from '../../models/testing/TaskClient'
import * as alerts from '../../platform/alerts'
import { openedUrls } from '../../platform/openUrl/index.node'
import { SHORTLY } from '../../ui/kit/press/doublePress'
import { getNotificationRow } from './notificationRow'

const YES = { value: 'YES' }

let client: TaskClient
const navigate = jest.fn()
const moveTask = jest.fn()
const showNews = jest.fn()

type Content = ConstructorParameters<typeof TaskClient>[0]

/** A user who holds these entities has a notification. */
function start(
  type: string,
  data: NotificationData,
  content: Content = {},
  more: object = {},
): void {
  client = new TaskClient({
    PROJECT: { board: { permissions: { project: YES } } },
    ...content,
    NOTIFICATION: { news: { type, data, text: 'News', timestamp: '2026-05-01T10:00Z', ...more } },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
}

function draw(): void {
  const { type, data } = client.get('NOTIFICATION', 'news').attributes
  const Row = getNotificationRow(type)
  render(
    <Row
      notificationId="news"
      notificationData={data}
      navigation={{ navigate, goBack: jest.fn(), reset: jest.fn() }}
      showNews={showNews}
      onAddReactionPress={jest.fn()}
      setMoveTaskActiveNotification={moveTask}
    />,
  )
}

function show(...notification: Parameters<typeof start>): void {
  start(...notification)
  draw()
}

type Drawn = string | { children: Drawn[] | null }

const read = (drawn: Drawn | null): string =>
  typeof drawn === 'string' ? drawn : (drawn?.children ?? []).map(read).join('')

/** All that the card says, without its icons and the marks that part texts of different directions. */
const getText = () =>
  [screen.toJSON() as Drawn | null]
    .map(read)
    .join()
    .replace(/[\u2068\u2069\ue800-\uf8ff]/g, '')

const has = (name: string) => screen.queryByRole('button', { name }) !== null
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
const turns = () => act(() => new Promise<void>((done) => setTimeout(done, 50)))

const task = { projectId: 'board', name: 'Turn the legs' }
const taskEntityXml = entityXml({ text: 'Turn the legs', type: 'TASK', id: 'task' })

const entry = (text: string, taskId = 'task') => ({ type: 'X', taskId, text })
const entries = (...ids: string[]) => ids.map((taskFeedItemId) => ({ taskFeedItemId }))

const named = (_id: string) => ({ _id, name: `Task ${_id}` })

const refuse = (id: string, code?: string) =>
  client.answers.set(id, { status: code ? 404 : 500, body: code ? { error: { code } } : null })

beforeEach(() => {
  jest.clearAllMocks()
  openedUrls.length = 0
})

test('the newest two updates of a task show, the others after a press', async () => {
  const items = Object.fromEntries([1, 2, 3, 4, 5].map((id) => [id, entry(`Did ${id}.`)]))
  const data = { taskId: 'task', taskEntityXml, taskFeedItems: entries(...Object.keys(items)) }
  show('TASK', { i18nCompatible: true, ...data }, { TASK: { task }, TASK_FEED_ITEM: items })
  await turns()
  expect(getText()).toMatch(/^Turn the legs.*Did 5\..*Did 4\..*\+3 more/)
  expect(getText()).not.toMatch(/Did 3/)
  press('+3 more')
  expect(getText()).toMatch(/Did 5.*Did 4.*Did 3.*Did 2.*Did 1/)
  expect(has('+3 more')).toBe(false)
})

test('tasks that moved along with another one are fetched, and then shown', async () => {
  const asked: unknown[] = []
  const answer = (body: object) => (ids: string[], done: (answer: object) => void) => {
    asked.push(ids)
    setImmediate(() => done({ status: 200, body }))
    return { abort: jest.fn() }
  }
  const held = { TASK_FEED_ITEM: { a: entry('Moved A.', 'one') } }
  start('DEPENDANT_TASKS', { projectId: 'other', taskFeedItems: entries('a', 'b') }, held)
  client.answers.set('other', { status: 200, body: { project: { _id: 'other' } } })
  Object.assign(client.entityManager.getAPI(), {
    getTaskFeedItemsByIds: answer({ taskFeedItems: [{ _id: 'b', ...entry('Moved B.', 'two') }] }),
    getTasksByIds: answer({ tasks: [named('one'), named('two')] }),
  })
  draw()
  await waitFor(() => expect(getText()).toMatch(/Task one.*Moved A\..*Task two.*Moved B\./))
  expect(asked).toEqual([['b'], ['one', 'two']])
})

test.each([
  ['TASK', 'NOT_FOUND', 'You no longer have access to this task'],
  ['INBOX_TASK', 'PERMISSION_DENIED', 'You no longer have access to this task'],
  ['INBOX_TASK', undefined, 'The task could not be loaded'],
  ['PROJECT', 'NOT_FOUND', 'You no longer have access to this Task Board'],
  ['PROJECT', undefined, 'The Task Board could not be loaded'],
  ['PROJECT_BOARD', 'NOT_FOUND', 'You no longer have access to this Whiteboard'],
])('%s refused with %s: "%s"', async (type, code, problem) => {
  const id = `${type} ${code}`
  const names: Record<string, string> = { PROJECT: 'projectId', PROJECT_BOARD: 'projectBoardId' }
  start(type, { [names[type] ?? 'taskId']: id })
  refuse(id, code)
  draw()
  expect(getText()).toMatch(/^News/)
  await turns()
  expect(getText()).toBe(`News${problem}`)
  expect(has('Move Task')).toBe(false)
  expect(has('Dismiss')).toBe(true)
})

test('a notification is dismissed by its cross, once however often it is pressed', async () => {
  show('MESSAGE', {})
  showNews.mockReturnValueOnce(true)
  press('Dismiss')
  await turns()
  expect(client.takeSent()).toEqual([])
  press('Dismiss')
  press('Dismiss')
  await turns()
  expect(client.takeSent()).toEqual([['news', ['/dismissed', true]]])
})

test('a task that is deleted while it is shown is gone, one that is fetched anew isn’t', async () => {
  const data = { taskId: 'task', taskFeedItems: entries('a') }
  show('TASK', data, { TASK: { task }, TASK_FEED_ITEM: { a: entry('Did it.') } })
  act(() => {
    client.entityManager.getCollection('TASK').remove('task')
    client.hold({ TASK: { task } })
  })
  await turns()
  expect(getText()).toMatch(/Did it/)
  act(() => void client.task.set('deleted', true))
  await turns()
  expect(getText()).toBe('NewsYou no longer have access to this task')
})

describe('a mention', () => {
  const branch = (...comments: object[]) => ({
    PAPER: { map: {} },
    PAPER_ITEM: { branch: { paperId: 'map', type: 'node', comments } },
    USER: { me: {}, ann: { fullname: 'Ann Lee' } },
  })
  const comment = { _id: 'c', addedBy: 'ann', addedAt: '2026-05-01T10:00Z', text: 'See :tada:' }

  test('shows what was written, also once it has been dismissed', () => {
    const data = { paperItemId: 'branch', commentId: 'c' }
    show('PAPER_ITEM_MENTION', data, branch(comment), { dismissed: true })
    expect(getText()).toMatch(/^News.*See 🎉.*Ann Lee - /s)
    press('View comments')
    const params = { paperItemId: 'branch', showComments: true }
    expect(navigate).toHaveBeenCalledWith({ routeName: 'PaperItem', params })
    act(() => void client.get('PAPER_ITEM', 'branch').set('comments', []))
    expect(getText()).toMatch(/This message has been deleted.*Unknown/)
  })

  test.each([
    ['NOT_FOUND', true],
    [undefined, false],
  ])('of a message refused with %s: deleted %s', async (code, isDeleted) => {
    start('DISCUSSION_MENTION', { discussionMessageId: `message ${code}` })
    refuse(`message ${code}`, code)
    draw()
    await turns()
    expect(getText().includes('This message has been deleted')).toBe(isDeleted)
    expect(getText()).toMatch(/Unknown/)
  })

  test.each([
    ['me', true],
    ['ann', false],
  ])(
    'of a message that is deleted in a chat of %s leads to the chat: %s',
    async (userId, isOpen) => {
      show(
        'DISCUSSION_MENTION',
        { discussionId: 'chat', discussionMessageId: 'message' },
        {
          DISCUSSION: { chat: { members: [{ userId }] } },
          DISCUSSION_MESSAGE: { message: { discussionId: 'chat', text: 'See the oak' } },
        },
      )
      act(() => void client.get('DISCUSSION_MESSAGE', 'message').set('deleted', true))
      await turns()
      expect(getText()).toMatch(/This message has been deleted/)
      expect(getText().includes('You no longer have access to this chat')).toBe(!isOpen)
      expect(has('Go to chat')).toBe(isOpen)
    },
  )

  test('of an old message brings it, where the chat comes without it', async () => {
    const chat = { _id: 'chat', members: [{ userId: 'me' }] }
    const message = { _id: 'old', discussionId: 'chat', createdBy: 'ann', text: 'See the oak' }
    start('DISCUSSION_MENTION', { discussionId: 'chat', discussionMessageId: 'old' })
    client.answers.set('chat', { status: 200, body: { discussion: chat } })
    client.answers.set('old', { status: 200, body: { discussionMessage: message } })
    draw()
    await waitFor(() => expect(getText()).toMatch(/See the oak/))
  })
})

test.each([
  ['/transfers?id=1', '/transfers?id=1'],
  ['//elsewhere.test', ''],
  ['.elsewhere.test/x', ''],
  ['@elsewhere.test', ''],
  [undefined, ''],
])('of the address %s, the account site opens "%s"', async (url, path) => {
  show('DOCUMENT_TRANSFER_CREATED', { url })
  press('View Transfer')
  press('View Transfer')
  await turns()
  expect(openedUrls).toEqual([AppConfig.services.account.url + path])
  // The same page again would pass for a double press.
  await act(() => new Promise<void>((done) => setTimeout(done, SHORTLY)))
})

test('a task leaves the inbox for a board, once there is one', async () => {
  const alert = jest.spyOn(alerts, 'showAlert').mockReturnValue()
  show('INBOX_TASK', { taskId: 'task', origin: 'EMAIL' }, { TASK: { task }, PROJECT: {} })
  press('Move Task')
  expect(alert.mock.calls[0]?.[0]).toMatchObject({ title: 'No Active Task Boards' })
  await act(() => new Promise<void>((done) => setTimeout(done, 510)))
  client.hold({ PROJECT: { own: { type: 'NORMAL', members: [{ userId: 'me' }] } } })
  press('Move Task')
  const [notification, dismiss] = moveTask.mock.calls[0]
  expect(notification.id).toBe('news')
  dismiss()
  await turns()
  expect(has('Move Task')).toBe(false)
})

test.each([
  [1, 3, 'They have sent you a message and 3 tasks'],
  [0, 2, 'They have sent you 2 tasks'],
  [0, 0, null],
])('somebody who invites has sent %i messages and %i tasks', async (messages, tasks, text) => {
  show('CONTACT_INVITE', {
    inviterUserId: 'bob',
    numberMessagesReceived: messages,
    numberTasksReceived: tasks,
  })
  if (text) expect(getText()).toMatch(`News${text}View invite`)
  else expect(getText()).toMatch(/^NewsView invite/)
  press('View invite')
  expect(navigate).toHaveBeenCalledWith(expect.objectContaining({ routeName: 'People' }))
  await turns()
  expect(client.takeSent()).toEqual([['news', ['/dismissed', true]]])
})
