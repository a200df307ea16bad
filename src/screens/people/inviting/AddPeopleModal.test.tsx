import { act, cleanup, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { TaskClient } from '../../../models/testing/TaskClient'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { touch } from '../../../ui/testing/touch'
import { Toast } from '../../../ui/widgets/Toast'
import { AddPeopleModal } from './AddPeopleModal'

jest.mock('../../../ui/animation/VectorAnimation', () => ({ VectorAnimation: () => null }))

let client: TaskClient

beforeEach(async () => {
  client = new TaskClient({
    USER: {
      me: { fullname: 'Mia', email: 'me@x.io' },
      ann: { fullname: 'Ann', email: 'ann@x.io' },
      bo: { fullname: 'Bo', email: 'bo@x.io' },
      cy: { fullname: 'Cy', email: 'cy@x.io' },
    },
  })
  await client.start()
  client.entityManager.user?.set('contacts', [
    { userId: 'ann', status: 'CURRENT', hidden: true },
    { userId: 'bo', status: 'CURRENT', hidden: true, blockedBy: 'me' },
  ])
  appInstance.controller = { entityManager: client.entityManager } as never
})

afterEach(async () => {
  cleanup()
  await client.written()
})

const turn = () => act(() => new Promise<void>((resolve) => setImmediate(resolve)))

const draw = (isVisible = true) => (
  <KitProvider>
    <AddPeopleModal isVisible={isVisible} onClose={() => {}} />
  </KitProvider>
)

const emails = () => client.messages.map(({ data }) => (data as { emails?: string[] }).emails)

test('who was invited is listed once the server knows them, until the dialog is done', async () => {
  const { rerender } = render(draw())
  const field = () => screen.getByLabelText('Add by email address')
  const submit = async (address: string) => {
    fireEvent.changeText(field(), address)
    fireEvent(field(), 'submitEditing')
    await turn()
  }
  await submit('cy')
  expect(screen.getByText('Invalid email address')).toBeTruthy()
  const show = jest.spyOn(Toast, 'show').mockReturnValue()
  await submit('<ANN@x.io>;')
  expect(show).toHaveBeenCalledWith('ann@x.io is already a contact')
  expect(client.messages).toEqual([])
  await submit('cy@x.io')
  expect(emails()).toEqual([['cy@x.io']])
  fireEvent.press(screen.getByText('Contact invite sent'))
  act(() => {
    const contacts = client.entityManager.user?.get('contacts') ?? []
    client.entityManager.user?.set('contacts', [
      ...contacts,
      { userId: 'cy', status: 'INVITE_SENT' },
    ])
  })
  await turn()
  expect(screen.getByText('1 contact invited')).toBeTruthy()
  expect(screen.getByText('Cy')).toBeTruthy()
  // The back button keeps what was begun, the dialog's own buttons don't.
  fireEvent.changeText(field(), 'di')
  rerender(draw(false))
  rerender(draw())
  expect(field().props.value).toBe('di')
  fireEvent.press(screen.getByText('DONE'))
  expect(field().props.value).toBe('')
  expect(screen.queryByText('Cy')).toBeNull()
})

test('hidden and blocked contacts can be taken back, one press at a time', async () => {
  render(draw())
  await turn()
  touch(screen.getByText('Ann'))
  await turn()
  expect(screen.queryByText('Hidden contacts')).toBeNull()
  expect(client.entityManager.user?.getContact('ann')?.hidden).toBe(false)
  // The second half of a double press meets the row that has moved up.
  touch(screen.getByText('Unblock'))
  expect(client.entityManager.user?.hasUserBlockedContact('bo')).toBe(true)
  touch(screen.getByText('Unblock'))
  await turn()
  expect(screen.queryByText('Bo')).toBeNull()
  expect(client.entityManager.user?.getContact('bo')).toMatchObject({
    hidden: false,
    blockedBy: null,
  })
})

test('people who are picked at Google are invited together', async () => {
  const contacts = ['ANN@x.io', 'eve@x.io', 'flo@x.io', 'gus@x.io'].map((email) => ({ email }))
  jest.spyOn(client.entityManager.getGoogle(), 'getGoogleContacts').mockImplementation((done) => {
    setImmediate(() => done({ status: 200, body: { contacts } }))
    return { abort() {} }
  })
  render(draw())
  fireEvent.press(screen.getByLabelText('Google Contacts'))
  await turn()
  expect(screen.queryByText('ann')).toBeNull()
  for (const name of ['eve', 'flo', 'gus', 'eve']) fireEvent.press(screen.getByText(name))
  fireEvent.changeText(screen.getByLabelText('Filter by name or email address'), 'flo')
  expect(screen.queryByText('gus')).toBeNull()
  fireEvent.press(screen.getByText('SEND INVITES'))
  await turn()
  expect(emails()).toEqual([['flo@x.io', 'gus@x.io']])
  expect(screen.getByText('2 invites sent')).toBeTruthy()
})
