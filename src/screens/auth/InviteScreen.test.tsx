import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import type { ApiResponse, Done } from '../../api/types'
import { appInstance } from '../../app/appInstance'
import { forgetDraftsOf } from '../../basics/disk/drafts'
import { EventBus } from '../../basics/eventBus'
import { Tracking } from '../../entities/Tracking'
import { UserModel } from '../../models/people/UserModel'
import { alerts } from '../../platform/alerts/index.node'
import { KitProvider } from '../../ui/kit/KitProvider'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'
import { InviteScreen } from './InviteScreen'

const addUserContacts = jest.fn<void, [{ contactEmails: string[] }, Done]>()
const updateEntity = jest.fn()
const replace = jest.fn()
const track = jest.spyOn(Tracking, 'track')

beforeEach(() => {
  jest.clearAllMocks()
  // Nobody has answered the dialog of an earlier test.
  EventBus.trigger('loggingOut')
  alerts.length = 0
  jest.spyOn(console, 'log').mockReturnValue()
  forgetDraftsOf('U1')
  const user = new UserModel({ _id: 'U1' })
  const service = { isAuthenticated: () => true }
  const entityManager = { user, updateEntity, service, getAPI: () => ({ addUserContacts }) }
  Object.assign(appInstance, { controller: { entityManager } })
  const navigation = { replace } as Partial<ScreenNavigation> as ScreenNavigation
  render(
    <KitProvider>
      <InviteScreen navigation={navigation} params={{}} screenProps={{}} />
    </KitProvider>,
  )
})

const fields = () => screen.getAllByLabelText('Enter email address')
const type = (position: number, text: string) => fireEvent.changeText(fields()[position], text)
const pressBackspace = (position: number) =>
  fireEvent(fields()[position], 'keyPress', {
    nativeEvent: { key: 'Backspace' },
    preventDefault() {},
  })

test('backspace removes an empty row, one that was typed in with the second press', () => {
  for (const position of [0, 1, 2, 3]) type(position, `${position}@x`)
  expect(fields()).toHaveLength(5)
  pressBackspace(4)
  expect(fields()).toHaveLength(4)
  pressBackspace(3)
  type(3, '')
  pressBackspace(3)
  expect(fields()).toHaveLength(4)
  pressBackspace(3)
  expect(fields()).toHaveLength(3)
})

const PROBLEM = 'There was a problem inviting users'

test.each([
  [
    { status: 204, body: null },
    { hasLeft: true, alert: undefined, counts: [{ count: 1 }] },
  ],
  [
    { status: 400, body: { error: { code: 'VALIDATION_ERROR' } } },
    { hasLeft: true, alert: PROBLEM, counts: [] },
  ],
  [
    { status: 500, body: null },
    { hasLeft: false, alert: PROBLEM, counts: [] },
  ],
  [
    { status: 429, body: null },
    { hasLeft: false, alert: 'Too many invitations', counts: [] },
  ],
  [
    { status: 0, body: null },
    { hasLeft: false, alert: 'Unable to connect to Tovra', counts: [] },
  ],
])('after the answer %j', async (answer: ApiResponse, { hasLeft, alert, counts }) => {
  type(1, ' Ann <ann@example.com> ')
  const button = screen.getByRole('button', { name: 'CONTINUE' })
  fireEvent.press(button)
  fireEvent.press(button)
  expect(addUserContacts.mock.calls).toEqual([
    [{ contactEmails: ['ann@example.com'] }, expect.any(Function)],
  ])
  act(() => addUserContacts.mock.calls[0][1](answer))
  expect(replace.mock.calls).toEqual(hasLeft ? [[{ routeName: 'Home' }]] : [])
  expect(updateEntity).toHaveBeenCalledTimes(hasLeft ? 1 : 0)
  await waitFor(() => expect(alerts.at(-1)?.title).toBe(alert))
  // Nobody can read them on the screen any more.
  if (hasLeft && alert) expect(alerts.at(-1)?.message).toBe('ann@example.com')
  const invited = track.mock.calls.filter(([event]) => event === 'invite contact')
  expect(invited.map(([, details]) => details)).toEqual(counts)
})

test('who goes on while people are being invited hears that they weren’t', async () => {
  type(0, 'ann@example.com')
  fireEvent.press(screen.getByRole('button', { name: 'CONTINUE' }))
  fireEvent.press(screen.getByRole('button', { name: 'ADD LATER' }))
  screen.unmount()
  addUserContacts.mock.calls[0][1]({ status: 0, body: null })
  await waitFor(() => expect(alerts.at(-1)?.message).toBe('ann@example.com'))
})
