/*
 * Checks which class an item gets, what makes it refused, how the tree is walked, how style
 * spreads and what the filters and orders yield. Most items come from one helper whose ids double
 * as creation years. Many results are compared as joined ids, so '4312' states both which items
 * were found and in what order.
 */
import { TestClient } from '../../entities/testing/TestClient'
import { CategoryModel } from './CategoryModel'
import { IdeaModel } from './IdeaModel'
import { NodeModel } from './NodeModel'
import { PaperItemCollection } from './PaperItemCollection'
import { PaperItemModel } from './PaperItemModel'
import { RelationshipModel } from './RelationshipModel'

jest.spyOn(console, 'log').mockReturnValue()

/**
 * Id '2' gives the creation date 2002-01-01, so a higher digit means a younger item. The extra
 * attributes come last and override anything before them; ids that are letters need their own
 * `createdAt`.
 */
const branch = (_id: string, parentId: string | null, attributes = {}) => ({
  _id,
  parentId,
  type: 'node' as const,
  paperId: 'map',
  createdAt: `200${_id}-01-01`,
  ...attributes,
})

test.each([
  [IdeaModel, { type: 'mainidea', width: 130, height: 80, nodeHeight: 'medium-h' }],
  [NodeModel, { type: 'node', width: 130, height: 42, nodeHeight: 'auto-h', controlPoints: null }],
  [
    RelationshipModel,
    { type: 'relationship', width: 0, edgeStyle: 'dashed', arrowEndStyle: 'arrow' },
  ],
  [CategoryModel, { type: 'category', width: 130, height: 80, edgeStyle: null }],
])('%p is built for its type, with its own defaults', (Kind, defaults) => {
  const attributes = { type: defaults.type, paperId: 'map' } as { type: 'node'; paperId: string }
  const item = new PaperItemCollection([attributes]).first()
  expect(item).toBeInstanceOf(Kind)
  expect(item?.attributes).toMatchObject({ ...defaults, relative: null, strokeWidth: 8 })
})

test('an item that could never be shown is refused', () => {
  // The checks run in this order. NodeModel gets as far as the last one because its own defaults
  // supply the type.
  expect(() => new PaperItemModel()).toThrow('No properties defined for model')
  expect(() => new PaperItemModel({ paperId: 'map' })).toThrow('No type defined for model=')
  expect(() => new NodeModel({ text: 'x' })).toThrow('No paperId defined for model={"text":"x"}')
})

test('the tree is walked depth first, oldest branch first, also when links lead in a circle', () => {
  // Item 1 hangs on 4, 4 on 2 and 2 on 1, with 3 beside 2. From 1 the walk takes 2, then 4, drops
  // 1 where the circle closes, and ends with 3.
  const items = new PaperItemCollection([
    branch('3', '1'),
    branch('2', '1'),
    branch('4', '2'),
    branch('1', '4'),
  ])
  const walk = (id: string) => {
    const item = items.get(id)
    return item && items.getDescendants(item).map((each) => each.id)
  }
  expect(walk('1')).toEqual(['2', '4', '3'])
  expect(walk('4')).toEqual(['1', '2', '3'])
  // The nearest parent, 1, comes last.
  expect(items.getParentIds(items.get('3') as PaperItemModel)).toEqual(['2', '4', '1'])
})

test('a branch gives its whole subtree its style, on this device only', async () => {
  const client = new TestClient()
  await client.start()
  const { entityManager } = client
  const add = (attributes: object) =>
    entityManager.addEntity({
      entityType: 'PAPER_ITEM',
      attributes: { ...attributes },
      sendToServer: false,
    })
  const top = add(branch('1', null, { fillStartColour: '#111111' }))
  const child = add(branch('2', '1', { textColour: '#222222' }))
  const grandchild = add(branch('3', '2'))
  top.propagateStyling(entityManager)
  for (const item of [child, grandchild]) {
    // The child's own text colour is cleared too, since the top branch has none to give.
    expect(item.attributes).toMatchObject({ fillStartColour: '#111111', textColour: null })
  }
  expect(client.messages).toEqual([])
  await client.written()
})

test('the items of a mind map by their role in it', () => {
  const linkedEntities = [{ entityId: 'x', entityType: 'PAPER_ITEM' as const }]
  const items = new PaperItemCollection([
    branch('1', null, { type: 'mainidea' }),
    branch('2', '1', { data: { key: 'value' } }),
    branch('3', '2', { linkedEntities }),
    branch('4', null),
    branch('5', null, { type: 'relationship', sourceId: '2', targetId: '3' }),
    branch('6', null, { type: 'category' }),
    branch('7', '1', { paperId: 'other' }),
  ])
  const ids = (collection: PaperItemCollection) => collection.map(({ id }) => id).join('')
  expect(ids(items.filterOutOrphansForPaperId('map'))).toBe('123')
  expect(ids(items.filterByParentId(null))).toBe('1456')
  // Relationship 5 and central idea 1 are roots as well, but not of the types asked for.
  expect(ids(items.filterRootsByPaperIdAndTypes('map', ['node', 'category']))).toBe('46')
  expect(ids(items.filterByPaperIdAndNotType('map', 'node'))).toBe('156')
  expect(ids(items.filterRelationshipsById('3'))).toBe('5')
  expect(ids(items.filterByLinkedTaskId('x'))).toBe('3')
  // Item 3 is linked with another item, not a task, so it stays in; filterByLinkedTaskId finds it
  // all the same because that one compares ids alone.
  expect(ids(items.filterByNoTasks())).toBe('1234567')
  expect(ids(items.filterByDataKeyValue('key', 'value'))).toBe('2')
  expect(ids(items.filterChildModelsByIdAndType('1', 'node'))).toBe('27')
  expect(items.getModelForType({ type: 'constructor' })).toBeNull()
})

// Places are relative to the parent, with y growing downwards. The organic row starts at the top
// and goes right, bottom, left. In the box row the right side comes first, x = 0 included, in list
// order, and the left side follows backwards: 3, 4, 2, 1.
test.each([
  [
    'organic',
    [
      [0, 100],
      [-100, 0],
      [100, 0],
      [0, -100],
    ],
    '4312',
  ],
  [
    'box',
    [
      [-200, 0],
      [-200, 0],
      [200, 0],
      [0, 0],
    ],
    '3421',
  ],
])('in the style %s branches are ordered clockwise', (themeId, places, expected) => {
  const siblings = places.map(([x, y], index) =>
    branch(String(index + 1), 'idea', { relative: { x, y }, listPosition: index * 1024 }),
  )
  const items = new PaperItemCollection(siblings).orderByClockwise(themeId)
  expect(items.map(({ id }) => id).join('')).toBe(expected)
})

test('branches without a place are listed in the order in which they were added', () => {
  // Sorting by id would give 'abc'.
  const children = [
    branch('c', 'idea', { createdAt: '2001-01-01' }),
    branch('a', 'idea', { createdAt: '2002-01-01' }),
    branch('b', 'idea', { createdAt: '2003-01-01' }),
  ]
  const items = new PaperItemCollection(children).orderByClockwise('box')
  expect(items.map(({ id }) => id).join('')).toBe('cab')
})
