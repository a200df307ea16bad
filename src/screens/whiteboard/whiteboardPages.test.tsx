import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import type { Api } from '../../api/Api'
import type { Done } from '../../api/types'
import { appInstance } from '../../app/appInstance'
import { EventBus } from '../../basics/eventBus'
import type { PermissionMap } from '../../entities/Permissions'
import { TaskClient } from '../../models/testing/TaskClient'
import { alerts, pressAlertButton } from '../../platform/alerts/index.node'
import { KitProvider } from '../../ui/kit/KitProvider'
import { Toast } from '../../ui/widgets/Toast'
import { NewWhiteboardScreen } from './NewWhiteboardScreen'
import { WhiteboardMemberScreen } from './settings/WhiteboardMemberScreen'
import { WhiteboardSettings } from './settings/WhiteboardSettings'
import { WhiteboardScreen } from './WhiteboardScreen'

const everything: PermissionMap = { projectBoard: { value: 'YES' } }

let client: TaskClient
const navigation = {
  navigate: jest.fn(),
  replace: jest.fn(),
  reset: jest.fn(),
  leave: jest.fn(),
  isFocused: () => true,
  isClosed: () => false,
  onFocus: () => () => {},
  onBlur: () => () => {},
}

beforeEach(() => {
  jest.clearAllMocks()
  alerts.length = 0
  const members = ['me', 'ann', 'bo'].map((userId) => ({
    _id: `m-${userId}`,
    userId,
    permissionGroup: 'DEFAULT',
  }))
  client = new TaskClient({
    USER: {
      me: { fullname: 'Mia', defaultPermissions: { normalProjectBoard: everything } },
      ann: { fullname: 'Ann' },
      bo: { fullname: 'Bo' },
    },
    PROJECT_BOARD: {
      wall: { name: 'Wall', ownerUserId: 'ann', members, permissions: everything },
    },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  client.takeSent()
})

const getBoard = () => client.get('PROJECT_BOARD', 'wall')
const changeBoard = (changes: object) => act(() => void getBoard().set(changes as never))

const open = (Screen: unknown, params: object = {}) => {
  const View = Screen as ComponentType<Record<string, unknown>>
  return render(
    <KitProvider>
      <View navigation={navigation} params={params} screenProps={{}} />
    </KitProvider>,
  )
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))
const field = (name: string) => screen.getByLabelText(name)

test('a new whiteboard needs a name, and belongs to whoever makes it', () => {
  open(NewWhiteboardScreen)
  fireEvent.changeText(field('Whiteboard name'), '  ')
  press('Create whiteboard')
  expect(alerts.map(({ title }) => title)).toEqual(['Add Whiteboard name!'])
  expect(client.takeSent()).toEqual([])

  fireEvent.changeText(field('Whiteboard name'), ' Barn ')
  fireEvent.changeText(field('Description'), ' \n')
  press('Create whiteboard')
  const member = { _id: expect.any(String), userId: 'me', permissionGroup: 'ADMIN', addedBy: 'me' }
  const attributes = {
    name: 'Barn',
    description: null,
    type: 'NORMAL',
    ownerUserId: 'me',
    members: [expect.objectContaining(member)],
    backgroundColor: '#ffffff',
    voting: true,
    archived: false,
    visibility: 'PRIVATE',
  }
  const [[, sent], ...others] = client.takeSent() as [string, Record<string, unknown>][]
  expect([sent, others]).toEqual([expect.objectContaining(attributes), []])
  expect(sent).not.toHaveProperty('permissions')
  const itemId = sent?._id as string
  expect(navigation.replace).toHaveBeenCalledWith(
    expect.objectContaining({ routeName: 'Whiteboard', params: { itemId } }),
  )
  expect(client.get('PROJECT_BOARD', itemId).hasDeletePermission()).toBe(true)
})

/** Holds back the service's answers. */
function holdAnswers() {
  const answers: Done[] = []
  const getEntity = (_: object, done: Done) => {
    answers.push(done)
    return { abort() {} }
  }
  client.entityManager.getAPI = () => ({ getEntity }) as unknown as Api
  const fail = (status = 0) => act(async () => answers.at(-1)?.({ status, body: null }))
  return { answers, fail }
}

test('a whiteboard that has never come is no empty one: it is asked for again', async () => {
  const { answers, fail } = holdAnswers()
  Object.assign(appInstance.controller ?? {}, { isOnline: false })
  open(WhiteboardScreen, { itemId: 'wall' })
  await fail()
  expect(screen.getByText(/^Your device is offline/)).toBeTruthy()
  press('Try again')
  expect(screen.queryByText('Not Found')).toBeNull()
  await fail()
  act(() => EventBus.trigger('app:network', 'online'))
  expect(answers).toHaveLength(3)
})

test('a whiteboard is only called missing by a service that works', async () => {
  const { fail } = holdAnswers()
  Object.assign(appInstance.controller ?? {}, { isOnline: true })
  open(WhiteboardScreen, { itemId: 'barn' })
  await fail(500)
  expect(screen.queryByText('Not Found')).toBeNull()
  press('Try again')
  await fail(404)
  expect(screen.getAllByText('Not Found')).toBeTruthy()
})

test('whoever opens a whiteboard before they are let in needn’t ask again', async () => {
  const { answers, fail } = holdAnswers()
  open(WhiteboardScreen, { itemId: 'barn' })
  await fail()
  expect(answers).toHaveLength(1)
  act(() => client.hold({ PROJECT_BOARD: { barn: { name: 'Barn' } } }))
  expect(answers).toHaveLength(2)
})

describe('settings', () => {
  const openSettings = () => open(WhiteboardSettings, { whiteboardId: 'wall' })

  test('what is typed stays while others rename the whiteboard, and is written as it is', () => {
    openSettings()
    fireEvent.changeText(field('Whiteboard name'), 'My ')
    changeBoard({ name: 'Fence', description: 'Old' })
    expect(field('Whiteboard name').props.value).toBe('My ')
    expect(field('Description').props.value).toBe('Old')
    fireEvent(field('Whiteboard name'), 'blur')
    fireEvent(field('Description'), 'blur')
    // Else whoever only looked into a field would undo what others wrote meanwhile.
    expect(client.takeSent()).toEqual([['wall', ['/name', 'My ']]])
  })

  test('two people who describe a whiteboard at once both find their words there', () => {
    changeBoard({ description: 'Plan' })
    openSettings()
    const type = (text: string) => fireEvent.changeText(field('Description'), text)
    type('Plan\nM')
    changeBoard({ description: 'Theirs\nPlan' })
    type('Plan\nMine')
    fireEvent(field('Description'), 'blur')
    expect(client.takeSent()).toEqual([['wall', ['/description', 'Theirs\nPlan\nMine']]])
    type('Theirs\nPlan\nMine, too')
    fireEvent(field('Description'), 'blur')
    expect(client.takeSent()).toEqual([['wall', ['/description', 'Theirs\nPlan\nMine, too']]])
  })

  test('what was typed can be copied when the right to change it goes', async () => {
    const { unmount } = openSettings()
    fireEvent.changeText(field('Description'), 'New')
    changeBoard({ permissions: { projectBoard: { value: 'NO' } } })
    unmount()
    await act(() => new Promise((done) => setTimeout(done, 400)))
    expect(client.takeSent()).toEqual([])
    expect(alerts.at(-1)?.message).toBe('New')
  })

  test('what was typed is also written when the screen is left with the field', () => {
    const { unmount } = openSettings()
    fireEvent.changeText(field('Description'), 'New')
    unmount()
    expect(client.takeSent()).toEqual([['wall', ['/description', 'New']]])
  })

  test('whoever is led away is told why, unless they have deleted the whiteboard themselves', () => {
    const toast = jest.spyOn(Toast, 'show').mockReturnValue()
    const { unmount } = openSettings()
    fireEvent.changeText(field('Whiteboard name'), 'Fence')
    // Their own change is still on its way.
    fireEvent(field('Whiteboard name'), 'blur')
    changeBoard({ deleted: true })
    expect(toast.mock.calls).toEqual([['You no longer have access to this Whiteboard']])
    unmount()

    client.hold({ PROJECT_BOARD: { wall: { name: 'Wall', permissions: everything } } })
    openSettings()
    press('Delete whiteboard')
    act(() => pressAlertButton('Yes, delete Whiteboard'))
    expect(toast).toHaveBeenCalledTimes(1)
    expect(navigation.reset).toHaveBeenCalledTimes(2)
  })

  test('who may only read is told so, whatever they press', () => {
    changeBoard({
      permissions: { projectBoard: { value: 'NO' } },
      members: [{ _id: 'm-me', userId: 'me', permissionGroup: 'READ_ONLY' }],
    })
    openSettings()
    const buttons = ['Whiteboard name', 'Add Members', 'Archive whiteboard', 'Delete whiteboard']
    for (const name of buttons) press(name)
    expect(alerts.map(({ title }) => title)).toEqual([
      'Sorry',
      "You don't have permission to add members to this Whiteboard.",
      'Sorry',
      'Sorry',
    ])
    expect(client.takeSent()).toEqual([])
  })

  test('archiving and deleting ask first', () => {
    openSettings()
    press('Archive whiteboard')
    press('Delete whiteboard')
    expect(client.takeSent()).toEqual([])
    act(() => pressAlertButton('Yes, delete Whiteboard'))
    expect(client.takeSent()).toEqual([['wall', ['/deleted', true]]])
  })
})

describe('a member', () => {
  const openMember = (id: string) =>
    open(WhiteboardMemberScreen, { memberId: `m-${id}`, whiteboardId: 'wall' })

  test('gets another group, once', async () => {
    openMember('bo')
    press('Default')
    // The sheet rises.
    await act(async () => {})
    for (const group of ['Default', 'Read Only']) {
      fireEvent.press(screen.getByRole('radio', { name: group }))
    }
    expect(client.takeSent()).toEqual([['wall', ['/members/_p0/permissionGroup', 'READ_ONLY']]])
  })

  test('may have a group that only other clients know', () => {
    const [me, ann, bo] = getBoard().get('members')
    changeBoard({ members: [me, ann, { ...bo, permissionGroup: 'ASSIGNED_TASKS' }] })
    openMember('bo')
    press('Permission level')
  })

  test('is taken out, which closes the screen; the owner stays as they are', () => {
    const { unmount } = openMember('ann')
    press('Default')
    expect(screen.queryByRole('radio')).toBeNull()
    press('Remove member')
    expect(alerts.pop()?.title).toBe("You don't have permission to remove this Whiteboard member.")
    unmount()
    openMember('bo')
    press('Remove member')
    act(() => pressAlertButton('OK'))
    expect(client.takeSent()).toEqual([['wall', ['/members/_p0', undefined]]])
    expect(navigation.leave).toHaveBeenCalledTimes(1)
  })

  test('who isn’t held leaves a way back', () => {
    openMember('eve')
    expect(screen.getAllByText('Not Found')).toBeTruthy()
  })
})
