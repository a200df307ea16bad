import { ChangesAside, isOverwritten } from './ChangesAside'
import type { QueuedMessage } from './messages'

const message = (type: string, data: Record<string, unknown>) =>
  ({ _id: JSON.stringify(data), type, data }) as unknown as QueuedMessage

const create = (_id: string, more = {}) =>
  message('CREATE_ENTITY', { attributes: { _id, ...more } })

const update = (id: string, name: string, value: unknown = 'x') =>
  message('UPDATE_ENTITY', { id, patches: [{ op: 'UPDATE', path: `/${name}`, value }] })

const layout = (...ids: string[]) =>
  message('UPDATE_LAYOUT', {
    paperId: 'map',
    paperItems: ids.map((paperItemId) => ({ paperItemId })),
  })

const copy = (...copiedIds: string[]) => ({
  ...message('IMPORT_TEMPLATE_INTO_PAPER', {
    templatePaperId: 'map',
    destinationPaperId: 'new map',
  }),
  copiedIds,
})

const invitation = message('ADD_PROJECT_MEMBERS', { projectId: 'P', members: [{ userId: 'new' }] })

const language = (name: string) => message('UPDATE_USER_LANGUAGE', { language: name })

const duplicate = (taskId: string) => ({
  ...message('DUPLICATE_TASK', { taskId }),
  copiedIds: [taskId],
})

test.each<[string, QueuedMessage, needed: QueuedMessage[], free: QueuedMessage[]]>([
  [
    'a new entity',
    create('new'),
    [
      update('new', 'name'),
      create('x', { parentId: 'new' }),
      update('y', 'text', '<a data-id="new">'),
    ],
    [update('y', 'name'), create('x', { parentId: 'newer' })],
  ],
  [
    'a text',
    update('a', 'text'),
    [update('a', 'color')],
    [update('b', 'text'), layout('a'), update('b', 'deleted', true)],
  ],
  [
    'a move',
    update('a', 'parentId'),
    [layout('b', 'a'), update('b', 'deleted', true), copy('map')],
    [layout('b'), update('b', 'deleted', false), duplicate('b')],
  ],
  ['a layout', layout('a', 'b'), [layout('b', 'c')], [layout('c'), update('a', 'text')]],
  [
    'an invitation',
    invitation,
    [update('P', 'members'), update('T', 'assigned', [{ userId: 'new' }])],
    [create('T', { projectId: 'P' })],
  ],
  ['what a copy is to hold', update('a', 'text'), [copy('b', 'a')], [copy('b')]],
  [
    'a copy',
    copy('map', 'a'),
    [update('a', 'deleted', true), update('new map', 'name')],
    [update('a', 'text'), update('map', 'name'), update('b', 'deleted', true)],
  ],
  ['a setting', language('de'), [language('en')], [update('me', 'fullname')]],
])('%s holds up what needs it, and nothing else', (_, earlier, needed, free) => {
  const aside = new ChangesAside()
  aside.add(earlier)
  expect(needed.filter((later) => !aside.isNeededBy(later))).toEqual([])
  expect(free.filter((later) => aside.isNeededBy(later))).toEqual([])
})

const rename = (subtask: string) => {
  const _p0 = { matchObject: { _id: subtask } }
  return message('UPDATE_ENTITY', {
    id: 'a',
    patches: [{ op: 'UPDATE', path: '/subtasks/_p0/name', value: 'x', _p0 }],
  })
}

test.each([
  ['the same text', update('a', 'text'), update('a', 'text', 'y'), true],
  ['another text', update('a', 'text'), update('a', 'name'), false],
  ['the text of something else', update('a', 'text'), update('b', 'text'), false],
  ['the same element of a list', rename('1'), rename('1'), true],
  ['another element of a list', rename('1'), rename('2'), false],
])('whether %s takes the place of what was written before', (_, earlier, later, expected) => {
  expect(isOverwritten(earlier, later)).toBe(expected)
})
