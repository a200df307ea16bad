import type { ApiResponse, Done } from '../../../api/types'
import { EventBus } from '../../../basics/eventBus'
import { i18n } from '../../../i18n/i18n'
import { noteLateMessage } from '../../../models/chats/lateMessages'
import { TaskClient } from '../../../models/testing/TaskClient'
import { createLivePreview } from './messagePreview'

const { t } = i18n

const at = (minute: number) => `2024-05-01T12:${String(minute).padStart(2, '0')}:00.000Z`

const message = (minute: number, attributes: object = {}) => ({
  discussionId: 'chat',
  type: 'USER',
  createdBy: 'ann',
  createdAt: at(minute),
  text: `Nr ${minute}`,
  ...attributes,
})

const notice = {
  type: 'NOTICE',
  text: 'Stored',
  data: { i18nCompatible: true, type: 'CREATED', sourceUserEntityXml: 'Ann' },
}

let client: TaskClient

type Messages = Record<string, ReturnType<typeof message>>

/** The user has seen the chat up to minute 1. */
function hold(messages: Messages, lastAt?: string | null) {
  const newest = Object.values(messages).map(({ createdAt }) => createdAt)
  const lastDiscussionMessageCreatedAt = lastAt ?? newest.sort().at(-1) ?? null
  client = new TaskClient({
    DISCUSSION: {
      chat: { type: 'MULTI_USER', lastDiscussionMessageCreatedAt },
      other: { type: 'MULTI_USER' },
    },
    DISCUSSION_MESSAGE: messages,
  })
  client.entityManager.user?.set('discussions', {
    chat: { lastSeenDiscussionMessageCreatedAt: at(1) },
  })
  return createLivePreview(client.get('DISCUSSION', 'chat'), t, client.entityManager)
}

const turn = () => new Promise((resolve) => setImmediate(resolve))

test.each<[string, Messages, string, boolean, number]>([
  ['no message', {}, '', false, 0],
  ['what was seen', { a: message(1) }, 'Nr 1', false, 0],
  ['one unread message', { a: message(1), b: message(2) }, 'Nr 2', true, 0],
  ['three', { c: message(4), a: message(2), b: message(3) }, 'Nr 4', true, 2],
  ['an own answer', { a: message(2), b: message(3, { createdBy: 'me' }) }, 'Nr 3', false, 0],
  ['a notice', { a: message(1), b: message(2, notice) }, 'Ann created chat', true, 0],
  ['a notice without any text', { a: message(2, { type: 'NOTICE', text: null }) }, '', false, 0],
])('%s', (_, messages, markup, isUnread, moreUnread) => {
  expect(hold(messages).getShown()).toEqual({ markup, isUnread, moreUnread })
})

test('it hears of its own chat, once for all that comes together', async () => {
  const preview = hold({ a: message(1) })
  const redraw = jest.fn()
  const stop = preview.subscribe(redraw)
  client.hold({ DISCUSSION_MESSAGE: { x: message(5, { discussionId: 'other' }) } })
  await turn()
  expect(redraw).not.toHaveBeenCalled()
  client.hold({ DISCUSSION_MESSAGE: { b: message(2), c: message(3) } })
  client.get('DISCUSSION', 'chat').set('lastDiscussionMessageCreatedAt', at(3))
  await turn()
  expect(redraw).toHaveBeenCalledTimes(1)
  expect(preview.getShown()).toEqual({ markup: 'Nr 3', isUnread: true, moreUnread: 1 })
  client.entityManager.user?.set('discussions', {
    chat: { lastSeenDiscussionMessageCreatedAt: at(3) },
  })
  await turn()
  expect(preview.getShown()).toEqual({ markup: 'Nr 3', isUnread: false, moreUnread: 0 })
  client.hold({ DISCUSSION_MESSAGE: { late: message(1) } })
  noteLateMessage(client.get('DISCUSSION_MESSAGE', 'late'), client.entityManager)
  await turn()
  expect(preview.getShown()).toEqual({ markup: 'Nr 3', isUnread: true, moreUnread: 1 })
  stop()
  client.get('DISCUSSION_MESSAGE', 'c').set('text', 'Changed')
  await turn()
  expect(redraw).toHaveBeenCalledTimes(3)
})

test('the first messages of a chat that was never read count once', () => {
  hold({ a: message(2), b: message(3) })
  client.entityManager.user?.set('discussions', { chat: {} })
  for (const id of ['a', 'b']) {
    noteLateMessage(client.get('DISCUSSION_MESSAGE', id), client.entityManager)
  }
  const preview = createLivePreview(client.get('DISCUSSION', 'chat'), t, client.entityManager)
  expect(preview.getShown()).toEqual({ markup: 'Nr 3', isUnread: true, moreUnread: 1 })
})

describe('the service', () => {
  const asked: Done[] = []

  const follow = async (messages: Messages, lastAt?: string) => {
    const preview = hold(messages, lastAt)
    await client.start()
    asked.length = 0
    jest
      .spyOn(client.entityManager.getAPI(), 'getDiscussionMessages')
      .mockImplementation((_, done) => {
        asked.push(done)
        return { abort() {} } as never
      })
    preview.subscribe(() => {})
    await turn()
    return preview
  }
  const answer = async (response: ApiResponse) => {
    asked.at(-1)?.(response)
    await turn()
  }
  const change = async () => {
    const chat = client.entityManager.user?.hasDiscussion('chat')
    client.entityManager.user?.set('discussions', {
      chat: { ...chat, favourite: !chat?.favourite },
    })
    await turn()
  }
  afterEach(() => client.written())

  test.each<[string, Messages]>([
    ['with a message on the device', { a: message(2) }],
    ['without any message', {}],
  ])('is not asked for a chat %s', async (_, messages) => {
    await follow(messages)
    expect(asked).toHaveLength(0)
  })

  test('is asked once for what the device lacks', async () => {
    const preview = await follow({}, at(9))
    createLivePreview(client.get('DISCUSSION', 'chat'), t, client.entityManager).subscribe(() => {})
    await change()
    expect(asked).toHaveLength(1)
    const discussionMessages = [{ _id: 'b', version: 1, ...message(9) }]
    await answer({ status: 200, body: { discussionMessages } })
    expect(preview.getShown().markup).toBe('Nr 9')
    // The only one is deleted: others may stand before it.
    client.get('DISCUSSION_MESSAGE', 'b').set('deleted', true)
    await turn()
    expect(asked).toHaveLength(2)
  })

  test('is asked again after a failure, but not for what it lacks itself', async () => {
    await follow({}, at(9))
    await answer({ status: 0, body: null })
    EventBus.trigger('app:network', 'online')
    expect(asked).toHaveLength(2)
    await answer({ status: 0, body: null })
    await change()
    expect(asked).toHaveLength(3)
    await answer({ status: 200, body: { discussionMessages: [] } })
    await change()
    expect(asked).toHaveLength(3)
  })
})
