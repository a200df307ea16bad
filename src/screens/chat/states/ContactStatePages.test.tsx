import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { TaskClient } from '../../../models/testing/TaskClient'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { setNavigation } from '../../../ui/kit/screen/navigation'
import {
  PeopleAcceptInvite,
  PeopleBlocked,
  PeopleHidden,
  PeopleNotFound,
  PeopleUnavailable,
} from './ContactStatePages'

jest.mock('../../../ui/animation/VectorAnimation', () => ({ VectorAnimation: () => null }))

let client: TaskClient

function show(Page: typeof PeopleHidden, contact?: object, fullname = 'Ann') {
  const contacts = contact ? [{ userId: 'ann', ...contact }] : []
  client = new TaskClient({ USER: { me: { contacts }, ann: { fullname } } })
  appInstance.controller = { entityManager: client.entityManager } as never
  render(
    <KitProvider>
      <Page user={client.get('USER', 'ann')} />
    </KitProvider>,
  )
}

const press = (name: string) => act(() => fireEvent.press(screen.getByText(name)))
const invited = { status: 'INVITE_RECEIVED' }

test.each<[string, typeof PeopleHidden, object | undefined, string[], object | undefined]>([
  ['hidden', PeopleHidden, { hidden: true }, ['Re-add contact'], { hidden: false }],
  ['hidden, and gone meanwhile', PeopleHidden, undefined, ['Re-add contact'], undefined],
  [
    'blocked',
    PeopleBlocked,
    { hidden: true, blockedBy: 'me' },
    ['Unblock Contact'],
    { hidden: false, blockedBy: null },
  ],
  ['known', PeopleAcceptInvite, invited, ['Accept'], { status: 'CURRENT' }],
  [
    'unknown',
    PeopleAcceptInvite,
    invited,
    ["Don't know Ann?", 'BLOCK'],
    { hidden: true, blockedBy: 'me' },
  ],
  ['not blocked after all', PeopleAcceptInvite, invited, ["Don't know Ann?", 'CANCEL'], invited],
])('a contact who is %s', (_, Page, contact, buttons, expected) => {
  show(Page, contact)
  for (const button of buttons) press(button)
  const now = client.get('USER', 'me').getContact('ann')
  if (expected) expect(now).toMatchObject(expected)
  else expect([now, client.takeSent()]).toEqual([undefined, []])
  expect(screen.queryByText('BLOCK')).toBeNull()
})

test('long names are cut, and whoever is unavailable leaves only the way back', () => {
  const navigation = { navigate: jest.fn(), goBack: jest.fn(), reset() {} }
  setNavigation(navigation)
  show(PeopleUnavailable, { blockedBy: 'ann' }, 'A'.repeat(200))
  expect(screen.getByText(`You don't have access to ${'A'.repeat(159)}….`)).toBeTruthy()
  expect(screen.getAllByRole('button')).toHaveLength(1)
  press('Go back')
  expect(navigation.goBack).toHaveBeenCalled()
  show(PeopleNotFound)
  press('View all chats')
  expect(navigation.navigate).toHaveBeenCalledWith({ routeName: 'People' })
})
