import { TaskClient } from '../testing/TaskClient'
import { type SortChoice, sortDocuments, storeOrder } from './documentOrders'

const at = (day: number) => `2024-05-0${day}T10:00:00.000Z`

const open = () => {
  const client = new TaskClient({
    USER: {
      me: {
        projectSettings: [{ projectId: 'b', listPosition: 0, colour: 'red' }],
        projectSettings2: { a: { lastOpenedAt: at(1) }, c: { lastOpenedAt: at(2) } },
      },
    },
    PROJECT: {
      a: { name: 'Oak', createdAt: at(1) },
      b: { name: 'ash', createdAt: at(3), lastUpdatedAt: at(4) },
      c: { name: 'Elm', createdAt: at(2), lastUpdatedAt: at(5) },
    },
  })
  return {
    client,
    user: client.get('USER', 'me'),
    boards: client.entityManager.getCollection('PROJECT'),
  }
}

test.each<[SortChoice['sortBy'], string, string]>([
  ['custom', 'abc', 'cba'],
  ['alphabetical', 'bca', 'acb'],
  ['created', 'bca', 'acb'],
  ['opened', 'cab', 'bac'],
  ['updated', 'cba', 'abc'],
])('sorted by "%s"', (sortBy, ascending, descending) => {
  const { user, boards } = open()
  const sort = (sortDirection: SortChoice['sortDirection']) =>
    sortDocuments(boards, { sortBy, sortDirection }, user)
      .map(({ id }) => id)
      .join('')
  expect([sort('asc'), sort('desc')]).toEqual([ascending, descending])
})

test('an order by hand counts from the end that the user calls first, and keeps what else is known', () => {
  const { client, user, boards } = open()
  const shown = ['c', 'b', 'a'].map((id) => client.get('PROJECT', id))
  storeOrder(shown, 'desc', client.entityManager)
  const places = [
    { projectId: 'a', listPosition: 0 },
    { projectId: 'b', listPosition: 1, colour: 'red' },
    { projectId: 'c', listPosition: 2 },
  ]
  expect(client.takeSent()).toEqual([['me', ['/projectSettings', places]]])
  expect(boards.getActiveProjects(user).models.map(({ id }) => id)).toEqual(['a', 'b', 'c'])
})
