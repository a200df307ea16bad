import { GroupCollection } from '../../models/boards/GroupCollection'
import type { GroupAttributes } from '../../models/boards/groupAttributes'
import { listGroupEntries } from './groupEntries'

const listTree = (
  groups: Record<string, Partial<GroupAttributes>>,
  excluded: string | null = null,
) =>
  listGroupEntries(
    new GroupCollection(Object.entries(groups).map(([_id, rest]) => ({ _id, name: _id, ...rest }))),
    excluded,
  ).map(({ id, level }) => `${level} ${id}`)

const tree = {
  b: { listPosition: 1 },
  a: { listPosition: 1 },
  first: { listPosition: 0 },
  'b-zoo': { parentId: 'b', listPosition: 0 },
  'b-Ant': { parentId: 'b', name: 'B-Ant', listPosition: 1024 },
  deep: { parentId: 'b-Ant' },
  lost: { parentId: 'unknown' },
}

test('sub-categories stand by name under their category, and those by position', () => {
  const entries = ['0 null', '1 first', '1 b', '2 b-Ant', '3 deep', '2 b-zoo', '1 a']
  expect(listTree(tree)).toEqual(entries)
  expect(listTree({})).toEqual(['0 null'])
})

test('an excluded category takes what is below it along', () => {
  expect(listTree(tree, 'b-Ant')).toEqual(['0 null', '1 first', '1 b', '2 b-zoo', '1 a'])
  expect(listTree(tree, 'b')).toEqual(['0 null', '1 first', '1 a'])
})

test('categories that lie under each other are listed once', () => {
  const a = { listPosition: 0, parentId: 'b' }
  expect(listTree({ a, b: { listPosition: 1, parentId: 'a' } })).toEqual(['0 null', '1 a', '2 b'])
})
