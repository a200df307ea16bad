import { TaskClient } from '../../../models/testing/TaskClient'
import { alerts } from '../../../platform/alerts/index.node'
import { createBlock, createContent } from '../../../text/richText/draftContent'
import { createListRow, hasChanged, readRows, saveRows } from './listRows'

const entry = (
  name: string | null,
  minute: number,
  listPosition: number | null = null,
): object => ({
  type: 'list_item',
  projectBoardId: 'wall',
  parentId: 'list',
  name,
  listPosition,
  createdAt: `2024-01-01T00:0${minute}:00.000Z`,
})

function open(entries: Record<string, object>) {
  const list = { type: 'list', projectBoardId: 'wall' }
  const client = new TaskClient({ PROJECT_BOARD_ITEM: { list, ...entries } })
  client.takeSent()
  const item = client.get('PROJECT_BOARD_ITEM', 'list')
  const before = readRows(item, client.entityManager)
  return {
    client,
    before,
    save: (rows = before) =>
      saveRows(item, before, rows, { entityManager: client.entityManager, t: String as never }),
  }
}

test('what others do with a list meanwhile stays', () => {
  const { client, before, save } = open({
    mine: entry('A', 1),
    theirs: entry('B', 2),
    lost: entry('C', 3),
    gone: entry('D', 4, 7),
  })
  const [mine, theirs, lost] = before
  const get = (id: string) => client.get('PROJECT_BOARD_ITEM', id)
  get('theirs').set({ name: 'Better' })
  get('lost').set({ deleted: true })
  client.hold({ PROJECT_BOARD_ITEM: { late: entry('E', 5, 9) } })

  const added = [createListRow('x '), createListRow(' ')]
  save([{ id: 'mine', name: ' A1 ' }, theirs, lost, ...added].filter((row) => row !== undefined))
  expect(mine?.name).toBe('A')
  const [renamed, deleted, first, second, ...rest] = client.takeSent() as [string, object][]
  expect([renamed, deleted, rest]).toEqual([
    ['mine', ['/name', 'A1']],
    ['gone', ['/deleted', true]],
    [],
  ])
  const common = { type: 'list_item', parentId: 'list', listPosition: 10, layer: 1 }
  expect([first?.[1], second?.[1]]).toEqual([
    expect.objectContaining({ ...common, _id: added[0]?.id, name: 'x' }),
    expect.objectContaining({ ...common, _id: added[1]?.id, name: '' }),
  ])
  const children = client.entityManager.getCollection('PROJECT_BOARD_ITEM').getChildren('list')
  expect(children.map((child) => child.getName())).toEqual(['A1', 'Better', 'E', 'x', ''])
  expect([save(), save([{ id: 'lost', name: 'C1' }])]).toEqual([[], ['C1']])
})

test('an entry in which somebody has written since the list was opened isn’t deleted', () => {
  const { client, save } = open({ eggs: entry('Eggs', 1), milk: entry('Milk', 2) })
  client.get('PROJECT_BOARD_ITEM', 'eggs').set({ name: 'Eggs, twelve, from the farm' })
  save([])
  expect(client.takeSent()).toEqual([['milk', ['/deleted', true]]])
})

test('without a change nothing is written', () => {
  const { client, before, save } = open({ a: entry('A ', 1), b: entry(null, 2) })
  expect(hasChanged(before, [...before])).toBe(false)
  save()
  expect(client.takeSent()).toEqual([])
})

test('an entry whose words are styled is renamed in both forms, in its style', () => {
  const write = (text: string) => ({
    entityMap: {},
    blocks: [expect.objectContaining({ text, inlineStyleRanges: [bold(text)] })],
  })
  const bold = ({ length }: string) => ({ offset: 0, length, style: 'BOLD' })
  const text = createContent([createBlock('Bread', [bold('Bread')])])
  const { client, before, save } = open({
    a: { ...entry('Toast', 1), text },
    b: { ...entry(null, 2), text },
  })
  expect(before.map(({ name }) => name)).toEqual(['Bread', 'Bread'])
  save([{ id: 'a', name: 'Butter ' }, ...before.slice(1)])
  expect(client.takeSent()).toEqual([
    ['a', ['/text', write('Butter')]],
    ['a', ['/name', 'Butter']],
  ])
})

test('entries that the user may no longer delete stay, and the user is told', () => {
  const { client, save } = open({
    own: { ...entry('A', 1), createdBy: 'me' },
    theirs: { ...entry('B', 2), createdBy: 'ann' },
  })
  const permissions = { 'projectBoard/projectBoardItem/update/deleted': { value: 'CREATED_BY' } }
  client.hold({ PROJECT_BOARD: { wall: { permissions } } })
  alerts.length = 0
  save([])
  expect(client.takeSent()).toEqual([['own', ['/deleted', true]]])
  expect(alerts.map(({ title }) => title)).toEqual(['Sorry'])
})
