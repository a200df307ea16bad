import { i18n } from '../../../i18n/i18n'
import { LiveTaskList } from '../../../models/tasks/LiveTaskList'
import { TaskClient } from '../../../models/testing/TaskClient'
import { alerts } from '../../../platform/alerts/index.node'
import type { BoardColumnData } from '../../../ui/board/boardTypes'
import { Item } from '../../../ui/board/Item'
import { listCategoryColumns } from './categoryTree'
import { dropInCategory, getWorkflowColumns, placeInCategories } from './workflowColumns'

const YES = { project: { value: 'YES' } }
const onBoard = { projectId: 'board' }
const task = (groupId: string | null, projectListPosition: number | null, more = {}) => ({
  ...onBoard,
  groupId,
  projectListPosition,
  ...more,
})

function createClient(permissions: object = YES) {
  const client = new TaskClient({
    PROJECT: { board: { permissions }, other: {} },
    GROUP: {
      late: { ...onBoard, name: 'Late', listPosition: 2048 },
      c: { ...onBoard, name: 'C', listPosition: 0 },
      beta: { ...onBoard, name: 'beta', parentId: 'c' },
      Alpha: { ...onBoard, name: 'Alpha', parentId: 'c' },
      inner: { ...onBoard, name: 'Inner', parentId: 'Alpha' },
      old: { ...onBoard, name: 'Old', listPosition: 1, archived: true },
      below: { ...onBoard, name: 'Below', parentId: 'old' },
      // Two devices have put them into each other.
      ring: { ...onBoard, name: 'Ring', parentId: 'link', listPosition: 4096 },
      link: { ...onBoard, name: 'Link', parentId: 'ring', listPosition: 8192 },
    },
    TASK: {
      T5: task('c', 4096),
      T1: task('c', 0),
      T2: task('late', 1024),
      T3: task(null, 2048),
      T4: task('beta', 3072),
      T6: task('inner', 512, { name: 'Saw' }),
      T7: task('link', 700),
      archived: task('c', 10, { status: 'ARCHIVED' }),
      'put away': task('below', 10),
      'not placed': task('c', null),
      elsewhere: { projectId: 'other', projectListPosition: 0 },
    },
  })
  client.get('PROJECT', 'board').loaded = true
  return client
}

const readRows = ({ rows }: Pick<BoardColumnData, 'rows'>) => rows.map(({ id }) => id).join(' ')

function readColumns(client: TaskClient, showsInside: boolean, filterState = {}): string[] {
  const { value: placed } = new LiveTaskList(
    client.entityManager,
    placeInCategories('board', filterState),
  )
  const categories = listCategoryColumns('board', client.entityManager)
  const columns = getWorkflowColumns({ categories, showsInside, placed, onEditGroup: () => {} })
  return columns.flatMap(({ id, group, subGroups = [], ...column }) => [
    `${id} ${group?.id ?? '-'}: ${readRows(column)}`,
    ...subGroups.map(
      (each) =>
        `${each.id} ${'>'.repeat(each.group.level ?? 0)}${each.group.id}: ${readRows(each)}`,
    ),
  ])
}

test('each category has its column, with those inside of it under headers of their own', () => {
  const client = createClient()
  expect(readColumns(client, true)).toEqual([
    '1 c: T1 T5',
    '5 >Alpha: ',
    '6 >>inner: T6',
    '7 >beta: T4',
    '2 late: T2',
    '3 ring: ',
    '8 >link: T7',
    '4 -: T3',
  ])
  expect(readColumns(client, false)).toEqual([
    '1 c: T1 T6 T4 T5',
    '2 late: T2',
    '3 ring: T7',
    '4 -: T3',
  ])
  expect(readColumns(client, false, { keywords: ['saw'] })[0]).toBe('1 c: T6')
})

function drop(
  client: TaskClient,
  id: string,
  targetId: string | null,
  previousItemId?: string | number,
  nextItemId?: string | number,
): unknown[] {
  const dragged = client.get('TASK', id)
  const draggedItem = new Item({ id, task: dragged, groupId: dragged.get('groupId') })
  const event = { srcId: undefined, targetId, draggedItem, previousItemId, nextItemId }
  const surroundings = {
    entityManager: client.entityManager,
    navigation: { navigate() {} },
    t: i18n.t,
  }
  dropInCategory(event, 'board', surroundings)
  return client.takeSent()
}

test('a card lies between those beside it, whatever stands between them in other columns', () => {
  const client = createClient()
  client.entityManager
    .getCollection('TASK')
    .remove([client.get('TASK', 'T6'), client.get('TASK', 'T7')])
  expect(drop(client, 'T5', 'c', 'T1', 'T4')).toEqual([
    ['T5', ['/position', null], ['/projectListPosition', 512]],
  ])
  expect(drop(client, 'T5', 'c', 'T1', 'T4')).toEqual([])
  // Headers are no neighbours.
  expect(drop(client, 'T3', 'late', 7, 'T2')).toEqual([
    ['T3', ['/groupId', 'late'], ['/position', null], ['/projectListPosition', 768]],
  ])
  expect(drop(client, 'T3', null)).toEqual([
    ['T3', ['/groupId', null], ['/position', null], ['/projectListPosition', 4096]],
  ])
})

test('who may only read is told so, and nothing moves', () => {
  const client = createClient({ project: { value: 'NO', reason: 'NOT_ALLOWED' } })
  expect(drop(client, 'T5', 'late')).toEqual([])
  expect(alerts.splice(0)).toHaveLength(1)
})

test('a card that somebody has moved to another board comes back only if it may leave that one', () => {
  const client = createClient()
  const ownOnly = { 'project/task/update/projectId': { value: 'CREATED_BY' } }
  client.get('PROJECT', 'other').set({ permissions: { ...YES, ...ownOnly } } as never)
  expect(drop(client, 'elsewhere', 'late')).toEqual([])
  expect(alerts.splice(0)).toHaveLength(1)
  client.get('TASK', 'elsewhere').set({ createdBy: 'me' })
  expect(drop(client, 'elsewhere', 'late')).toHaveLength(1)
})
