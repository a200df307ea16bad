import { DependencyCollection } from './DependencyCollection'
import { type GraphNode, tarjan } from './tarjan'

/** "a>b" is a dependency of b on a. */
const toLink = (text: string) => {
  const [predecessorTaskId = '', successorTaskId = ''] = text.split('>')
  return { predecessorTaskId, successorTaskId }
}

const createDependencies = (texts: string[], projectId = 'board') =>
  texts.map((text) => ({ _id: `${projectId} ${text}`, projectId, ...toLink(text) }))

test.each([
  ['a task that waits for itself', [], 'a>a', true],
  ['two tasks without dependencies', [], 'a>b', false],
  ['the way back along a chain', ['a>b', 'b>c'], 'c>a', true],
  ['a short cut along a chain', ['a>b', 'b>c'], 'a>c', false],
  ['two ways to one task', ['a>b', 'a>c', 'b>d'], 'c>d', false],
  ['a circle that is there already', ['a>b', 'b>a'], 'c>d', true],
  ['a task that already waits for itself', ['a>a'], 'a>b', false],
])('a new dependency is checked for a circle: %s', (_, held, added, isCyclic) => {
  // What other boards hold between the same tasks doesn't count.
  const others = createDependencies(['b>a', 'd>c'], 'other board')
  const collection = new DependencyCollection([...others, ...createDependencies(held)])
  const dependency = { ...toLink(added), projectId: 'board' }
  expect(collection.checkCreatingCyclicDependency(dependency)).toBe(isCyclic)
})

test('a chain of any length can be checked', () => {
  const chain = Array.from({ length: 20000 }, (_, index) => `${index}>${index + 1}`)
  const collection = new DependencyCollection(createDependencies(chain))
  const check = (text: string) =>
    collection.checkCreatingCyclicDependency({ ...toLink(text), projectId: 'board' })
  expect([check('20000>0'), check('0>20000')]).toEqual([true, false])
})

test('components come in the order in which they complete', () => {
  const [a, b, c] = ['a', 'b', 'c'].map((id): GraphNode => ({ id, successors: [] }))
  if (!a || !b || !c) return
  a.successors.push(b)
  b.successors.push(a, c)
  const ids = tarjan([a, b, c]).map((component) => component.map(({ id }) => id))
  expect(ids).toEqual([['c'], ['b', 'a']])
})

test('the dependencies of a board can be had without some', () => {
  const collection = new DependencyCollection([
    ...createDependencies(['a>b', 'b>c', 'c>d']),
    ...createDependencies(['a>b'], 'other board'),
  ])
  const found = collection.getProjectDependencyAttributes('board', ['board b>c'])
  expect(found.map(({ successorTaskId }) => successorTaskId)).toEqual(['b', 'd'])
})
