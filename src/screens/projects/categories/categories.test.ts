import type { GroupStyle } from '../../../models/boards/groupAttributes'
import { TaskClient } from '../../../models/testing/TaskClient'
import { ColorManager } from './ColorManager'
import { createCategory, readCategory, updateCategory } from './categoryChanges'
import { allStyles, changeParent, findGroupErrors, startGroupForm } from './groupForm'

const styles = (...numbers: number[]) => numbers.map((number) => `STYLE_${number}`)

test.each([
  [[], 1],
  [[1, 3], 2],
  [[1, 1, 2], 3],
  [[1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12], 1],
  [[1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 1], 2],
])('after the styles %j comes %d', (used, next) => {
  const manager = new ColorManager({ colors: allStyles, used: styles(...used) })
  expect(manager.getNextColor()).toBe(`STYLE_${next}`)
})

test('a colour can be avoided as long as there is another one', () => {
  const colors = new ColorManager({ colors: ['red', 'blue'], used: ['RED'] })
  expect(colors.getNextColor('Blue')).toBe('red')
  expect(new ColorManager({ colors: ['red'] }).getNextColor('red')).toBe('red')
  const one = new ColorManager({ colors: ['red', 'blue'] })
  expect([one.getNextColor('', true), one.getNextColor('', true)]).toEqual(['red', 'blue'])
})

const createClient = () => {
  const onBoard = { projectId: 'board' }
  const client = new TaskClient({
    PROJECT: { board: {}, other: {} },
    GROUP: {
      design: { ...onBoard, name: 'Design', style: 'STYLE_3', listPosition: 0 },
      sketches: {
        ...onBoard,
        name: 'Sketches',
        style: 'STYLE_3',
        parentId: 'design',
        listPosition: 512,
      },
      rough: { ...onBoard, name: 'Rough', style: 'STYLE_3', parentId: 'sketches' },
      sale: { ...onBoard, name: 'Sale', style: 'STYLE_1', listPosition: 1024 },
      old: { ...onBoard, name: 'Old', style: 'STYLE_2', listPosition: 4096, archived: true },
      elsewhere: { projectId: 'other', style: 'STYLE_2' },
    },
  })
  client.get('PROJECT', 'board').loaded = true
  return client
}

const board = { projectId: 'board' }

test('the form begins with what the category has', () => {
  const { entityManager } = createClient()
  const add = { viewType: 'ADD_GROUP_TO_PROJECT', ...board } as const
  expect(startGroupForm(add, entityManager)).toMatchObject({
    groupName: '',
    groupStyle: 'STYLE_2',
    parentGroupId: null,
  })
  const edit = { viewType: 'EDIT_GROUP', ...board, groupId: 'rough' } as const
  const form = startGroupForm({ ...edit, initialParentGroupId: 'sketches' }, entityManager)
  expect(form).toMatchObject({
    groupName: 'Rough',
    groupStyle: 'STYLE_3',
    parentGroupId: 'sketches',
  })
  // "None" gives the next colour that is free, not the one before.
  expect(changeParent(form, null, null).groupStyle).toBe('STYLE_2')
  expect(changeParent(form, 'sale', 'STYLE_1')).toMatchObject({ groupStyle: 'STYLE_1' })
})

test('what others have taken away meanwhile is asked for again', () => {
  const { entityManager } = createClient()
  const input = { viewType: 'EDIT_GROUP', ...board, groupId: 'sketches' } as const
  const find = (parentGroupId: string | null, groupName = 'A', groupStyle = 'STYLE_1') => {
    const values = { groupName, groupStyle: groupStyle as GroupStyle, parentGroupId }
    return Object.keys(findGroupErrors(values, input, entityManager))
  }
  expect([find(null), find('sale')]).toEqual([[], []])
  for (const id of ['old', 'gone', 'elsewhere', 'sketches', 'rough']) {
    expect(find(id)).toEqual(['parentGroupId'])
  }
  expect(find(null, '  ', 'STYLE_13')).toEqual(['groupName', 'groupStyle'])
})

test('a new category stands behind all others, a sub-category behind those beside it', () => {
  const client = createClient()
  const values = { groupName: 'New', groupStyle: 'STYLE_4', parentGroupId: null } as const
  createCategory('board', values, client.entityManager)
  createCategory('board', { ...values, parentGroupId: 'design' }, client.entityManager)
  expect(createCategory('gone', values, client.entityManager)).toBeUndefined()
  const made = { name: 'New', style: 'STYLE_4', projectId: 'board', createdBy: 'me' }
  expect(client.takeSent()).toEqual([
    ['GROUP', expect.objectContaining({ ...made, parentId: null, listPosition: 2048 })],
    ['GROUP', expect.objectContaining({ ...made, parentId: 'design', listPosition: 1536 })],
  ])
})

test('only what the user has changed is sent, and never what others want otherwise by now', () => {
  const client = createClient()
  const group = client.get('GROUP', 'sale')
  const opened = readCategory(group)
  const same = { groupName: 'Sale', groupStyle: 'STYLE_1', parentGroupId: null } as const
  group.set('style', 'STYLE_9')
  updateCategory(group, opened, same, client.entityManager)
  expect(client.takeSent()).toEqual([])
  updateCategory(
    group,
    opened,
    {
      ...same,
      groupName: 'Sold',
      parentGroupId: 'design',
    },
    client.entityManager,
  )
  expect(client.takeSent()).toEqual([['sale', ['/name', 'Sold'], ['/parentId', 'design']]])
  client.entityManager.getCollection('GROUP').remove(group)
  updateCategory(group, opened, { ...same, groupName: 'Back' }, client.entityManager)
  expect(client.takeSent()).toEqual([])
  // The board was only fetched anew.
  client.hold({ GROUP: { sale: { ...board, name: 'Sale', style: 'STYLE_9' } } })
  updateCategory(group, opened, { ...same, groupName: 'Back' }, client.entityManager)
  expect(client.takeSent()).toEqual([['sale', ['/name', 'Back']]])
})
