import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { appInstance } from '../../app/appInstance'
import { EventBus } from '../../basics/eventBus'
import { EntityManager } from '../../entities/EntityManager'
import type { EntityType } from '../../entities/EntityTypes'
import { addCollections } from '../../models/collections'
import { KitProvider } from '../kit/KitProvider'
import { setNavigation } from '../kit/screen/navigation'
import { BKTopBar } from './BKTopBar'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const WRITTEN = '2030-01-01T10:00:00.000Z'

function signIn(): EntityManager {
  const store = new EntityManager({
    service: null as never,
    outboundMessageManager: null as never,
  })
  addCollections(store)
  const hold = (type: EntityType, attributes: object) => {
    const collection = store.getCollection(type)
    collection.add(collection.build(attributes))
  }
  hold('USER', { _id: 'me', discussions: { chat: {} } })
  hold('DISCUSSION', { _id: 'chat', type: 'MULTI_USER' })
  hold('DISCUSSION_MESSAGE', {
    _id: 'hello',
    discussionId: 'chat',
    type: 'USER',
    createdBy: 'ann',
    createdAt: WRITTEN,
  })
  store.user = store.getCollection('USER').get('me') ?? null
  appInstance.controller = { entityManager: store } as never
  return store
}

const hasMark = () =>
  screen
    .UNSAFE_getAllByType('View' as never)
    .some(({ props }) => StyleSheet.flatten(props.style)?.backgroundColor === '#ff0000')

test('the marks on the bar follow chats and notifications', () => {
  const store = signIn()
  render(
    <KitProvider>
      <BKTopBar rightActions={['CHAT', 'NOTIFICATIONS']} />
    </KitProvider>,
  )
  expect(hasMark()).toBe(false)
  const chat = store.getCollection('DISCUSSION').get('chat')
  act(() => void chat?.set('lastDiscussionMessageCreatedAt', WRITTEN))
  expect(hasMark()).toBe(true)
  const seen = { chat: { lastSeenDiscussionMessageCreatedAt: WRITTEN } }
  act(() => void store.user?.set('discussions', seen))
  expect(hasMark()).toBe(false)
  act(() => store.getCollection('NOTIFICATION').setUndismissedCount(250))
  expect(screen.getByText('250')).toBeTruthy()
  act(() => store.getCollection('NOTIFICATION').setUndismissedCount(0))
  expect(screen.queryByText('0')).toBeNull()
})

test('a load of all data marks the chats that it brings news of, until they go', () => {
  const store = signIn()
  render(
    <KitProvider>
      <BKTopBar rightActions={['CHAT']} />
    </KitProvider>,
  )
  const chat = store.getCollection('DISCUSSION').get('chat')
  const messages = store.getCollection('DISCUSSION_MESSAGE')
  const news = [...messages.models]
  messages.remove(news)
  act(() => void chat?.set('lastDiscussionMessageCreatedAt', WRITTEN))
  messages.add(news)
  expect(hasMark()).toBe(false)
  act(() => EventBus.trigger('em:user:set'))
  expect(hasMark()).toBe(true)
  // Somebody takes the user out of the group.
  act(() => void (chat && store.getCollection('DISCUSSION').remove(chat)))
  expect(hasMark()).toBe(false)
})

test('a dialog closes before the bar in it opens another screen', () => {
  signIn()
  const steps: string[] = []
  const navigate = ({ key }: { key?: string }) => steps.push(`open ${key}`)
  setNavigation({ navigate, goBack: () => {}, reset: () => {} })
  render(
    <KitProvider>
      <BKTopBar rightActions={['NOTIFICATIONS']} onNavigateInternal={() => steps.push('close')} />
    </KitProvider>,
  )
  fireEvent.press(screen.getByRole('button', { name: 'Notifications' }))
  expect(steps).toEqual([])
  jest.advanceTimersByTime(20)
  expect(steps).toEqual(['close', 'open Notifications'])
  setNavigation(null)
})
