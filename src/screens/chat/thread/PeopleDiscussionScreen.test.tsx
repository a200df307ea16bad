import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { FlatList, Text } from 'react-native'
import type { Api } from '../../../api/Api'
import type { Done } from '../../../api/types'
import { appInstance } from '../../../app/appInstance'
import { EventBus } from '../../../basics/eventBus'
import type { DiscussionMessageModel } from '../../../models/chats/DiscussionMessageModel'
import { noteLateMessage } from '../../../models/chats/lateMessages'
import { TaskClient } from '../../../models/testing/TaskClient'
import { KitProvider } from '../../../ui/kit/KitProvider'
import type { DiscussionInputProps } from '../composer/DiscussionInput'
import type { DiscussionMessageProps } from '../messages/DiscussionMessage'
import { PeopleDiscussionScreen } from './PeopleDiscussionScreen'

const mockDrawn: string[] = []
let mockInput = {} as DiscussionInputProps

function mockRow({ discussionMessage, showUnreadLabel, onLongPress }: DiscussionMessageProps) {
  mockDrawn.push(discussionMessage.id)
  const label = `${discussionMessage.id}${showUnreadLabel ? ' new' : ''}`
  return <Text onLongPress={() => onLongPress(discussionMessage)}>{label}</Text>
}

interface SheetProps {
  message: DiscussionMessageModel
  onPressEditMessage: (message: DiscussionMessageModel) => void
}

const mockSheet = ({ message, onPressEditMessage }: SheetProps) => (
  <Text onPress={() => onPressEditMessage(message)}>edit</Text>
)

function mockComposer(props: DiscussionInputProps) {
  mockInput = props
  return null
}

jest.mock('../messages/DiscussionMessage', () => ({
  DiscussionMessage: jest.requireActual('react').memo(mockRow),
}))
jest.mock('../messages/DiscussionMessagesSheet', () => ({
  DiscussionMessagesSheet: (props: SheetProps) => mockSheet(props),
}))
jest.mock('../composer/DiscussionInput', () => ({ DiscussionInput: mockComposer }))

const at = (minute: number) => new Date(Date.UTC(2024, 4, 15, 12, minute)).toISOString()

/** Messages of Ann, one a minute, as the service sends them. */
const write = (from: number, to: number, createdBy = 'ann') =>
  Array.from({ length: to - from }, (_, index) => ({
    _id: `m${from + index}`,
    discussionId: 'chat',
    createdAt: at(from + index),
    createdBy,
    type: 'USER',
    version: 1,
  }))

/** Lists draw their rows in steps. */
const settle = (run: () => void = () => {}) =>
  act(async () => {
    run()
    await new Promise<void>((done) => setTimeout(done, 120))
  })

async function open({ held = 0, seen = 0, isPersisted = true, isCurrent = true }) {
  const seenAt = { lastSeenDiscussionMessageCreatedAt: at(seen) }
  const members = ['me', 'ann'].map((userId) => ({ userId, addedBy: 'me', addedAt: at(0) }))
  const client = new TaskClient({
    USER: { me: { discussions: { chat: seenAt } }, ann: {} },
    DISCUSSION: { chat: { type: 'ONE_TO_ONE', members, lastDiscussionMessageCreatedAt: at(0) } },
  })
  client.entityManager.loadEntities({ data: { discussionMessages: write(0, held) } })
  appInstance.controller = { entityManager: client.entityManager } as never
  const requests: { lt?: string; done: Done }[] = []
  const getDiscussionMessages = ({ lt }: { lt?: string }, done: Done) => {
    requests.push({ lt, done })
    return { abort() {} }
  }
  client.entityManager.getAPI = () => ({ getDiscussionMessages }) as unknown as Api
  const chat = client.get('DISCUSSION', 'chat')
  chat.setPersisted(isPersisted)
  const onChangeUnreadMessageCount = jest.fn()
  const draw = (isShown: boolean) => (
    <KitProvider>
      <PeopleDiscussionScreen
        discussion={chat}
        isCurrent={isShown}
        navigation={{} as never}
        onAddReactionPress={jest.fn()}
        onPressSendTask={jest.fn()}
        {...{ onChangeUnreadMessageCount }}
      />
    </KitProvider>
  )
  const { rerender } = render(draw(isCurrent))
  await settle()
  return {
    client,
    chat,
    /** The times that the pages asked for begin before. */
    asked: () => requests.map(({ lt }) => lt),
    answer: (discussionMessages: object[], more = false, status = 200) =>
      settle(() => requests.at(-1)?.done({ status, body: { discussionMessages, more } })),
    add: (...messages: { _id: string }[]) =>
      settle(() =>
        client.hold({ DISCUSSION_MESSAGE: Object.fromEntries(messages.map((m) => [m._id, m])) }),
      ),
    uncover: () => settle(() => rerender(draw(true))),
    unread: () => onChangeUnreadMessageCount.mock.lastCall?.[0],
    rows: () =>
      (screen.UNSAFE_getByType(FlatList).props.data as { key: string }[]).map(({ key }) => key),
    showOlder: () => settle(() => screen.UNSAFE_getByType(FlatList).props.onEndReached()),
  }
}

beforeEach(() => {
  mockDrawn.length = 0
})
afterEach(() => jest.useRealTimers())

test('a new chat shows what is written in it, and asks for more once the service knows it', async () => {
  const { chat, add, rows, asked, answer } = await open({ isPersisted: false })
  expect(screen.getByText(/Say hello!/)).toBeTruthy()
  await add(...write(5, 7, 'me'))
  expect(rows()).toEqual(['m6', 'm5'])
  expect(asked()).toEqual([])
  await settle(() => chat.setPersisted(true))
  expect(asked()).toEqual([undefined])
  await answer([], false, 500)
  await settle(() => EventBus.trigger('app:online'))
  // On some networks a call never gets an answer.
  await answer([], false, 0)
  await settle(() => fireEvent.press(screen.getByText('Try again')))
  // Until it has come, the button keeps the keyboard's focus.
  expect(screen.getByRole('button', { name: 'Try again', busy: true })).toBeTruthy()
  await answer(write(3, 7))
  expect(rows()).toEqual(['m6', 'm5', 'm4', 'm3'])
})

test('what the user had seen decides what is new, however the messages come', async () => {
  const { client, add, answer, unread } = await open({ seen: 2 })
  await add(...write(9, 10))
  client.takeSent()
  await answer(write(0, 12))
  expect(unread()).toBe(9)
  expect(screen.getByText('m3 new')).toBeTruthy()
  const field = '/discussions/_p0/lastSeenDiscussionMessageCreatedAt'
  expect(client.takeSent()).toEqual([['me', [field, at(11)]]])
  await settle(() => client.get('DISCUSSION_MESSAGE', 'm11').set('deleted', true))
  expect(client.takeSent()).toEqual([])
  await add(...write(12, 13, 'me'))
  expect(unread()).toBe(0)
})

test('what comes while something covers the chat is read only once the user is back', async () => {
  const { client, add, unread, uncover } = await open({ held: 3, seen: 2, isCurrent: false })
  await add(...write(3, 5))
  expect([unread(), client.takeSent()]).toEqual([2, []])
  await uncover()
  expect(client.takeSent()).toHaveLength(1)
  expect(screen.getByText('m3 new')).toBeTruthy()
})

test('an event draws only the rows concerned, and the thread stays as long as it was', async () => {
  const { client, rows, showOlder, asked, add } = await open({ held: 50, seen: 60 })
  const shown = rows()
  expect(shown).toHaveLength(21)
  mockDrawn.length = 0
  await settle(() => client.get('DISCUSSION_MESSAGE', 'm45').set('text', 'other'))
  await add(...write(50, 51))
  // The last of a group has changed too.
  expect(mockDrawn.toSorted()).toEqual(['m49', 'm50'])
  expect(rows()).toEqual(['m50', ...shown])
  await showOlder()
  await showOlder()
  expect([rows().length, asked()]).toEqual([51, []])
  await showOlder()
  expect(asked()).toEqual([at(0)])
})

test('what is shown when all data are loaded anew stays until it has come again', async () => {
  const { client, chat, rows, showOlder, asked, answer } = await open({ held: 50, seen: 60 })
  await showOlder()
  const shown = rows()
  expect(shown).toHaveLength(41)
  await settle(() => {
    client.entityManager.getCollection('DISCUSSION_MESSAGE').set([])
    chat.trigger('event:reInit')
  })
  expect(rows()).toEqual(shown)
  await answer(write(30, 51), true)
  expect(rows()).toEqual(['m50', ...shown])
  // A page that brings nothing would be asked for without end.
  await answer([], true)
  expect(asked()).toEqual([undefined, at(30)])
  await showOlder()
  // Somebody has deleted the oldest ones meanwhile.
  await answer(write(12, 30))
  expect(rows()).toEqual(['m50', ...shown.slice(0, -3)])
  expect(asked()).toEqual([undefined, at(30), at(30)])
})

test('what is new stays marked until the user has come to it and to the end', async () => {
  const { client, unread } = await open({ held: 20, seen: 2 })
  jest.useFakeTimers()
  const wait = () => act(() => jest.advanceTimersByTime(2000))
  const look = (y: number, ...keys: string[]) =>
    act(() => {
      const { props } = screen.UNSAFE_getByType(FlatList)
      props.onScroll({ nativeEvent: { contentOffset: { y } } })
      props.onViewableItemsChanged({ viewableItems: keys.map((key) => ({ item: { key } })) })
    })
  const isOffered = () => screen.queryByText('View unread messages') !== null
  look(0, 'm18', 'm19')
  wait()
  expect([unread(), isOffered()]).toEqual([17, true])
  look(500, 'm3', 'm4')
  wait()
  expect([unread(), isOffered()]).toEqual([17, false])
  look(20, 'm18', 'm19')
  wait()
  expect([unread(), screen.queryByText('m3 new')]).toEqual([0, null])

  const receive = (id: number) =>
    act(() => {
      client.hold({ DISCUSSION_MESSAGE: { [`m${id}`]: write(id, id + 1)[0] ?? {} } })
      jest.advanceTimersByTime(1)
    })
  receive(20)
  expect([unread(), isOffered(), screen.queryByText('m20 new')]).toEqual([1, false, null])
  look(500, 'm3', 'm4')
  receive(21)
  wait()
  expect([unread(), isOffered()]).toEqual([1, true])
  look(0, 'm20', 'm21')
  wait()
  expect([unread(), isOffered()]).toEqual([0, false])
})

test('older pages go on from the last one, also where the device holds still older messages', async () => {
  const { add, rows, showOlder, asked, answer } = await open({ seen: 90 })
  await answer(write(20, 30), true)
  await add(...write(5, 6, 'me'))
  await showOlder()
  await answer(write(15, 20), true)
  await showOlder()
  await answer(write(0, 15))
  expect(asked()).toEqual([undefined, at(20), at(15)])
  expect(rows()).toHaveLength(30)
})

test('what comes in late is offered until the user has come to it, and then no more', async () => {
  const { client, chat, unread, rows } = await open({ held: 50, seen: 60 })
  client.takeSent()
  jest.useFakeTimers()
  const look = (y: number, ...keys: string[]) =>
    act(() => {
      const { props } = screen.UNSAFE_getByType(FlatList)
      props.onScroll({ nativeEvent: { contentOffset: { y } } })
      props.onViewableItemsChanged({ viewableItems: keys.map((key) => ({ item: { key } })) })
      jest.advanceTimersByTime(1)
    })
  const receive = (_id: string, minute: number) =>
    act(() => {
      const message = { ...write(minute, minute + 1)[0], _id }
      client.hold({ DISCUSSION_MESSAGE: { [_id]: message } })
      noteLateMessage(client.get('DISCUSSION_MESSAGE', _id), client.entityManager)
      jest.advanceTimersByTime(1)
    })
  const getState = () => [
    unread(),
    screen.queryByText('View unread messages') !== null,
    chat.hasUnreadMessages(client.entityManager),
  ]
  look(0, 'm48', 'm49')
  expect(getState()).toEqual([0, false, false])
  receive('late', 42)
  act(() => jest.advanceTimersByTime(300))
  expect(getState()).toEqual([1, true, true])
  // Back at the end, one hasn't passed it.
  look(300, 'm40')
  look(0, 'm48', 'm49')
  expect(getState()).toEqual([1, true, true])
  look(900, 'late')
  expect(getState()).toEqual([1, false, true])
  expect(screen.getByText('late new')).toBeTruthy()
  act(() => jest.advanceTimersByTime(2000))
  expect(getState()).toEqual([0, false, false])
  // The service hears that the user has been there.
  expect(client.takeSent()).toHaveLength(1)

  look(0, 'm48', 'm49')
  receive('crossing', 48)
  look(0, 'm48', 'crossing', 'm49')
  act(() => jest.advanceTimersByTime(1))
  expect(getState()).toEqual([0, false, false])
  receive('old', 10)
  expect(rows()).toContain('old')
})

test('an edit ends when its message goes, but not when all data are loaded anew', async () => {
  const { client, add } = await open({ held: 3, seen: 3 })
  const reload = () => {
    client.entityManager.getCollection('DISCUSSION_MESSAGE').set([])
    return add(...write(0, 3))
  }
  fireEvent(screen.getByText('m1'), 'longPress')
  await reload()
  fireEvent.press(screen.getByText('edit'))
  await reload()
  expect(mockInput.editingMessage?.id).toBe('m1')
  await settle(() => client.get('DISCUSSION_MESSAGE', 'm1').set('deleted', true))
  expect(mockInput.editingMessage).toBeNull()
})
