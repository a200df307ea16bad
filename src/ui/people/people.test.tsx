import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../app/appInstance'
import { forgetDraftsOf, listDrafts } from '../../basics/disk/drafts'
import { EventBus } from '../../basics/eventBus'
import { EntityManager } from '../../entities/EntityManager'
import type { EntityType } from '../../entities/EntityTypes'
import { Tracking } from '../../entities/Tracking'
import { addCollections } from '../../models/collections'
import { UserModel } from '../../models/people/UserModel'
import { alerts } from '../../platform/alerts/index.node'
import * as toasts from '../../platform/toasts'
import { KitProvider } from '../kit/KitProvider'
import { touch } from '../testing/touch'
import type { MemberInvite } from './memberInvites'
import { ProjectMembersModal } from './ProjectMembersModal'
import { UserCard, type UserCardProps } from './UserCard'

const allowed = { project: { value: 'YES' }, paper: { value: 'YES' } }
const members = [
  { _id: '1', userId: 'me', permissionGroup: 'ADMIN' },
  { _id: '2', userId: 'ann', permissionGroup: 'READ_ONLY' },
]

let store: EntityManager

const hold = (type: EntityType, attributes: object) => {
  const collection = store.getCollection(type)
  collection.add(collection.build(attributes))
}

const getUser = (id: string) => store.getCollection('USER').get(id)
const getBoard = () => store.getCollection('PROJECT').get('board')

beforeEach(() => {
  const service = { isAuthenticated: () => true } as never
  store = new EntityManager({ service, outboundMessageManager: null as never })
  addCollections(store)
  const names = { me: 'Mia', ann: 'Ann', zoe: 'Zoe', adam: 'adam' }
  for (const [_id, fullname] of Object.entries(names)) hold('USER', { _id, fullname })
  hold('PROJECT', { _id: 'board', ownerUserId: 'me', members, permissions: allowed })
  hold('PAPER', { _id: 'map', ownerUserId: 'ann', members, permissions: allowed })
  store.user = getUser('me') ?? null
  appInstance.controller = { entityManager: store } as never
  alerts.length = 0
})

const draw = (view: React.ReactElement) => render(<KitProvider>{view}</KitProvider>)

type Documents = Record<'project' | 'paper', () => Partial<UserCardProps>>

const within: Documents = {
  project: () => ({ cardType: 'PROJECT', project: getBoard(), showProjectPermissions: true }),
  paper: () => ({
    cardType: 'PAPER',
    paper: store.getCollection('PAPER').get('map'),
    showPaperPermissions: true,
  }),
}

test.each<[string, UserCardProps, keyof Documents, string, boolean]>([
  ['the owner', { userId: 'me' }, 'project', 'Admin', false],
  ['a member', { userId: 'ann' }, 'project', 'Read Only', true],
  ['nobody of the board yet', { userId: 'zoe' }, 'project', 'Default', true],
  ['the owner of a map', { userId: 'ann' }, 'paper', 'Read Only', false],
])('%s has a group, and controls that fit the rights', (_, who, where, group, mayChange) => {
  draw(<UserCard {...who} {...within[where]()} />)
  expect(screen.getByText(group)).toBeTruthy()
  for (const control of [screen.getByRole('combobox'), screen.getByRole('button')]) {
    expect(control.props.accessibilityState?.disabled ?? false).toBe(!mayChange)
  }
})

test('somebody invited by address can be given a group while a board is made', () => {
  const user = new UserModel({ email: 'eve@x.io', fullname: 'eve@x.io' })
  const onChange = jest.fn()
  draw(
    <UserCard
      user={user}
      cardType="PROJECT"
      showProjectPermissions
      onChangeMemberPermissionGroup={onChange}
    />,
  )
  fireEvent.press(screen.getByRole('combobox'))
  const options = screen.getAllByRole('option')
  expect(options).toHaveLength(4)
  fireEvent.press(screen.getByRole('option', { name: 'Assigned Tasks' }))
  expect(onChange.mock.calls).toEqual([[user, 'ASSIGNED_TASKS']])
  expect(screen.getByText('Assigned Tasks')).toBeTruthy()
})

test('a card follows what others change', () => {
  draw(<UserCard userId="ann" {...within.project()} />)
  act(() => void getUser('ann')?.set('fullname', 'Anna'))
  expect(screen.getByText('Anna')).toBeTruthy()
  const promoted = members.map((member) => ({ ...member, permissionGroup: 'ADMIN' }))
  act(() => void getBoard()?.set('members', promoted as never))
  expect(screen.getByText('Admin')).toBeTruthy()
  act(() => void store.getCollection('USER').remove('ann'))
  expect(screen.queryByText('Anna')).toBeNull()
})

test('a group that its holder refuses to change is not shown', () => {
  draw(<UserCard userId="ann" {...within.project()} />)
  fireEvent.press(screen.getByRole('combobox'))
  fireEvent.press(screen.getByRole('option', { name: 'Admin' }))
  expect(screen.getByText('Read Only')).toBeTruthy()
})

test('a double press takes one person off a list, not the next one too', () => {
  const onRemove = jest.fn()
  for (const id of ['ann', 'zoe']) {
    const { unmount } = draw(<UserCard userId={id} cardType="ASSIGNMENT" onRemove={onRemove} />)
    touch(screen.getByRole('button'))
    unmount()
  }
  expect(onRemove.mock.calls).toEqual([[getUser('ann')]])
})

describe('adding members to a board', () => {
  const onClose = jest.fn()
  const queue = jest.fn()
  const update = jest.fn()
  const track = jest.spyOn(Tracking, 'track')

  const press = (name: string) => {
    fireEvent.press(screen.getByText(name))
    act(() => void jest.advanceTimersByTime(600))
  }

  beforeEach(() => {
    jest.useFakeTimers()
    jest.clearAllMocks()
    Object.assign(store, { queueCustomMessage: queue, updateEntity: update })
    getUser('me')?.set('seenInfoMessages', ['ANDROID_ONBOARDING_PROJECT_INVITE'])
  })
  afterEach(() => {
    screen.unmount()
    jest.runOnlyPendingTimers()
    // The next offer waits for an answer to the last one.
    EventBus.trigger('loggingOut')
    forgetDraftsOf('me')
    jest.useRealTimers()
  })

  const open = () =>
    draw(
      <ProjectMembersModal
        project={getBoard() as never}
        isVisible
        onCloseModal={onClose}
        hasContacts
        selectableUserIds={['zoe', 'adam', 'ann']}
      />,
    )
  const tick = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name }))

  test('sends who was ticked and typed, in this order', () => {
    open()
    expect(screen.queryByRole('checkbox', { name: 'Ann' })).toBeNull()
    tick('Zoe')
    tick('adam')
    fireEvent.changeText(screen.getByPlaceholderText('Enter an email address...'), 'Eve@x.io')
    // At once: somebody may go on typing.
    fireEvent.press(screen.getByText('ADD EMAIL'))
    expect(queue).not.toHaveBeenCalled()
    press('DONE')
    const shared = { _id: expect.any(String), permissionGroup: 'DEFAULT' }
    const known = { ...shared, email: null, fullname: null }
    const data = {
      projectId: 'board',
      members: [
        { ...known, userId: 'zoe' },
        { ...known, userId: 'adam' },
        { ...shared, userId: null, email: 'eve@x.io', fullname: 'eve' },
      ],
    }
    const processedCallback = expect.any(Function)
    const message = { messageType: 'ADD_PROJECT_MEMBERS', data, processedCallback }
    expect(queue.mock.calls).toEqual([[message]])
    const seen = update.mock.calls.map(([{ patches }]) => patches).at(-1)
    expect(seen).toMatchObject([{ value: 'GUIDE_STEP_TASK_BOARD_INVITE' }])
    const details = { count: 3, duringProjectCreation: false }
    expect(track.mock.calls).toEqual([['project invite members', details]])
    expect(onClose).toHaveBeenCalledTimes(1)
  })

  test('sends many addresses in portions, of which each may be refused', () => {
    open()
    tick('Zoe')
    const addresses = Array.from({ length: 12 }, (_, at) => `eve${at}@x.io`)
    const field = screen.getByPlaceholderText('Enter an email address...')
    fireEvent.changeText(field, addresses.join(' '))
    press('ADD EMAIL')
    press('DONE')
    const sent = queue.mock.calls.map(([{ data }]) =>
      data.members.map(({ userId, email }: MemberInvite) => userId ?? email),
    )
    expect(sent).toEqual([['zoe', ...addresses.slice(0, 10)], addresses.slice(10)])
  })

  test('says who hasn’t come, as those who have left may not', () => {
    const show = jest.spyOn(toasts, 'showToast').mockReturnValue()
    open()
    tick('Zoe')
    tick('adam')
    press('DONE')
    const joined = { _id: '3', userId: 'zoe', permissionGroup: 'DEFAULT' }
    act(() => void getBoard()?.set('members', [...members, joined] as never))
    act(() => queue.mock.calls[0]?.[0].processedCallback(200))
    expect(show.mock.calls).toEqual([[expect.stringMatching(/^Not added yet: adam\./), 'long']])
  })

  test('says that nobody comes before the network does', () => {
    const show = jest.spyOn(toasts, 'showToast').mockReturnValue()
    open()
    tick('Zoe')
    appInstance.controller = { entityManager: store, isApiOnline: true } as never
    press('DONE')
    // What is sent may hang for a minute.
    act(() => void jest.advanceTimersByTime(60_000))
    expect(show).not.toHaveBeenCalled()
    appInstance.controller = { entityManager: store, isApiOnline: false } as never
    act(() => void jest.advanceTimersByTime(1000))
    expect(show.mock.calls).toEqual([[expect.stringMatching(/^Your device is offline\./), 'long']])
  })

  test('lets addresses be copied when the right goes while they are typed', () => {
    open()
    fireEvent.changeText(screen.getByPlaceholderText('Enter an email address...'), 'eve@x.io')
    press('ADD EMAIL')
    act(() => void getBoard()?.set('permissions', { project: { value: 'NO' } } as never))
    press('DONE')
    expect(queue).not.toHaveBeenCalled()
    act(() => void jest.advanceTimersByTime(600))
    expect(alerts.at(-1)?.message).toBe('eve@x.io')
  })

  test('lets them be copied also where the dialog goes with the right', () => {
    open()
    const field = screen.getByPlaceholderText('Enter an email address...')
    fireEvent.changeText(field, 'eve@x.io')
    press('ADD EMAIL')
    fireEvent.changeText(field, 'bob@x')
    getBoard()?.set('permissions', { project: { value: 'NO' } } as never)
    screen.unmount()
    jest.advanceTimersByTime(600)
    expect(alerts.at(-1)?.message).toBe('eve@x.io\nbob@x')
  })

  test('keeps addresses for whoever reloads the page, until the dialog is closed', () => {
    open()
    const field = screen.getByPlaceholderText('Enter an email address...')
    fireEvent.changeText(field, 'eve@x.io')
    press('ADD EMAIL')
    fireEvent.changeText(field, 'bob@x')
    screen.unmount()
    open()
    expect(screen.getByText('eve@x.io')).toBeTruthy()
    expect(screen.getByDisplayValue('bob@x')).toBeTruthy()
    fireEvent.press(screen.getByRole('button', { name: 'Close' }))
    expect(listDrafts('me')).toEqual([])
  })

  test('an address that became a chip under the finger is not saved yet', () => {
    open()
    const field = screen.getByPlaceholderText('Enter an email address...')
    fireEvent.changeText(field, 'eve@x.io')
    fireEvent.press(screen.getByText('ADD EMAIL'))
    fireEvent(field, 'submitEditing')
    act(() => void jest.advanceTimersByTime(600))
    expect(screen.getByText('eve@x.io')).toBeTruthy()
    expect(queue).not.toHaveBeenCalled()
  })

  test('leaves out who has become a member meanwhile, and sends nothing for nobody', () => {
    open()
    tick('Zoe')
    const joined = { _id: '3', userId: 'zoe', permissionGroup: 'DEFAULT' }
    act(() => void getBoard()?.set('members', [...members, joined] as never))
    expect(screen.queryByRole('checkbox', { name: 'Zoe' })).toBeNull()
    press('DONE')
    expect(queue).not.toHaveBeenCalled()
    expect(update).not.toHaveBeenCalled()
    expect(onClose).toHaveBeenCalledTimes(1)
  })

  test('tells who may not do it any more', () => {
    open()
    tick('Zoe')
    getBoard()?.set('permissions', {})
    press('DONE')
    expect(alerts).toMatchObject([
      { message: "You don't have permission to add members to this Task Board." },
    ])
    expect(queue).not.toHaveBeenCalled()
    expect(onClose).toHaveBeenCalledTimes(1)
  })
})
