import type { EntityAttributes } from './BaseModel'
import { BaseModel } from './BaseModel'
import { type AnyPatchBuilder, PatchBuilder } from './PatchBuilder'
import { applyPatches, isPatch } from './patchEngine'

const attributes = () => ({
  name: 'A',
  settings: { a: 1 } as Record<string, unknown>,
  widths: {} as Record<string, unknown>,
  tags: ['x', 'y'],
  members: [
    { userId: 'u1', role: 'ADMIN' },
    { userId: 'u2', role: 'DEFAULT' },
  ],
})

const [ada, bob] = attributes().members
const carl = { userId: 'u3', role: 'DEFAULT' }

type Case = [title: string, build: (patches: AnyPatchBuilder) => void, changes: object]

test.each<Case>([
  ['sets an attribute', (p) => p.update('name', 'B'), { name: 'B' }],
  ['the last of several wins', (p) => p.update('name', 'B').update('name', 'C'), { name: 'C' }],
  ['sets a key', (p) => p.updateObject('settings', 'b', 2), { settings: { a: 1, b: 2 } }],
  ['creates an entry', (p) => p.updateByKey('widths', '2', null, 'L'), { widths: { 2: 'L' } }],
  [
    'creates an entry for a field',
    (p) => p.updateByKey('widths', 'u', 'zone', 'NOW').updateByKey('widths', 'u', 'at', 1),
    { widths: { u: { zone: 'NOW', at: 1 } } },
  ],
  [
    'goes on from what it has set',
    (p) => p.update('settings', { b: 2 }).updateObject('settings', 'c', 3).update('tags', []),
    { settings: { b: 2, c: 3 }, tags: [] },
  ],
  ['removes an entry', (p) => p.removeByKey('settings', 'a'), { settings: {} }],
  [
    'sets a field of an element',
    (p) => p.updateByObject('members', { userId: 'u2' }, 'role', 'ADMIN'),
    { members: [ada, { userId: 'u2', role: 'ADMIN' }] },
  ],
  ['adds an element', (p) => p.add('members', carl), { members: [ada, bob, carl] }],
  ['adds an element once', (p) => p.add('members', carl, { userId: 'u2' }), {}],
  ['adds a value once', (p) => p.add('tags', 'z').add('tags', 'z'), { tags: ['x', 'y', 'z'] }],
  ['removes an element', (p) => p.removeByObject('members', { userId: 'u1' }), { members: [bob] }],
  ['removes a value', (p) => p.removeByValue('tags', 'x'), { tags: ['y'] }],
  ['passes over what is not there', (p) => p.removeByValue('tags', 'q'), {}],
  [
    'keeps dates as they travel',
    (p) => p.update('at', new Date(0)),
    { at: '1970-01-01T00:00:00.000Z' },
  ],
])('%s', (_, build, changes) => {
  const model = new BaseModel<EntityAttributes>(attributes())
  const held = { ...model.attributes }
  const changed = jest.fn()
  model.on('change', changed)
  const patches = new PatchBuilder<EntityAttributes>()
  build(patches)
  const given = JSON.stringify(patches.getPatches())
  applyPatches(model, patches.getPatches())
  expect(JSON.stringify(patches.getPatches())).toBe(given)
  expect(model.attributes).toEqual({ ...held, ...changes })
  expect(held).toMatchObject(attributes())
  expect(changed).toHaveBeenCalledTimes(Object.keys(changes).length > 0 ? 1 : 0)
  expect(patches.getPatches().every(isPatch)).toBe(true)
})

test('listeners can compare the whole list before and after', () => {
  const model = new BaseModel<EntityAttributes>(attributes())
  const seen: unknown[] = []
  model.on('change:members', () => seen.push([model.previous('members'), model.get('members')]))
  applyPatches(
    model,
    new PatchBuilder<EntityAttributes>().removeByObject('members', { userId: 'u1' }).getPatches(),
  )
  applyPatches(model, new PatchBuilder<EntityAttributes>().update('members', []).getPatches(), true)
  expect(seen).toEqual([[[ada, bob], [bob]]])
  expect([model.previous('name'), model.previous('members')]).toEqual(['A', [bob]])
})

test.each([
  { op: 'UPDATE', path: '/__proto__/x', value: 1 },
  { op: 'UPDATE', path: '/a/constructor', value: 1 },
  { op: 'UPDATE', path: '/a/_p0', value: 1, _p0: { matchKey: '__proto__' } },
  { op: 'UPDATE', path: 'a', value: 1 },
  { op: 'UPDATE', path: '/a/b/c', value: 1 },
  { op: 'MOVE', path: '/a', value: 1 },
  { op: 'REMOVE', path: '/a' },
  { op: 'ADD', path: '/a/_p0', value: 1 },
  { op: 'ADD', path: '/a/_p0/b', value: 1, _p0: {} },
  { op: 'REMOVE', path: '/a/_p0/b', _p0: {} },
  null,
])('refuses %j', (patch) => {
  expect(isPatch(patch)).toBe(false)
})
