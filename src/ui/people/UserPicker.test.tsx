import { act, fireEvent, render, screen, within } from '@testing-library/react-native'
import { appInstance } from '../../app/appInstance'
import { EntityManager } from '../../entities/EntityManager'
import { addCollections } from '../../models/collections'
import type { UserContact } from '../../models/people/userAttributes'
import { KitProvider } from '../kit/KitProvider'
import { UserPicker, type UserPickerProps } from './UserPicker'

const store = new EntityManager({ service: null as never, outboundMessageManager: null as never })
addCollections(store)
appInstance.controller = { entityManager: store } as never
const users = store.getCollection('USER')

const contacts: UserContact[] = [
  { userId: 'bob', status: 'CURRENT' },
  { userId: 'Alice', status: 'INVITE_SENT' },
  { userId: 'hidden', status: 'CURRENT', hidden: true },
  { userId: 'blocked', status: 'CURRENT', blockedBy: 'me' },
  { userId: 'suggested', status: 'SUGGESTED' },
  { userId: 'inviting', status: 'INVITE_RECEIVED' },
  { userId: 'never loaded', status: 'CURRENT' },
]
for (const { userId } of contacts.slice(0, -1)) {
  users.add(users.build({ _id: userId, fullname: userId }))
}
users.add(users.build({ _id: 'me', fullname: 'Mia Berg', contacts }))
store.user = users.get('me') ?? null

const show = (props: UserPickerProps) =>
  render(
    <KitProvider>
      <UserPicker label="Whose" {...props} />
    </KitProvider>,
  )

const readRow = (text: string) => within(screen.getByRole('combobox')).getByText(text)

test('offers the user and the contacts by name, and hears of each choice before it closes', () => {
  const told: string[] = []
  show({
    selectedValue: 'bob',
    onChange: (value) => told.push(value),
    onClose: () => told.push('closed'),
  })
  readRow('bob')
  fireEvent.press(screen.getByRole('combobox'))
  const options = screen.getAllByRole('option')
  const names = ['Anybody', 'Unassigned', 'Mia Berg (Me)', 'Alice', 'bob']
  expect(options).toHaveLength(names.length)
  names.forEach((name, index) => {
    within(options[index] as (typeof options)[0]).getByText(name)
  })
  fireEvent.press(screen.getByRole('option', { name: 'bob' }))
  expect(told).toEqual(['bob', 'closed'])
  expect(screen.queryAllByRole('option')).toEqual([])
})

test('the closed row finds a new contact, but nobody who is not offered', () => {
  show({ selectedValue: 'suggested' })
  readRow('Choose a user')
  act(() => void store.user?.set('contacts', [{ userId: 'suggested', status: 'CURRENT' }]))
  readRow('suggested')
  screen.unmount()
  show({ selectedValue: UserPicker.specialSelectors.ASSIGNED_ANYBODY, showSpecialSelectors: false })
  readRow('Choose a user')
})
