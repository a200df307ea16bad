/*
 * Draws the settings screen on a TaskClient and plays the user and other people against each
 * other: somebody renames, archives or removes the board while a field or a question is open.
 * Expected changes are read from takeSent and questions from the shared alerts. The client, the
 * alerts and the focus are renewed before each test because the helpers read them from module
 * scope.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { appInstance } from '../../../app/appInstance'
import type { PermissionMap } from '../../../entities/Permissions'
import { TaskClient } from '../../../models/testing/TaskClient'
import { alerts, pressAlertButton } from '../../../platform/alerts/index.node'
import { askToRemoveMember } from '../../../ui/documents/details/askToRemoveMember'
import { KitProvider } from '../../../ui/kit/KitProvider'
import type { ScreenNavigation } from '../../../ui/kit/screen/navigation'
import { ProjectDetailsScreen } from './ProjectDetailsScreen'

const members = ['ann', 'me', 'bob'].map((userId) => ({ _id: `m-${userId}`, userId }))
const everything: PermissionMap = { project: { value: 'YES' } }
/**
 * The general NO is lifted for a single case: users may take themselves out, but nobody else.
 */
const onlyLeaving: PermissionMap = {
  project: { value: 'NO', reason: 'NOT_ALLOWED' },
  'project/update/members/remove': { value: 'LOGGED_IN_USER' },
}

let client: TaskClient
const reset = jest.fn()
/**
 * Stands for the screen's place in the stack. A test sets isOnTop to cover the screen and calls
 * handler to bring the user back.
 */
const focus = { isOnTop: true, handler: () => {} }
const navigation = {
  navigate: jest.fn(),
  reset,
  isFocused: () => focus.isOnTop,
  onFocus(handler: () => void) {
    focus.handler = handler
    return () => {}
  },
} as unknown as ScreenNavigation

beforeEach(() => {
  client = new TaskClient({
    USER: { me: { fullname: 'Mia' }, ann: { fullname: 'Ann' }, bob: { fullname: 'Bob' } },
    PROJECT: {
      board: { name: 'Garden', ownerUserId: 'ann', members, permissions: everything },
      inbox: { type: 'INBOX' },
    },
  })
  // Hands this client's entity manager to the app, so that the screen works on the same data as
  // the test.
  appInstance.controller = { entityManager: client.entityManager } as never
  alerts.length = 0
  reset.mockClear()
  focus.isOnTop = true
})

const getBoard = () => client.get('PROJECT', 'board')
/**
 * A change from outside has to run in act, so that the views have drawn it before the next check.
 */
const changeBoard = (changes: object) => act(() => void getBoard().set(changes as never))
const draw = (view: ReactElement) => render(<KitProvider>{view}</KitProvider>)

const Details = ({ projectId = 'board' }) => (
  <ProjectDetailsScreen navigation={navigation} params={{ projectId }} screenProps={{}} />
)

test.each<[string, string | null, unknown[]]>([
  ['nothing typed, while somebody else renames the board', null, []],
  ['only spaces', '   ', []],
  ['the same with a space', 'Yard ', []],
  ['another name', ' Orchard ', [['board', ['/name', 'Orchard']]]],
])('a name is sent when it is one and is new: %s', (_, typed, sent) => {
  const { rerender } = draw(<Details />)
  fireEvent.press(screen.getByText('Garden'))
  // Somebody else's name arrives after the field was opened. With nothing typed, the field must
  // show Yard and not send the old Garden on blur.
  changeBoard({ name: 'Yard' })
  rerender(
    <KitProvider>
      <Details />
    </KitProvider>,
  )
  const field = screen.getByLabelText('Task Board name')
  expect(field.props.value).toBe('Yard')
  // Typed text is compared without its outer spaces: 'Yard ' equals the present name and sends
  // nothing, ' Orchard ' sends Orchard.
  if (typed !== null) fireEvent.changeText(field, typed)
  fireEvent(field, 'blur')
  expect(client.takeSent()).toEqual(sent)
})

test('somebody is taken out only while they are in, and while one may', () => {
  const remove = (id: string) => {
    const t = (text: string) => text
    const surroundings = { entityManager: client.entityManager, navigation, t: t as never }
    const leaving = { title: 'Leave Task Board?', message: '' }
    const texts = { refusal: {}, leaving, askAbout: (name: string) => name }
    askToRemoveMember(getBoard(), client.get('USER', id), surroundings, texts)
    return alerts.at(-1)?.title
  }
  // Ann owns the board, so she can't be taken out even by a user with all rights.
  expect(remove('ann')).toBe('Sorry')
  expect(remove('bob')).toBe('Remove Member?')
  // The right to remove Bob goes while his question is open, so OK brings a refusal and no change.
  // Leaving is still allowed, and sends one change.
  changeBoard({ permissions: onlyLeaving })
  pressAlertButton('OK')
  expect([alerts.at(-1)?.title, client.takeSent()]).toEqual(['Sorry', []])
  expect(remove('me')).toBe('Leave Task Board?')
  pressAlertButton('OK')
  expect(client.takeSent()).toHaveLength(1)
  remove('me')
  expect(client.takeSent()).toEqual([])
})

test('the switch shows what is asked, and follows what others do', () => {
  draw(<Details />)
  const isOn = () => screen.getByLabelText('Archive Task Board').props.on
  const turn = (to: boolean) =>
    fireEvent(screen.getByLabelText('Archive Task Board'), 'valueChange', to)
  // The switch shows the wanted state before the answer, and falls back to the real one when the
  // question is dismissed.
  turn(true)
  expect(isOn()).toBe(true)
  act(() => alerts.at(-1)?.onDismiss?.())
  expect(isOn()).toBe(false)
  changeBoard({ archived: true })
  expect(isOn()).toBe(true)
  // The user asks to unarchive, but somebody else does it first. The late Yes finds nothing left
  // to change.
  turn(false)
  changeBoard({ archived: false })
  act(() => pressAlertButton('Yes'))
  expect([isOn(), client.takeSent()]).toEqual([false, []])
  // The question outlives the board.
  turn(true)
  // Answering for a board that is no longer held must send nothing.
  act(() => void client.entityManager.getCollection('PROJECT').remove('board'))
  act(() => pressAlertButton('Yes'))
  expect(client.takeSent()).toEqual([])
})

test('when the board goes the way leads home, once the user is back', () => {
  const open = (projectId: string) => draw(<Details projectId={projectId} />)
  open('board')
  // While another screen covers this one, the loss of the board must not move the user; the reset
  // waits for the focus.
  focus.isOnTop = false
  act(() => void client.entityManager.getCollection('PROJECT').remove('board'))
  expect(reset).not.toHaveBeenCalled()
  act(() => focus.handler())
  expect(reset.mock.calls).toEqual([[[{ routeName: 'Home' }]]])
  screen.unmount()

  focus.isOnTop = true
  // The count stays at 1: a board that was never held causes no reset.
  open('unknown')
  expect(reset).toHaveBeenCalledTimes(1)
  screen.unmount()
  // An inbox is held but has no details, so it leads home at once and the count becomes 2.
  open('inbox')
  expect(reset).toHaveBeenCalledTimes(2)
})
