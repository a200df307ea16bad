import { BaseCollection } from './BaseCollection'
import type { EntityAttributes } from './BaseModel'
import { BaseModel } from './BaseModel'

const model = (_id: string, attributes = {}) =>
  new BaseModel<EntityAttributes>({ _id, ...attributes })

class Sorted extends BaseCollection {
  static override readonly comparator = (a: BaseModel, b: BaseModel) => (a.id < b.id ? -1 : 1)
}

test('a new entity gets what every entity has; a given record keeps its own and is not touched', () => {
  const given = { _id: 'a', version: 7, createdAt: 'then' }
  const isUuid = /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/
  expect(new BaseModel().attributes).toEqual({
    _id: expect.stringMatching(isUuid),
    version: 1,
    deleted: false,
    deletedBy: null,
    deletedAt: null,
    createdAt: expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/),
  })
  expect(new BaseModel(given).attributes).toMatchObject(given)
  expect(Object.keys(given)).toHaveLength(3)
  expect(new BaseModel(given, { adopt: true }).attributes).toBe(given)
})

test('each listener reads the values from before the change that it is told of', () => {
  const item = model('a', { x: 1, y: 1 })
  const seen: unknown[] = []
  const read = (name: string) => () => seen.push([name, item.previous('x'), item.previous('y')])
  item.once('change:x', () => item.set({ y: 2 } as object))
  item.on('change:y', read('y'))
  item.on('change:x', read('x'))
  item.set({ x: 2 } as object)
  expect(seen).toEqual([
    ['y', 2, 1],
    ['x', 1, 1],
  ])
})

test('a collection follows its models until they leave; what was derived from it does not', () => {
  const [a, b] = [model('a'), model('b')]
  const all = new BaseCollection([a, b])
  const derived = all.derive([b, a])
  const heard: unknown[] = []
  all.on('all', (name: string) => heard.push(name))
  derived.on('all', (name: string) => heard.push(`derived ${name}`))
  expect(all.add([{ _id: 'a', version: 5 }, model('c')])[0]).toBe(a)
  a.set('deleted', true)
  a.set('version', 9)
  b.setPersisted(true)
  expect(heard).toEqual(['add', 'remove', 'change:deleted'])
  expect([all.pluck('_id'), derived.pluck('_id')]).toEqual([
    ['b', 'c'],
    ['b', 'a'],
  ])
  expect(derived.get('a')).toBe(a)
})

test('a collection counts what happens to it, but not what it is given once more', () => {
  const collection = new BaseCollection([{ _id: 'a' }])
  const { revision } = collection
  collection.add([{ _id: 'a' }])
  collection.add([])
  expect(collection.revision).toBe(revision)
  collection.add({ _id: 'b' }, { silent: true })
  expect(collection.revision).not.toBe(revision)
})

test('models that come late are there for whoever asks first, however they ask, and without an event', () => {
  const asks: Record<string, (late: BaseCollection) => unknown> = {
    get: (late) => late.get('a')?.id,
    length: (late) => late.length,
    each: (late) => [...late].length,
    add: (late) => late.add({ _id: 'a', version: 5 }).getVersion(),
    remove: (late) => late.remove('a').length,
    set: (late) => late.set([{ _id: 'b' }]),
  }
  for (const [name, ask] of Object.entries(asks)) {
    const [late, atOnce] = [new BaseCollection(), new BaseCollection([model('a')])]
    const heard: string[][] = [late, atOnce].map((collection) => {
      const events: string[] = []
      collection.on('all', (event: string) => events.push(event))
      return events
    })
    late.addLate(() => [model('a')])
    expect([name, ask(late)]).toEqual([name, ask(atOnce)])
    expect([name, late.pluck('_id'), heard[0]]).toEqual([name, atOnce.pluck('_id'), heard[1]])
  }
})

test('setting a list merges into held models, and takes its order unless the collection has one', () => {
  const records = (...ids: string[]) =>
    ids.map((_id) => ({ _id, name: _id }) as unknown as EntityAttributes)
  for (const [Collection, order] of [
    [BaseCollection, ['d', 'b', 'a']],
    [Sorted, ['a', 'b', 'd']],
  ] as const) {
    const collection = new Collection(records('c', 'b', 'a'))
    const held = collection.get('b')
    const heard: string[] = []
    collection.on('all', (name: string, subject: BaseModel) => heard.push(`${name} ${subject.id}`))
    collection.set([...records('d'), { _id: 'b', name: 'B' } as object, ...records('a', 'a')])
    expect(collection.pluck('_id')).toEqual(order)
    expect(collection.get('b')).toBe(held)
    expect(heard).toEqual(['change:name b', 'change b', 'remove c', 'add d'])
    collection.add(records('aa'))
    expect(collection.pluck('_id').indexOf('aa')).toBe(Collection === Sorted ? 1 : 3)
  }
})

test('sorting keeps the order of equal keys and puts what has none last', () => {
  const keys = { a: null, b: 2, c: Number.NaN, d: 1, e: undefined, f: 2, g: 0 }
  const collection = new BaseCollection(Object.keys(keys).map((id) => model(id)))
  const sorted = collection.sortBy(({ id }) => keys[id as keyof typeof keys])
  expect(sorted.map(({ id }) => id).join('')).toBe('gdbface')
})
