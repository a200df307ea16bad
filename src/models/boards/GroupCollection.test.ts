/*
 * Tests how categories are filtered, ordered and archived, on one small forest that contains the
 * awkward cases: an archived parent below an open top, a missing parent and a loop. Each test
 * builds its own client, so changes made in one don't reach another. Results are compared as ids
 * joined by spaces, which checks their order too.
 */
import { TaskClient } from '../testing/TaskClient'

const NOW = '2024-03-12T10:00:00.000Z'

// Freezes the clock, so that times noted by the code under test equal `NOW` exactly.
beforeEach(() => jest.useFakeTimers({ now: new Date(NOW) }))
afterEach(() => jest.useRealTimers())

const createClient = () =>
  new TaskClient({
    PROJECT: { board: {} },
    GROUP: {
      top: { name: 'banana', archived: true, projectId: 'board' },
      middle: { name: 'Cherry', parentId: 'top' },
      low: { name: 'apple', parentId: 'middle' },
      open: { name: 'Apple', listPosition: 2 },
      shut: { name: 'd', parentId: 'open', archived: true },
      below: { name: 'e', parentId: 'shut', listPosition: 1 },
      orphan: { name: 'f', parentId: 'gone' },
      ring: { name: 'g', parentId: 'link' },
      link: { name: 'h', parentId: 'ring' },
    },
  })

/**
 * Asks for nothing but a `map` method, so that it takes any collection of groups.
 */
const ids = (groups: { map(read: (group: { id: string }) => string): string[] }) =>
  groups.map(({ id }) => id).join(' ')

test('a category is archived by itself or with the top of its tree', () => {
  const { entityManager } = createClient()
  const groups = entityManager.getCollection('GROUP')
  // `middle` and `low` carry no flag and count as archived through `top`; `shut` counts by its
  // own.
  expect(ids(groups.filterByArchived(entityManager))).toBe('top middle low shut')
  // `below` stays in although its parent `shut` is archived, because the top of its tree, `open`,
  // is not. `ring` and `link` also show that a loop comes to an end.
  expect(ids(groups.filterByNotArchived(entityManager))).toBe('open below orphan ring link')
})

test('a tree is followed as far as the collection that is asked holds it', () => {
  const { entityManager } = createClient()
  const groups = entityManager.getCollection('GROUP')
  // `orphan` is no root: its parent is missing from the collection, but its link isn't null.
  expect(ids(groups.filterByParentId(null))).toBe('top open')
  expect(ids(groups.filterByParentId('top'))).toBe('middle')
  // With true the search goes on below the children, so `low` is found through `middle`.
  expect(ids(groups.filterByParentId('top', true))).toBe('middle low')
  expect(ids(groups.filterByTopParentId('open'))).toBe('open shut below')
  const withoutTop = groups.filterByNotArchived(entityManager)
  // This collection lacks `shut`, so the climb from `below` ends at once and it becomes its own
  // top.
  expect(ids(withoutTop.filterByTopParentId('below'))).toBe('below')
})

test('names come in alphabetical order whatever their case, places before no place', () => {
  const groups = createClient().entityManager.getCollection('GROUP')
  // The names run apple, Apple, banana, Cherry; a comparison by character code would put both
  // capitals first. The pattern leaves the order of the remaining groups open.
  expect(ids(groups.orderByName())).toMatch(/^low open top middle /)
  // Positions 1 and 2 come first, then those without a position.
  expect(ids(groups.orderByListPosition())).toMatch(/^below open top middle /)
})

test('only the flag of an archived category is sent; the rest is noted here', () => {
  const client = createClient()
  const group = client.get('GROUP', 'top')
  group.updateArchived(client.entityManager, true)
  // `top` starts out archived, so archiving it again sends nothing.
  expect(client.takeSent()).toEqual([])
  group.updateArchived(client.entityManager, false)
  group.updateArchived(client.entityManager, true)
  expect(client.takeSent()).toEqual([
    ['top', ['/archived', false]],
    ['top', ['/archived', true]],
  ])
  expect([group.get('archivedBy'), group.get('archivedAt')]).toEqual(['me', NOW])
  // Archiving the category also marks its project as updated.
  expect(client.get('PROJECT', 'board').get('lastUpdatedAt')).toBe(NOW)
  group.updateArchived(client.entityManager, false)
  expect([group.get('archivedBy'), group.get('archivedAt')]).toEqual([null, null])
})
