import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { appInstance } from '../../../app/appInstance'
import type { PermissionMap } from '../../../entities/Permissions'
import { TaskClient } from '../../../models/testing/TaskClient'
import { alerts, pressAlertButton } from '../../../platform/alerts/index.node'
import { KitProvider } from '../../../ui/kit/KitProvider'
import type { ScreenNavigation } from '../../../ui/kit/screen/navigation'
import { PaperDetailsScreen } from './PaperDetailsScreen'
import { PaperShareScreen } from './PaperShareScreen'

const everything: PermissionMap = { paper: { value: 'YES' } }
const nothing: PermissionMap = { paper: { value: 'NO', reason: 'NOT_ALLOWED' } }

let client: TaskClient
const reset = jest.fn()
const navigation = {
  navigate: jest.fn(),
  reset,
  isFocused: () => true,
  onFocus: () => () => {},
} as unknown as ScreenNavigation

beforeEach(() => {
  const members = ['ann', 'me'].map((userId) => ({ _id: `m-${userId}`, userId }))
  client = new TaskClient({
    USER: { me: { fullname: 'Mia' }, ann: { fullname: 'Ann' } },
    PAPER: {
      map: { name: 'Garden', type: 'NORMAL', ownerUserId: 'ann', members, permissions: everything },
    },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  alerts.length = 0
  reset.mockClear()
})

const getMap = () => client.get('PAPER', 'map')
const changeMap = (changes: object) => act(() => void getMap().set(changes as never))
const open = (Screen: typeof PaperDetailsScreen | typeof PaperShareScreen) =>
  render(
    <KitProvider>
      <Screen navigation={navigation} params={{ paperId: 'map' }} screenProps={{}} />
    </KitProvider>,
  )

const SECTIONS = {
  Members: 'members',
  Permissions: 'rights',
  'Archive Mind Map': 'archive',
  'Speed Map Style': 'style',
  'Switch to Speed View': 'view',
  'Dark Background': 'dark',
  'Show Creators': 'creators',
  Voting: 'voting',
  Layout: 'layout',
}

test.each<[string, object, string]>([
  ['a speed map', {}, 'members rights archive style dark creators voting'],
  [
    'an organic map',
    { themeId: 'organic_v2' },
    'members rights archive view dark creators voting layout',
  ],
  ['what may only be read', { permissions: nothing }, 'members rights'],
  ['an own template', { type: 'TEMPLATE', archived: true }, 'style creators voting'],
  ['a template of the service', { type: 'TOVRA_ORGANIC_TEMPLATE', themeId: 'organic' }, ''],
])('the settings of %s', (_, attributes, expected) => {
  changeMap(attributes)
  open(PaperDetailsScreen)
  const shown = Object.entries(SECTIONS).filter(([text]) => screen.queryByText(text))
  expect(shown.map(([, name]) => name).join(' ')).toBe(expected)
})

test('another view asks first, and takes its layout along', () => {
  changeMap({ themeId: 'organic_v2', layoutType: 'PARTIAL' })
  open(PaperDetailsScreen)
  fireEvent.press(screen.getByText('Switch to Speed View'))
  expect(client.takeSent()).toEqual([])
  act(() => pressAlertButton('Yes, change'))
  expect([getMap().getThemeId(), getMap().getLayoutType()]).toEqual(['box', 'FULL'])
  expect(screen.getByText('Switch to Organic View')).toBeTruthy()
})

test('a double press changes the view, and doesn’t ask to change it back', () => {
  open(PaperDetailsScreen)
  // On a busy machine the second half would come too late.
  const clock = jest.spyOn(performance, 'now').mockReturnValue(performance.now())
  fireEvent.press(screen.getByText('Switch to Organic View'))
  fireEvent.press(screen.getByText('Switch to Speed View'))
  clock.mockRestore()
  expect([getMap().getThemeId(), alerts.length]).toEqual(['organic', 0])
})

test('the words beside a list open it', () => {
  open(PaperDetailsScreen)
  fireEvent.press(screen.getByText('Speed Map Style'))
  screen.getByText('Box Map')
})

test('whoever has deleted the map waits for the service, and doesn’t read that it is gone', () => {
  appInstance.controller = { ...appInstance.controller, isOnline: false } as never
  const measure = jest.spyOn(View.prototype as unknown as View, 'measureInWindow')
  measure.mockImplementation((take) => take(0, 0, 48, 48))
  open(PaperDetailsScreen)
  fireEvent.press(screen.getByLabelText('More options'))
  fireEvent.press(screen.getByText('Delete Mind Map'))
  act(() => pressAlertButton('OK'))
  expect(client.takeSent()).toContainEqual(['map', ['/deleted', true]])
  screen.getAllByLabelText('Loading…')
  expect(screen.queryByText(/offline|Not Found/)).toBeNull()
})

describe('the password of a public map', () => {
  type Done = (answer: { status: number; body: null }) => void
  let requests: { password: string | null; answer: (status: number) => Promise<void> }[]

  beforeEach(() => {
    requests = []
    const record = (_type: string, _id: string, password: string | null, done: Done) => {
      const answer = (status: number) => act(async () => done({ status, body: null }))
      requests.push({ password, answer })
      return { abort: () => {} }
    }
    jest
      .spyOn(client.entityManager.service.api(), 'updatePublicBoardPassword')
      .mockImplementation(record)
    changeMap({ visibility: 'PUBLIC' })
  })

  const isOn = () => screen.getByLabelText('Requires password').props.on
  const turn = (to: boolean) =>
    act(async () => {
      fireEvent(screen.getByLabelText('Requires password'), 'valueChange', to)
    })
  const save = async (password: string) => {
    fireEvent.changeText(screen.getByLabelText('Password'), password)
    await act(async () => {
      fireEvent.press(screen.getByText('Save password'))
    })
  }

  test('is sent as typed once it is long enough, and then forgotten', async () => {
    open(PaperShareScreen)
    await turn(true)
    await save('1234567')
    expect(requests).toEqual([])
    screen.getByText('Password must be at least 8 characters in length')
    await save('        ')
    await act(async () => {
      fireEvent(screen.getByLabelText('Password'), 'submitEditing')
    })
    expect(requests.map(({ password }) => password)).toEqual(['        '])
    await requests[0]?.answer(0)
    screen.getByText('Unable to update password while offline.')
    expect(screen.getByLabelText('Password').props.value).toBe('        ')
    await save('12345678')
    await requests[1]?.answer(204)
    expect(getMap().get('publicPasswordSet')).toBe(true)
    expect(screen.getByLabelText('Password').props).toMatchObject({
      value: '',
      placeholder: '********',
    })
    screen.getByText('Password was changed successfully.')
    // Somebody else removes it.
    changeMap({ publicPasswordSet: false })
    expect(screen.queryByText('Password was changed successfully.')).toBeNull()
  })

  test.each([
    ['none was given', null, true],
    ['it is refused', 403, true],
    ['it is still on its way, and arrives', 204, false],
  ])('whoever leaves hears whether the map is open to everybody: %s', async (_, status, isOpen) => {
    const text = 'No password is set yet: everybody with the link can open this map.'
    const shown = alerts.length
    open(PaperShareScreen)
    expect(screen.queryByText(text)).toBeNull()
    await turn(true)
    screen.getByText(text)
    if (status) await save('12345678')
    await act(async () => screen.unmount())
    if (status) await requests[0]?.answer(status)
    expect(alerts.slice(shown).map(({ message }) => message)).toEqual(isOpen ? [text] : [])
  })

  test('is removed after one that is still being saved, and stays on when that fails', async () => {
    open(PaperShareScreen)
    await turn(true)
    await save('12345678')
    await turn(false)
    expect(requests).toHaveLength(1)
    await requests[0]?.answer(204)
    expect([isOn(), requests[1]?.password]).toEqual([false, null])
    await requests[1]?.answer(403)
    expect(isOn()).toBe(true)
    screen.getByText('There was a problem updating password.')
    await turn(false)
    expect(alerts.at(-1)?.title).toBe('Continue?')
    await act(async () => pressAlertButton('Ok'))
    await requests[2]?.answer(204)
    expect([isOn(), getMap().get('publicPasswordSet')]).toEqual([false, false])
  })
})
