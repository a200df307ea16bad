import { TestClient } from '../entities/testing/TestClient'
import { CategoryModel } from './CategoryModel'
import { IdeaModel } from './IdeaModel'
import { NodeModel } from './NodeModel'
import { PaperItemCollection } from './PaperItemCollection'
import { PaperItemModel } from './PaperItemModel'
import { RelationshipModel } from './RelationshipModel'

jest.spyOn(console, 'log').mockReturnValue()

const branch = (_id: string, parentId: string | null, attributes = {}) => ({
  _id,
  parentId,
  type: 'node' as const,
  paperId: 'map',
  createdAt: _id,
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
  expect(() => new PaperItemModel()).toThrow('No properties defined for model')
  expect(() => new PaperItemModel({ paperId: 'map' })).toThrow('No type defined for model=')
  expect(() => new NodeModel({ text: 'x' })).toThrow('No paperId defined for model={"text":"x"}')
})

test('the tree is walked depth first, oldest branch first, also when links lead in a circle', () => {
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
  expect(items.getParentIds(items.get('3') as PaperItemModel)).toEqual(['2', '4', '1'])
})

test('a branch gives its whole subtree its style, on this device only', async () => {
  const client = new TestClient()
  await client.start()
  const { em } = client
  const add = (attributes: object) =>
    em.addEntity({ entityType: 'PAPER_ITEM', attributes: { ...attributes }, sendToServer: false })
  const top = add(branch('1', null, { fillStartColour: '#111111' }))
  const child = add(branch('2', '1', { textColour: '#222222' }))
  const grandchild = add(branch('3', '2'))
  top.propagateStyling(em)
  for (const item of [child, grandchild]) {
    expect(item.attributes).toMatchObject({ fillStartColour: '#111111', textColour: null })
  }
  expect(client.messages).toEqual([])
  await client.written()
})
