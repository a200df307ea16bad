import { EntityManager } from '../../entities/EntityManager'
import type { EntityType } from '../../entities/EntityTypes'
import { addCollections } from '../../models/collections'
import { type FindEntries, findBoards, findKeywords, findTags, findUsers } from './filterEntries'

const store = new EntityManager({ service: null as never, outboundMessageManager: null as never })
addCollections(store)

const hold = (type: EntityType, attributes: object) => {
  const collection = store.getCollection(type)
  collection.add(collection.build(attributes))
}

const names = ['wood 9', 'Wood (big)', 'wood 7', 'Wood 8', 'oak', 'Wood 1', 'wood 2', 'Wood 3']
for (const name of [...names, 'Wood 4', 'Wood 5', 'wood 6', 'Wood 0']) {
  hold('PROJECT', { _id: name, name, archived: name === 'Wood 1' })
}
for (const fullname of ['bob', 'Alice', 'Ann (Leeds)', 'Al.']) {
  hold('USER', { _id: fullname, fullname, tags: ['wood', 'Wood', 'c++', 'oak'] })
}
store.user = store.getCollection('USER').get('bob') ?? null

const woods = ['Wood (big)', 'Wood 0', 'Wood 1', 'wood 2', 'Wood 3', 'Wood 4', 'Wood 5', 'wood 6']

test.each<[string, FindEntries, typed: string, value: string[], suggested: string[]]>([
  ['no boards for no text', findBoards, '', [], []],
  ['the first ten boards by name', findBoards, 'wOOD', [], [...woods, 'wood 7', 'Wood 8']],
  ['boards by the very text', findBoards, 'd (b', [], ['Wood (big)']],
  ['boards that are not chosen yet', findBoards, 'wood 9', ['wood 9'], []],
  ['people by a pattern', findUsers, '^a.*e', [], ['Alice', 'Ann (Leeds)']],
  ['people by what is no pattern', findUsers, '(l', [], ['Ann (Leeds)']],
  ['tags, capitals first', findTags, 'wood|oak', [], ['Wood', 'oak', 'wood']],
  ['tags by what is no pattern', findTags, 'C++', [], ['c++']],
  ['a keyword as it was typed', findKeywords, ' Oak ', ['oak'], [' Oak ']],
  ['no keyword twice', findKeywords, 'oak', ['oak'], []],
])('typing suggests %s', (_, find, typed, value, suggested) => {
  expect(find(typed, value, store).suggested.map((entry) => entry.value)).toEqual(suggested)
})

test('what is chosen shows in its order, as far as it is known', () => {
  const list = (find: FindEntries, value: string[]) =>
    find('', value, store).chosen.map(({ label }) => label)
  expect(list(findBoards, ['wood 2', 'gone', 'oak'])).toEqual(['oak', 'wood 2'])
  expect(list(findUsers, ['bob', 'Alice'])).toEqual(['Alice', 'bob'])
  expect(list(findTags, ['wood', 'elm', 'Wood'])).toEqual(['Wood', 'wood'])
  expect(list(findKeywords, ['wood', 'elm'])).toEqual(['wood', 'elm'])
})
