import { act, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../app/appInstance'
import { TaskClient } from '../../models/testing/TaskClient'
import { KitProvider } from '../../ui/kit/KitProvider'
import { SharedDocuments } from './SharedDocuments'

const members = (...ids: string[]) =>
  ids.map((userId) => ({
    _id: userId,
    userId,
    permissionGroup: 'DEFAULT',
    addedBy: 'me',
    addedAt: '',
  }))

test('whoever deletes their account reads what others lose with it', async () => {
  const client = new TaskClient({
    USER: { me: { fullname: 'Mia' }, ann: { fullname: 'Ann' }, ben: { fullname: 'Ben' } },
    PROJECT: {
      shared: { name: 'Garden', ownerUserId: 'me', members: members('me', 'ann', 'ben') },
      own: { name: 'Diary', ownerUserId: 'me', members: members('me') },
    },
    PAPER: { theirs: { name: 'Plans', ownerUserId: 'ann', members: members('me', 'ann') } },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  render(
    <KitProvider>
      <SharedDocuments />
    </KitProvider>,
  )
  expect(screen.getByText('Garden')).toBeTruthy()
  expect(screen.getByText('Ann, Ben')).toBeTruthy()
  expect(screen.queryByText(/Diary|Plans/)).toBeNull()
  // Others go on working meanwhile.
  await act(async () => {
    client.get('PROJECT', 'own').set('members', members('me', 'ann'))
    client.get('PROJECT', 'shared').set('members', members('me', 'ben'))
  })
  expect(screen.getByText('Diary')).toBeTruthy()
  expect(screen.getByText('Ben')).toBeTruthy()
})
