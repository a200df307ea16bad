/*
 * Runs the deletions of boards and categories against a TaskClient and compares what they send
 * with what the rights allow when the answer is given. The deletion tests build a client, put the
 * question through ask, answer it with pressAlertButton and read the outcome from takeSent. The
 * list of alerts is shared by the tests, so it is emptied before each one.
 */
import { i18n } from '../../i18n/i18n'
import { TaskClient } from '../../models/testing/TaskClient'
import { alerts, pressAlertButton } from '../../platform/alerts/index.node'
import { mayOpenCategory } from '../../ui/rights/categoryRights'
import { deleteBoard } from './boardActions'
import { deleteCategory } from './categories/deleteCategory'

const YES = { project: { value: 'YES' } }
const NO = { project: { value: 'NO', reason: 'NOT_ALLOWED' } }

function createClient() {
  const client = new TaskClient({
    PROJECT: { board: { permissions: YES } },
    GROUP: {
      sale: { projectId: 'board' },
      // Gone already: it is in nobody's way.
      flyer: { projectId: 'board', parentId: 'sale', archived: true, createdBy: 'other' },
    },
    TASK: { shelf: { projectId: 'board', groupId: 'sale' } },
  })
  const board = client.get('PROJECT', 'board')
  const surroundings = {
    entityManager: client.entityManager,
    navigation: { navigate() {} },
    t: i18n.t,
  }
  const ask = {
    board: () => deleteBoard(board, surroundings),
    category: () => deleteCategory(client.get('GROUP', 'sale'), board, surroundings, () => {}),
  }
  return { client, board, surroundings, ask }
}

beforeEach(() => {
  alerts.length = 0
})

test.each([
  ['board', 'OK', ['board', ['/deleted', true]]],
  ['category', 'Yes', ['sale', ['/archived', true]]],
] as const)('a %s is deleted once, and only while one may', (kind, yes, sent) => {
  const { client, board, ask } = createClient()
  ask[kind]()
  // The right goes away between the question and the answer. The answer has to check again: it
  // sends nothing and ends in a second alert, Sorry.
  board.set('permissions', NO as never)
  pressAlertButton(yes)
  expect([alerts.at(-1)?.title, client.takeSent()]).toEqual(['Sorry', []])

  board.set('permissions', YES as never)
  // The same question is put twice before any answer. The first press sends the one change, and
  // the next press sends nothing more.
  ask[kind]()
  ask[kind]()
  pressAlertButton(yes)
  expect(client.takeSent()).toEqual([sent])
  pressAlertButton(yes)
  expect(client.takeSent()).toEqual([])
})

test('a category tells how many tasks go with it, and asks once, whatever others put in it meanwhile', () => {
  const { client, ask } = createClient()
  // Two tasks count: shelf lies in sale itself, lamp in lights, which lies in sale. The archived
  // sign is left out, so the message says 2.
  client.hold({
    GROUP: { lights: { projectId: 'board', parentId: 'sale' } },
    TASK: {
      lamp: { projectId: 'board', groupId: 'lights' },
      // The archive of the board goes on showing this one.
      sign: { projectId: 'board', groupId: 'sale', status: 'ARCHIVED' },
    },
  })
  ask.category()
  expect(alerts.at(-1)?.message).toMatch(/\n\nIts 2 tasks will disappear with it\.$/)
  // A task that arrives after the question neither brings a new question nor adds to what is sent:
  // the one change still names the category alone.
  client.hold({ TASK: { bulb: { projectId: 'board', groupId: 'lights' } } })
  pressAlertButton('Yes')
  expect(client.takeSent()).toEqual([['sale', ['/archived', true]]])
})

test.each([
  ['rename', 'update/name', true],
  ['delete', 'update/archived', true],
  ['do nothing with', 'create', false],
])('the form of a category that one may %s opens, or an alert says why not', (_, right, isOpen) => {
  const { client, board, surroundings } = createClient()
  // The entry for one right outweighs the general NO. With update/name or update/archived the form
  // opens without an alert; with create alone it stays shut and one alert appears.
  board.set('permissions', { ...NO, [`project/group/${right}`]: { value: 'YES' } } as never)
  expect(mayOpenCategory(client.get('GROUP', 'sale'), surroundings)).toBe(isOpen)
  expect(alerts).toHaveLength(isOpen ? 0 : 1)
})

test('where members may delete only their own, a category is its creator’s, with nothing of others in it', () => {
  const { client, board, ask } = createClient()
  // Grants a right only on what the user has created, here for the category and for the tasks in
  // it.
  const own = { value: 'CREATED_BY', reason: 'NOT_ALLOWED' }
  board.set('permissions', {
    'project/group/update/archived': own,
    'project/task/update/deleted': own,
  } as never)
  const titles = () => alerts.map(({ title }) => title)
  // Refused at first because the category isn't yet the user's, then because shelf is somebody
  // else's. Once both are the user's the question comes, although the archived flyer in it was
  // created by other.
  ask.category()
  client.get('GROUP', 'sale').set('createdBy', 'me')
  client.get('TASK', 'shelf').set('createdBy', 'other')
  ask.category()
  expect(titles()).toEqual(['Sorry', 'Sorry'])
  client.get('TASK', 'shelf').set('createdBy', 'me')
  ask.category()
  pressAlertButton('Yes')
  expect(client.takeSent()).toEqual([['sale', ['/archived', true]]])
})
