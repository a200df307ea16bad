import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../../../app/appInstance'
import { EventBus } from '../../../../basics/eventBus'
import { TaskClient } from '../../../../models/testing/TaskClient'
import { backButton } from '../../../../platform/backButton'
import { KitProvider } from '../../../../ui/kit/KitProvider'
import { type Navigation, setNavigation } from '../../../../ui/kit/screen/navigation'
import { AnonUserAuthenticationButtons } from './AnonUserAuthenticationButtons'
import { AnonUserNameDialog, VisitorName } from './AnonUserNameDialog'
import { EnterPasswordDialog } from './EnterPasswordDialog'

type Done = (answer: { status: number; body: unknown }) => void

const onClose = jest.fn()
let sent: string[]
let answer: (status: number, code?: string) => void

function open(dialog: React.ReactElement, user = {}) {
  const client = new TaskClient({ USER: { me: user } })
  // It needn't look for the texts of places that have gone.
  const session = { isTextSearchDue: true }
  appInstance.controller = { entityManager: client.entityManager, session } as never
  const api = client.entityManager.service.api()
  sent = []
  const record = (text: string, done: Done) => {
    sent.push(text)
    answer = (status, code) => act(() => done({ status, body: code ? { error: { code } } : null }))
    return { abort: () => {} }
  }
  jest
    .spyOn(api, 'authenticatePublicBoard')
    .mockImplementation((type, id, password, done) => record(`${type} ${id} ${password}`, done))
  jest.spyOn(api, 'updateUserName').mockImplementation(record)
  jest.spyOn(client.entityManager.service, 'api').mockReturnValue(api)
  onClose.mockClear()
  render(<KitProvider>{dialog}</KitProvider>)
}

const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text)
const submit = (label: string) => fireEvent(screen.getByLabelText(label), 'submitEditing')
const press = (text: string) => fireEvent.press(screen.getByText(text))

test('a map opens once the service has taken its password', () => {
  open(<EnterPasswordDialog isVisible paperId="map" onClose={onClose} />)
  press('Continue')
  screen.getByText('Incorrect password')
  type('Enter password', 'oak')
  press('Continue')
  submit('Enter password')
  press('Cancel')
  expect([sent, onClose.mock.calls]).toEqual([['PAPER map oak'], []])
  expect(screen.queryByText('Incorrect password')).toBeNull()
  answer(403, 'AUTHENTICATION_FAILED')
  screen.getByText('Incorrect password')
  for (const [status, text] of [
    [0, 'Internet connection is required'],
    [500, 'An unknown error has occurred'],
  ] as const) {
    submit('Enter password')
    answer(status)
    screen.getByText(text)
  }
  expect(screen.getByLabelText('Enter password').props.value).toBe('oak')
  submit('Enter password')
  answer(204)
  expect([sent.length, onClose.mock.calls]).toEqual([4, [[true]]])
})

test('a visitor may say their name, or not', () => {
  const field = 'Your name (optional)'
  open(<AnonUserNameDialog isVisible onClose={onClose} />, { fullname: 'Public User' })
  expect(screen.getByLabelText(field).props.value).toBe('')
  type(field, '  ')
  press('Continue as visitor')
  expect([sent, onClose.mock.calls]).toEqual([[], [[]]])
  type(field, 'Ann')
  press('Continue as visitor')
  answer(0)
  screen.getByText('Internet connection is required')
  submit(field)
  answer(204)
  expect([sent, onClose.mock.calls.length]).toEqual([['Ann', 'Ann'], 2])
  // Nobody waits in front of the map for a network that hangs.
  submit(field)
  backButton.press()
  expect([sent.length, onClose.mock.calls.length]).toEqual([3, 3])
})

test('a visitor is asked for their name once on each map, however often it is drawn', () => {
  const paper = new TaskClient({ PAPER: { map: { publicPermissions: { addBranch: true } } } }).get(
    'PAPER',
    'map',
  )
  const isAsked = (hasAnswered: { current: boolean }) => {
    open(<VisitorName paper={paper} hasAnswered={hasAnswered} />)
    const question = screen.queryByText('Continue as visitor')
    if (question) fireEvent.press(question)
    screen.unmount()
    return question !== null
  }
  const first = { current: false }
  expect([first, first, { current: false }].map(isAsked)).toEqual([true, false, true])
})

test('a visitor is signed out before the sign-in screens open', () => {
  const navigate = jest.fn()
  setNavigation({ navigate } as unknown as Navigation)
  const onLogout = jest.fn()
  EventBus.on('auth/logout', onLogout)
  open(<AnonUserAuthenticationButtons paperId="map" />)
  press('Log In')
  expect(onLogout).toHaveBeenCalledWith(true, true, expect.any(Function))
  expect(navigate).not.toHaveBeenCalled()
  onLogout.mock.calls[0][2]()
  expect(navigate).toHaveBeenCalledWith({ routeName: 'Login', params: { fromPublicBoard: true } })
  EventBus.off('auth/logout', onLogout)
  setNavigation(null)
})
