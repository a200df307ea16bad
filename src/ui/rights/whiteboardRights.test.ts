import type { PermissionMap } from '../../entities/Permissions'
import { TaskClient } from '../../models/testing/TaskClient'
import { alerts } from '../../platform/alerts/index.node'
import {
  hasItemRight,
  type ItemRight,
  mayDeleteItem,
  mayDeleteItemComment,
  mayEditContent,
  mayEditItem,
} from './whiteboardRights'

const NO = { value: 'NO', reason: 'PROJECT_ARCHIVED' } as const
const DESCRIBE = 'projectBoard/projectBoardItem/update/description'
const DELETE = 'projectBoard/projectBoardItem/update/deleted'

const open = (group: string, permissions?: PermissionMap) => {
  const members = [{ _id: 'm', userId: 'me', permissionGroup: group }]
  const client = new TaskClient({
    PROJECT_BOARD: { board: { members, permissions } },
    PROJECT_BOARD_ITEM: { note: { type: 'note', projectBoardId: 'board', createdBy: 'me' } },
  })
  const surroundings = { entityManager: client.entityManager, t: String as never }
  return { item: client.get('PROJECT_BOARD_ITEM', 'note'), surroundings }
}

test.each<[string, string, PermissionMap | undefined, ItemRight[]]>([
  [
    'a map that allows all',
    'DEFAULT',
    { projectBoard: { value: 'YES' } },
    ['edit', 'update/deleted', 'update/description'],
  ],
  [
    'whoever may only read',
    'READ_ONLY',
    { projectBoard: { value: 'YES' } },
    ['update/description'],
  ],
  ['an archived whiteboard', 'ADMIN', { projectBoard: NO }, []],
  [
    'a map that is silent on items',
    'DEFAULT',
    { 'projectBoard/update': NO },
    ['edit', 'update/deleted'],
  ],
  ['no map', 'DEFAULT', undefined, ['edit', 'update/deleted']],
  [
    'a right of the maker',
    'DEFAULT',
    { [DESCRIBE]: { value: 'CREATED_BY' } },
    ['edit', 'update/deleted', 'update/description'],
  ],
])('what may be done to an item: %s', (_, group, permissions, expected) => {
  const { item, surroundings } = open(group, permissions)
  const rights: ItemRight[] = ['edit', 'update/deleted', 'update/description']
  expect(rights.filter((right) => hasItemRight(item, right, surroundings.entityManager))).toEqual(
    expected,
  )
  alerts.length = 0
  expect(rights.filter((right) => mayEditItem(item, right, surroundings))).toEqual(expected)
  // Never the one about an archived task board.
  const refusals = alerts.map(({ title }) => title)
  expect(refusals).toEqual(Array(rights.length - expected.length).fill('Sorry'))
})

const GENERAL = "You don't have permission to perform this action."
const OTHERS = 'Somebody else has created part of this. You can only delete what you have created.'

test.each<[string, object, inside: string, told: string | undefined]>([
  ['their own', {}, 'me', undefined],
  ['one of somebody else', { createdBy: 'ann' }, 'me', GENERAL],
  ['a collection with notes of others', { group: true }, 'ann', OTHERS],
  ['a list with entries of others', { type: 'list' }, 'ann', OTHERS],
  ['a section, whose notes stay', { type: 'section' }, 'ann', undefined],
])('who may delete only their own deletes %s', (_, attributes, createdBy, told) => {
  const item = { type: 'note', projectBoardId: 'board', createdBy: 'me' }
  const client = new TaskClient({
    PROJECT_BOARD: { board: { permissions: { [DELETE]: { value: 'CREATED_BY' } } } },
    PROJECT_BOARD_ITEM: {
      item: { ...item, ...attributes },
      inside: { ...item, createdBy, parentId: 'item' },
    },
  })
  alerts.length = 0
  const surroundings = { entityManager: client.entityManager, t: String as never }
  const isAllowed = mayDeleteItem(client.get('PROJECT_BOARD_ITEM', 'item'), surroundings)
  expect([isAllowed, alerts[0]?.message]).toEqual([!told, told])
})

test('a comment is deleted by its writer, or by whoever looks after the whiteboard', () => {
  const RIGHT = 'projectBoard/projectBoardItem/update/comments/remove'
  const by = (addedBy: string) => ({ _id: 'c', addedBy, addedAt: '', text: '' })
  const check = (value: 'YES' | 'ADDED_BY') => {
    const { item, surroundings } = open('DEFAULT', { [RIGHT]: { value } })
    return ['me', 'ann'].map((writer) =>
      mayDeleteItemComment(item, by(writer), surroundings.entityManager),
    )
  }
  expect([check('ADDED_BY'), check('YES')]).toEqual([
    [true, false],
    [true, true],
  ])
})

test('nothing is put on a whiteboard that has gone, and nobody is told of rights', () => {
  const { item, surroundings } = open('DEFAULT')
  const boards = surroundings.entityManager.getCollection('PROJECT_BOARD')
  const board = item.getProjectBoard(surroundings.entityManager)
  if (!board) throw new Error('It is held')
  expect(mayEditContent(board, surroundings)).toBe(true)
  boards.remove(board)
  alerts.length = 0
  expect([mayEditContent(board, surroundings), alerts]).toEqual([false, []])
})
