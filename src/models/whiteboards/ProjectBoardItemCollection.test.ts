import { ProjectBoardItemCollection } from './ProjectBoardItemCollection'

const item = (_id: string, parentId: string | null, attributes = {}) => ({
  _id,
  parentId,
  type: 'note' as const,
  projectBoardId: 'board',
  createdAt: `2024-01-0${_id}T00:00:00.000Z`,
  ...attributes,
})

const ids = (items: ProjectBoardItemCollection) => items.map(({ id }) => id).join('')

test('items by whiteboard, parent and kind, oldest first', () => {
  const items = new ProjectBoardItemCollection([
    item('2', '1', { listPosition: 1 }),
    item('1', null, { type: 'section' }),
    item('3', '1', { type: 'text' }),
    item('4', null),
    item('5', null, { projectBoardId: 'other' }),
  ])
  items.add(item('6', 'missing', { type: 'image' }))
  expect(ids(items.filterByProjectBoardId('board'))).toBe('12346')
  expect(ids(items.filterByParentId(null))).toBe('145')
  expect(ids(items.filterRootsByProjectBoardId('board'))).toBe('14')
  expect(ids(items.filterRootsByProjectBoardIdAndNotType('board', 'note'))).toBe('1')
  expect(ids(items.filterByProjectBoardIdAndTypes('board', ['text', 'image']))).toBe('36')
  expect(ids(items.filterChildModelsByIdAndType('1', 'text'))).toBe('3')
  expect(ids(items.filterOutOrphansForProjectBoardId('board'))).toBe('236')
  expect(ids(items.filterByIds(['4', '2', 'missing']).excludeProjectBoardItem('2'))).toBe('4')
  expect(ids(items.filterChildModelsById('1').orderByListPosition())).toBe('32')
  const parentsOf = (id: string) => items.getParentIds(items.get(id) as never)
  expect([parentsOf('2'), parentsOf('6')]).toEqual([['1'], []])
})

test('an item whose time is mended lies where everybody else sees it', () => {
  const items = new ProjectBoardItemCollection([
    item('1', null),
    item('2', '1'),
    item('3', '1'),
    item('4', '1'),
  ])
  const readOrder = () => [ids(items), ids(items.filterByParentId('1'))]
  expect(readOrder()).toEqual(['1234', '234'])
  items.get('4')?.set('createdAt', item('2', null).createdAt)
  expect(readOrder()).toEqual(['1243', '243'])
  items.get('2')?.set('createdAt', item('5', null).createdAt)
  expect(readOrder()).toEqual(['1432', '432'])
})
