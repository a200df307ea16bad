import { MapClient } from '../testing/MapClient'
import type { RelationshipModel } from './RelationshipModel'

let client: MapClient

afterEach(() => client.written())

test('the tree follows every change of a parent at once, silent ones too', async () => {
  client = await MapClient.start({
    idea: { type: 'mainidea' },
    a: { parentId: 'idea' },
    b: { parentId: 'idea' },
    c: { parentId: 'a' },
  })
  const { entityManager } = client
  const walk = () =>
    client
      .get('idea')
      .getDescendantModels(entityManager)
      .map(({ id }) => id)
  const seen: string[][] = []
  client.get('c').on('change:text', () => seen.push(walk()))
  const children = client.get('a').getChildModels(entityManager)
  expect(walk()).toEqual(['a', 'c', 'b'])
  entityManager.updateEntity({
    entity: client.get('c'),
    patches: client.get('c').beginEdit().update('text', 'x').update('parentId', 'b').getPatches(),
  })
  expect(seen).toEqual([['a', 'b', 'c']])
  client.get('c').set('parentId', 'a', { silent: true })
  expect(walk()).toEqual(['a', 'c', 'b'])
  entityManager.getCollection('PAPER_ITEM').remove('a', { silent: true })
  expect(walk()).toEqual(['b'])
  expect(children.map(({ id }) => id)).toEqual(['c'])
})

test('links in a circle end every walk', async () => {
  client = await MapClient.start({ a: { parentId: 'b' }, b: { parentId: 'a' } })
  const { entityManager } = client
  const item = client.get('a')
  item.relativeToAbsolute(entityManager)
  item.setTextColour(entityManager, 'red', undefined, true)
  expect(item.calculateDepth(entityManager)).toBe(1)
  expect(item.getBreadcrumbText(entityManager)).toBe('Plan /  / ')
})

test('folding the central idea folds each of its branches', async () => {
  client = await MapClient.start({
    idea: { type: 'mainidea' },
    a: { parentId: 'idea' },
    b: { parentId: 'idea' },
    c: { parentId: 'a' },
  })
  client.get('idea').setCollapsed(client.entityManager, true)
  expect(client.takeSent()).toEqual([
    ['a', ['/collapsed', true]],
    ['b', ['/collapsed', true]],
  ])
})

test('the path to a branch shows each text in the colour of its branch', async () => {
  const text = 'x'.repeat(31)
  client = await MapClient.start({
    idea: { type: 'mainidea', text: 'Idea', strokeColour: '#FFFFFF' },
    a: { parentId: 'idea', text, strokeColour: 'red' },
  })
  const { entityManager } = client
  const item = client.get('a')
  expect(item.getBreadcrumbText(entityManager, false)).toBe(`Idea / ${text}`)
  const separator = { text: ' / ', color: '#bed5e5' }
  expect(item.getFormattedBreadcrumbText(entityManager)).toEqual([
    { text: 'Plan', color: '#3c3f43' },
    separator,
    { text: 'Idea', color: '#bed5e5' },
    separator,
    { text: `${'x'.repeat(29)}…`, color: 'red' },
  ])
  item.updateLocal(entityManager, 'paperId', 'not held')
  expect(item.getFormattedBreadcrumbText(entityManager)[0]?.text).toBe('Unknown')
})

test('a relationship ends only at items that are there', async () => {
  client = await MapClient.start({ a: {}, line: { type: 'relationship' } })
  const line = client.get('line') as RelationshipModel
  line.setSourceId(client.entityManager, 'b')
  line.setTargetId(client.entityManager, null)
  expect(client.takeRefusals()).toEqual([
    ['source/target id must be existing model'],
    ['source/target id cannot be null'],
  ])
  line.setSourceId(client.entityManager, 'a')
  expect(client.takeSent()).toEqual([['line', ['/sourceId', 'a']]])
  expect(client.get('a').getRelationshipModels(client.entityManager)).toEqual([line])
})
