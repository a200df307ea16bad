import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Profiler, type ReactElement } from 'react'
import { Image } from 'react-native'
import type { Done } from '../../../api/types'
import { appInstance } from '../../../app/appInstance'
import { generateDiscussionUuid } from '../../../models/chats/DiscussionUuid'
import { UserModel } from '../../../models/people/UserModel'
import { TaskClient } from '../../../models/testing/TaskClient'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { setNavigation } from '../../../ui/kit/screen/navigation'
import { Toast } from '../../../ui/widgets/Toast'
import { DiscussionMembers } from '../DiscussionMembers'
import { DiscussionAvatar } from './DiscussionAvatar'
import { DiscussionListItem } from './DiscussionListItem'
import { PeopleListItem } from './PeopleListItem'

const at = (minute: number) => `2024-05-01T12:0${minute}:00.000Z`
const toMembers = (...ids: string[]) =>
  ids.map((userId) => ({ userId, addedBy: 'me', addedAt: at(0) }))
const annChat = generateDiscussionUuid(['me', 'ann'])
const boChat = generateDiscussionUuid(['me', 'bo'])

let client: TaskClient

beforeEach(() => {
  client = new TaskClient({
    USER: {
      me: { fullname: 'Mia' },
      ann: { fullname: 'Ann', email: 'ann@x.io', status: 'CURRENT' },
      bo: { fullname: 'Bo', email: 'bo@x.io', status: 'PENDING' },
      cy: { fullname: 'Cy', email: 'cy@x.io', status: 'CURRENT' },
      di: { fullname: 'Di', email: 'di@x.io', status: 'CURRENT' },
    },
    PROJECT: { shop: { members: toMembers('me', 'cy') }, own: { members: toMembers('me') } },
    DISCUSSION: {
      [annChat]: { type: 'ONE_TO_ONE', members: toMembers('me', 'ann') },
      [boChat]: { type: 'ONE_TO_ONE', members: toMembers('me', 'bo') },
      group: { type: 'MULTI_USER', members: toMembers('me', 'ann', 'gone', 'bo') },
    },
  })
  write(annChat, 1, 'Hi, <entity type="USER" id="cy" dynamiccontenttype="USER_NAME">C.</entity>!')
  write(boChat, 1, 'Never shown')
  client.entityManager.user?.set({
    contacts: [
      { userId: 'ann', status: 'CURRENT', favourite: true },
      { userId: 'bo', status: 'INVITE_SENT' },
      { userId: 'cy', status: 'INVITE_SENT' },
    ],
    discussions: { group: {}, [annChat]: { lastSeenDiscussionMessageCreatedAt: at(2) } },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
})

function write(discussionId: string, minute: number, text: string) {
  const message = { discussionId, type: 'USER', createdBy: 'ann', createdAt: at(minute), text }
  client.hold({ DISCUSSION_MESSAGE: { [`${discussionId}${minute}`]: message } })
  client.get('DISCUSSION', discussionId).set('lastDiscussionMessageCreatedAt', at(minute))
}

const user = (id: string) => client.get('USER', id)

const draw = (view: ReactElement) => render(<KitProvider>{view}</KitProvider>)

/** Runs of a message keep their own direction. */
const withoutMarks = { normalizer: (text: string) => text.replace(/[\u2068\u2069]/g, '').trim() }

const turn = () => act(() => new Promise<void>((resolve) => setImmediate(resolve)))

test.each([
  ['ann', 'Ann', 'Hi, Cy!', false],
  ['bo', 'Bo', 'Awaiting response Resend Invite', true],
  ['cy', 'Cy', 'Awaiting response', false],
  ['di', 'Di', 'di@x.io', false],
])('%s has a line of news', (id, name, text, canResend) => {
  draw(<PeopleListItem user={user(id)} type="NONE" />)
  expect(screen.getByText(name)).toBeTruthy()
  expect(screen.getByText(text, withoutMarks)).toBeTruthy()
  expect(screen.queryAllByText('Resend Invite')).toHaveLength(canResend ? 1 : 0)
})

test('each kind of row hands over its person', () => {
  const onPress = jest.fn()
  const guest = new UserModel({ fullname: 'Eve', email: 'eve@x.io' })
  draw(
    <>
      <PeopleListItem user={user('ann')} type="ADD" onPress={onPress} />
      <PeopleListItem user={user('di')} type="UNBLOCK" onPress={onPress} />
      <PeopleListItem user={guest} type="SELECT" onPress={onPress} />
      <PeopleListItem user={user('bo')} type="REMOVE" onPress={onPress} />
      <PeopleListItem user={user('cy')} type="SUGGESTED" onPress={onPress} />
    </>,
  )
  fireEvent.press(screen.getByText('Ann'))
  fireEvent.press(screen.getByText('Unblock'))
  const box = screen.getByRole('checkbox')
  fireEvent.press(box)
  expect(box).toBeChecked()
  fireEvent.press(box)
  expect(box).not.toBeChecked()
  fireEvent.press(screen.getByRole('button', { name: 'Remove Bo' }))
  expect(screen.getByText('1 Task Board in common')).toBeTruthy()
  fireEvent.press(screen.getByRole('button', { name: 'Add' }))
  const people = [user('ann'), user('di'), guest, guest, user('bo'), user('cy')]
  expect(onPress.mock.calls).toEqual(people.map((person) => [person]))
})

test('a person becomes a favourite by the star of their row', () => {
  draw(<PeopleListItem user={user('bo')} />)
  fireEvent.press(screen.getByRole('button', { name: 'Add to favourites' }))
  expect(client.entityManager.user?.getContact('bo')?.favourite).toBe(true)
  expect(screen.getByRole('button', { name: 'Remove from favourites' })).toBeTruthy()
})

test.each([
  [204, 'Invite re-sent successfully', true],
  [200, 'Re-sending failed, please try again', false],
  [429, 'Too many attempts. Please try again soon.', false],
])('an invitation sent again is answered with %i', (status, words, isNoted) => {
  const asked: Done[] = []
  jest.spyOn(client.entityManager.getAPI(), 'resendInvite').mockImplementation((_, done) => {
    asked.push(done)
    return { abort() {} } as never
  })
  const show = jest.spyOn(Toast, 'show').mockReturnValue()
  draw(<PeopleListItem user={user('bo')} type="NONE" />)
  fireEvent.press(screen.getByText('Resend Invite'))
  act(() => asked[0]?.({ status, body: null }))
  expect(show).toHaveBeenLastCalledWith(words)
  expect(Boolean(client.entityManager.user?.getContact('bo')?.resentInviteAt)).toBe(isNoted)
  expect(client.messages).toEqual([])
})

test('a chat follows its messages and names, and is drawn for nothing else', async () => {
  const onDraw = jest.fn()
  const group = client.get('DISCUSSION', 'group')
  draw(
    <Profiler id="row" onRender={onDraw}>
      <DiscussionListItem discussion={group} sentTasksCount={3} />
    </Profiler>,
  )
  await turn()
  expect(screen.getByText('Ann, Bo')).toBeTruthy()
  expect(screen.getByText(/^3/)).toBeTruthy()
  onDraw.mockClear()
  act(() => write(annChat, 5, 'Elsewhere'))
  act(() => void user('di').set('fullname', 'Diana'))
  await turn()
  expect(onDraw).not.toHaveBeenCalled()
  act(() => {
    client.entityManager.user?.set('discussions', {
      group: { lastSeenDiscussionMessageCreatedAt: at(1) },
    })
    for (const minute of [3, 4, 5]) write('group', minute, `Line\n${minute}`)
    user('ann').set('fullname', 'Anna')
  })
  await turn()
  expect(screen.getByText('Anna, Bo')).toBeTruthy()
  expect(screen.getByText('Line 5', withoutMarks)).toBeTruthy()
  expect(screen.getByText('+2')).toBeTruthy()
})

test("the user's own notes open before they exist", () => {
  const navigate = jest.fn()
  setNavigation({ navigate } as never)
  draw(<DiscussionListItem user={user('me')} />)
  fireEvent.press(screen.getByText('Mia (Me)'))
  const discussionId = generateDiscussionUuid(['me'])
  expect(navigate).toHaveBeenCalledWith({
    routeName: 'People',
    key: `People-${discussionId}`,
    params: { discussionId },
  })
  setNavigation(null)
})

test('the picture of a chat can be hidden or replaced, and follows its document', () => {
  const group = client.get('DISCUSSION', 'group')
  const getPictures = () =>
    screen.UNSAFE_queryAllByType(Image).map(({ props }) => (props.source as { uri: string }).uri)
  group.set('avatarUrl', 'own.png')
  const { rerender } = render(<DiscussionAvatar discussion={group} />)
  expect(getPictures()).toEqual(['own.png'])
  rerender(<DiscussionAvatar discussion={group} avatarUrlOverride={null} />)
  expect(getPictures()).toEqual([])
  rerender(<DiscussionAvatar discussion={group} avatarUrlOverride="new.png" />)
  expect(getPictures()).toEqual(['new.png'])

  client.hold({
    PAPER: { map: { themeId: 'radial' } },
    DISCUSSION: { map: { type: 'PAPER', parentId: 'map' } },
  })
  render(<DiscussionAvatar discussion={client.get('DISCUSSION', 'map')} />)
  const getIcon = () => screen.UNSAFE_getByType(WrapperIcon).props.name
  expect(getIcon()).toBe('radial')
  act(() => void client.get('PAPER', 'map').set('themeId', 'organic'))
  expect(getIcon()).toBe('organic')
})

test('the sign of a chat stands there until its picture has come', () => {
  const group = client.get('DISCUSSION', 'group')
  group.set('avatarUrl', 'own.png')
  render(<DiscussionAvatar discussion={group} />)
  const countSigns = () => screen.UNSAFE_queryAllByType(WrapperIcon).length
  expect(countSigns()).toBe(1)
  fireEvent(screen.UNSAFE_getByType(Image), 'load')
  expect(countSigns()).toBe(0)
})

test('the members of a group are those who are known, and follow it', async () => {
  const onEdit = jest.fn()
  const group = client.get('DISCUSSION', 'group')
  draw(<DiscussionMembers discussion={group} onPressEditDiscussion={onEdit} />)
  expect(screen.queryByText('Ann')).toBeNull()
  fireEvent.press(screen.getByText('3'))
  fireEvent.press(screen.getByText('Edit Chat'))
  expect(onEdit).toHaveBeenCalledTimes(1)
  act(() => client.hold({ USER: { gone: { fullname: 'Gus' } } }))
  await turn()
  expect(screen.getByText('4')).toBeTruthy()
  act(() => void group.set('members', toMembers('me', 'di')))
  await turn()
  expect(screen.getByText('2')).toBeTruthy()
  expect(screen.getByText('Di')).toBeTruthy()
  fireEvent.press(screen.getByText('2'))
  expect(screen.queryByText('Di')).toBeNull()
})
