import { i18n } from '../../../i18n/i18n'
import { LiveTaskList } from '../../../models/tasks/LiveTaskList'
import { TaskClient } from '../../../models/testing/TaskClient'
import { getUrgencyColumns, orderByBoard, placeByUrgency, placeOnAllBoards } from './urgencyColumns'

const mine = { assigned: [{ userId: 'me', byUserId: 'me', addedAt: '' }] }
const task = (projectId: string | null, urgencyListPosition: number | null, more = {}) => ({
  ...mine,
  projectId,
  urgencyListPosition,
  ...more,
})

const createClient = () =>
  new TaskClient({
    PROJECT: {
      first: { name: 'A', createdAt: '2024-01-02', members: [{ userId: 'me' }] },
      second: { name: 'B', createdAt: '2024-01-01', members: [{ userId: 'me' }] },
      archived: { archived: true },
    },
    GROUP: { old: { projectId: 'first', archived: true } },
    TASK: {
      B: task('first', 2048),
      A: task('first', 1024, { urgency: 'HIGH' }),
      C: task('second', 0),
      D: task('second', 512, { urgency: 'HIGH', assigned: [] }),
      E: task(null, null),
      'not placed': task('first', null),
      'put away': task('first', 0, { groupId: 'old' }),
      'on an old board': task('archived', 0),
    },
  })

test.each([
  ['of a board', placeByUrgency('first', {}), 'Normal B, Urgent A, Very Urgent '],
  ['of a person', placeOnAllBoards('me', {}), 'Normal E B C, Urgent A, Very Urgent '],
  ['of nobody', placeOnAllBoards('nobody', {}), 'Normal , Urgent D, Very Urgent '],
])('the tasks %s stand by their urgency, board after board', (_whose, choice, expected) => {
  const client = createClient()
  const placed = orderByBoard(
    new LiveTaskList(client.entityManager, choice).value,
    client.entityManager,
  )
  const columns = getUrgencyColumns(placed, i18n.t)
  const read = columns.map(({ label, rows }) => `${label} ${rows.map(({ id }) => id).join(' ')}`)
  expect(read.join(', ')).toBe(expected)
})
