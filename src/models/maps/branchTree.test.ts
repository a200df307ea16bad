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
  const { em } = client
  const walk = () =>
    client
      .get('idea')
      .getDescendantModels(em)
      .map(({ id }) => id)
  const seen: string[][] = []
  client.get('c').on('change:text', () => seen.push(walk()))
  const children = client.get('a').getChildModels(em)
  expect(walk()).toEqual(['a', 'c', 'b'])
  em.updateEntity({
    entity: client.get('c'),
    patches: client.get('c').beginEdit().update('text', 'x').update('parentId', 'b').getPatches(),
  })
  expect(seen).toEqual([['a', 'b', 'c']])
  client.get('c').set('parentId', 'a', { silent: true })
  expect(walk()).toEqual(['a', 'c', 'b'])
  em.getCollection('PAPER_ITEM').remove('a', { silent: true })
  expect(walk()).toEqual(['b'])
  expect(children.map(({ id }) => id)).toEqual(['c'])
})

test('links in a circle end every walk', async () => {
  client = await MapClient.start({ a: { parentId: 'b' }, b: { parentId: 'a' } })
  const { em } = client
  const item = client.get('a')
  item.relativeToAbsolute(em)
  item.setTextColour(em, 'red', undefined, true)
  expect(item.calculateDepth(em)).toBe(1)
  expect(item.getBreadcrumbText(em)).toBe('Plan /  / ')
})

test('folding the central idea folds each of its branches', async () => {
  client = await MapClient.start({
    idea: { type: 'mainidea' },
    a: { parentId: 'idea' },
    b: { parentId: 'idea' },
    c: { parentId: 'a' },
  })
  client.get('idea').setCollapsed(client.em, true)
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
  const { em } = client
  const item = client.get('a')
  expect(item.getBreadcrumbText(em, false)).toBe(`Idea / ${text}`)
  const separator = { text: ' / ', color: '#bed5e5' }
  expect(item.getFormattedBreadcrumbText(em)).toEqual([
    { text: 'Plan', color: '#3c3f43' },
    separator,
    { text: 'Idea', color: '#bed5e5' },
    separator,
    { text: `${'x'.repeat(29)}…`, color: 'red' },
  ])
  item.updateLocal(em, 'paperId', 'not held')
  expect(item.getFormattedBreadcrumbText(em)[0]?.text).toBe('Unknown')
})

test('a relationship ends only at items that are there', async () => {
  client = await MapClient.start({ a: {}, line: { type: 'relationship' } })
  const line = client.get('line') as RelationshipModel
  line.setSourceId(client.em, 'b')
  line.setTargetId(client.em, null)
  expect(client.takeRefusals()).toEqual([
    ['source/target id must be existing model'],
    ['source/target id cannot be null'],
  ])
  line.setSourceId(client.em, 'a')
  expect(client.takeSent()).toEqual([['line', ['/sourceId', 'a']]])
  expect(client.get('a').getRelationshipModels(client.em)).toEqual([line])
})
