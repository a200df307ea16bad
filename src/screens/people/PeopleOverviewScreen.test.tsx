import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { appInstance } from '../../app/appInstance'
import { generateDiscussionUuid } from '../../models/chats/DiscussionUuid'
import { TaskClient } from '../../models/testing/TaskClient'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useEntityValue } from '../../ui/base/useEntityValue'
import { KitProvider } from '../../ui/kit/KitProvider'
import { OnboardingContext } from '../../ui/onboarding/OnboardingContext'
import { Toast } from '../../ui/widgets/Toast'
import { PeopleOverviewScreen } from './PeopleOverviewScreen'

jest.mock('../../ui/animation/VectorAnimation', () => ({ VectorAnimation: () => null }))

const mockDrawn: string[] = []
jest.mock('./rows/RowLines', () => {
  const actual = jest.requireActual('./rows/RowLines')
  const Counted = (props: { name: string }) => {
    mockDrawn.push(props.name)
    return <actual.RowLines {...props} />
  }
  return { ...actual, RowLines: Counted }
})

const KEY = 'ANDROID_ONBOARDING_PEOPLE'
const at = (minute: number) => `2024-05-01T12:0${minute}:00.000Z`
const withAnn = generateDiscussionUuid(['me', 'ann'])
const withBo = generateDiscussionUuid(['me', 'bo'])
const members = (...ids: string[]) =>
  ids.map((userId) => ({ userId, addedBy: 'me', addedAt: at(0) }))

let client: TaskClient

beforeEach(async () => {
  client = new TaskClient({
    USER: {
      me: { fullname: 'Mia', email: 'me@x.io', seenInfoMessages: [KEY] },
      ann: { fullname: 'Ann', email: 'ann@x.io' },
    },
    DISCUSSION: {
      [withAnn]: { type: 'ONE_TO_ONE', members: members('me', 'ann') },
      [withBo]: { type: 'ONE_TO_ONE', members: members('me', 'bo') },
      group: { type: 'MULTI_USER', name: 'Zebras', members: members('me', 'ann') },
    },
  })
  await client.start()
  client.entityManager.user?.set({
    contacts: [{ userId: 'ann', status: 'CURRENT' }],
    discussions: { [withAnn]: {}, [withBo]: {}, group: { lastInteractedAt: at(1) } },
  })
  jest.spyOn(client.entityManager.getAPI(), 'getPeopleTasks').mockReturnValue({ abort() {} })
  appInstance.controller = { entityManager: client.entityManager } as never
})

afterEach(async () => {
  cleanup()
  await client.written()
})

function Guided({ children }: { children: ReactNode }) {
  const { user } = useEntityManager()
  const seenInfoMessages = useEntityValue(user, 'change:seenInfoMessages', () =>
    user?.get('seenInfoMessages'),
  )
  const onboarding = {
    seenInfoMessages: seenInfoMessages ?? [],
    addShowOnboardingOverride() {},
    removeShowOnboardingOverride() {},
  }
  return <OnboardingContext value={onboarding}>{children}</OnboardingContext>
}

const turn = () => act(() => new Promise<void>((resolve) => setImmediate(resolve)))

async function open() {
  render(
    <KitProvider>
      <Guided>
        <PeopleOverviewScreen navigation={{ onFocus: () => () => {} } as never} />
      </Guided>
    </KitProvider>,
  )
  await turn()
  mockDrawn.length = 0
}

const listed = () =>
  screen.queryAllByText(/^(Ann|Bo|Zebras)$/).map(({ props }) => props.children as string)

test('chats come as soon as they can be named, in the order of all devices', async () => {
  await open()
  expect(listed()).toEqual(['Zebras', 'Ann'])
  client.takeSent()
  act(() => client.hold({ USER: { bo: { fullname: 'Bo' } } }))
  act(() => void client.entityManager.user?.set('settings', { peopleSortBy: 'alphabetical' }))
  await turn()
  expect(listed()).toEqual(['Ann', 'Bo', 'Zebras'])
  act(() => void client.entityManager.user?.set('settings', { peopleSortBy: 1 }))
  await turn()
  expect(listed()).toEqual(['Ann', 'Bo', 'Zebras'])
  expect(client.takeSent()).toEqual([])
  fireEvent.press(screen.getByLabelText(/^Sort by/))
  await turn()
  fireEvent.press(screen.getByText('recent'))
  await turn()
  expect(listed()).toEqual(['Zebras', 'Ann', 'Bo'])
  expect(client.takeSent()).toEqual([['me', ['/settings/peopleSortBy', 'recent']]])
})

test('a message or a task draws only the rows that it concerns', async () => {
  await open()
  const text = {
    discussionId: 'group',
    type: 'USER',
    createdBy: 'ann',
    createdAt: at(2),
    text: 'Hi',
  }
  act(() => client.hold({ DISCUSSION_MESSAGE: { a: text } }))
  await turn()
  expect(new Set(mockDrawn)).toEqual(new Set(['Zebras']))
  mockDrawn.length = 0
  const assigned = [{ userId: 'ann', byUserId: 'me', addedAt: at(2) }]
  act(() => client.hold({ TASK: { task: { assigned } } }))
  await turn()
  expect(new Set(mockDrawn)).toEqual(new Set(['Ann', 'Mia (Me)']))
})

test('chats keep their places under a finger, and while the user reads further down', async () => {
  await open()
  const speak = async (minute: number) => {
    act(() => {
      client.entityManager.user?.set('contacts', [
        { userId: 'ann', status: 'CURRENT', lastInteractedAt: at(minute) },
      ])
    })
    await turn()
  }
  const size = { width: 300, height: 300 }
  const scrollTo = (y: number) =>
    fireEvent.scroll(screen.getByText('Zebras'), {
      nativeEvent: { contentOffset: { x: 0, y }, contentSize: size, layoutMeasurement: size },
    })
  fireEvent(screen.getByText('Ann'), 'startShouldSetResponderCapture')
  await speak(5)
  expect(listed()).toEqual(['Zebras', 'Ann'])
  await waitFor(() => expect(listed()).toEqual(['Ann', 'Zebras']), { timeout: 3000 })
  scrollTo(40)
  await speak(0)
  expect(listed()).toEqual(['Ann', 'Zebras'])
  scrollTo(0)
  expect(listed()).toEqual(['Zebras', 'Ann'])
})

test('an address that finds nobody can be invited, but no contact', async () => {
  await open()
  const invite = async (address: string) => {
    fireEvent.changeText(screen.getByLabelText('Search'), address)
    await turn()
    fireEvent.press(screen.getByText(`Invite ${address.toLowerCase()}`))
    await turn()
  }
  await invite('New@x.io')
  expect(client.messages).toEqual([{ type: 'ADD_CONTACTS', data: { emails: ['new@x.io'] } }])
  fireEvent.press(screen.getByText('Contact invite sent'))
  await turn()
  expect(listed()).toEqual(['Zebras', 'Ann'])
  const show = jest.spyOn(Toast, 'show').mockReturnValue()
  await invite('Me@x.io')
  expect(show).toHaveBeenCalledWith('me@x.io is already a contact')
  expect(client.messages).toHaveLength(1)
  await invite('eve@x.io')
  expect(screen.getByText('Contact invite sent')).toBeTruthy()
  // There were too many.
  for (const answer of client.outbound.messageProcessedCallbacks.values()) answer?.(429)
  await turn()
  expect(screen.queryByText('Contact invite sent')).toBeNull()
})

test('the guides come one after the other, until the second was read', async () => {
  client.entityManager.user?.set('seenInfoMessages', [])
  await open()
  fireEvent.press(screen.getByText('Get started'))
  expect(client.entityManager.user?.get('seenInfoMessages')).toEqual([])
  expect(screen.queryByLabelText('Search')).toBeNull()
  fireEvent.press(screen.getByText('Got it'))
  expect(client.entityManager.user?.get('seenInfoMessages')).toEqual([KEY])
  expect(screen.getByLabelText('Search')).toBeTruthy()
  expect(screen.queryByText('Got it')).toBeNull()
})
