import type { PermissionMap } from '../../../../entities/Permissions'
import { TaskClient } from '../../../../models/testing/TaskClient'
import { alerts, pressAlertButton } from '../../../../platform/alerts/index.node'
import { categoryStyles } from '../../branch/category/categoryStyles'
import { applyBatchStyles, type BatchStyles } from './batchStyles'
import { createBranchCategory } from './createBranchCategory'
import { createConnection } from './createConnection'
import { deleteSelection } from './deleteSelection'
import { listSelectionTools } from './selectedItems'

const everything: PermissionMap = { paper: { value: 'YES' } }

function open({ paper = {}, items = {}, user = {} } = {}) {
  const richText = { blocks: [], entityMap: {} }
  const own = (attributes: object) => ({
    ...{ paperId: 'map', createdBy: 'me', richText },
    ...attributes,
  })
  const client = new TaskClient({
    USER: { me: user },
    PAPER: { map: { themeId: 'organic', permissions: everything, ...paper } },
    PAPER_ITEM: Object.fromEntries(
      Object.entries({
        idea: { type: 'mainidea' },
        a: { type: 'node', parentId: 'idea', relative: { x: -150, y: 7 } },
        b: { type: 'node', parentId: 'idea', relative: { x: 300, y: 0 } },
        c: { type: 'node', parentId: 'b', relative: { x: 200, y: 0 }, createdBy: 'ann' },
        ...items,
      }).map(([id, item]) => [id, own(item)]),
    ),
  })
  client.takeSent()
  const { entityManager } = client
  const map = client.get('PAPER', 'map')
  const restyle = (ids: string[], styles: BatchStyles) =>
    applyBatchStyles(ids, styles, { paper: map, entityManager })
  const listTools = (...ids: string[]) => listSelectionTools(ids, map, entityManager).join(' ')
  return { client, entityManager, map, restyle, listTools }
}

describe('several branches at once', () => {
  test.each([
    ['a box', 'cloud', { relative: { x: -150, y: 7 } }, [-375, 'cloud']],
    ['a box on a narrow level', 'cloud', { relative: { x: 150, y: 7 } }, [280, 'cloud']],
    ['no box', 'none', { relative: { x: 300, y: 7 }, boxShape: 'box', width: 180 }, [170, null]],
    ['another box', 'cloud', { relative: { x: 300, y: 7 }, boxShape: 'box' }, [300, 'cloud']],
    [
      'no box, but stand for a map',
      'none',
      { relative: { x: 300, y: 7 }, referencedEntity: { type: 'PAPER', _id: 'other' } },
      [300, null],
    ],
  ] as const)('that get %s keep their lines', (_, boxShape, it, expected) => {
    const { client, restyle } = open({
      items: { it: { type: 'node', parentId: 'idea', ...it } },
      paper: { levelWidths: { 1: 'SMALL' } },
    })
    const item = client.get('PAPER_ITEM', 'it')
    restyle(['it'], { boxShape })
    expect([item.getX(), item.get('boxShape')]).toEqual(expected)
    expect(item.getY()).toBe(7)
  })

  test('get what was chosen together, in the order that others rely on', () => {
    const { client, restyle } = open()
    const look = { edgeShape: 'wave', textColour: null, fillStartColour: '#7AB4FF' }
    restyle(['b', 'idea'], { sticker: 'sticker_12', boxShape: 'cloud', ...look })
    const shape = [
      ['/boxShape', 'cloud'],
      ['/sticker', null],
      ['/fillStartColour', '#7AB4FF'],
      ['/edgeShape', 'wave'],
    ]
    expect(client.takeSent()).toEqual([
      ['b', ['/relative', { x: 525, y: 0 }], ...shape],
      [
        'idea',
        ['/coverImage', null],
        ['/boxShape', null],
        ['/sticker', 'sticker_12'],
        ['/nodeHeight', 'medium-h'],
        ['/nodeWidth', 'medium-w'],
        ...shape,
      ],
    ])
    expect(restyle(['b'], {})).toBe(true)
    expect(client.takeSent()).toEqual([])
  })

  test('all stay as they are when one of them cannot be changed', () => {
    const { client, entityManager, restyle } = open()
    jest.spyOn(console, 'error').mockReturnValue()
    entityManager
      .getCollection('PAPER_ITEM')
      .on('change:strokeColour', ({ id }: { id: string }) => {
        if (id === 'b') throw new Error('No')
      })
    expect(restyle(['a', 'b', 'c'], { strokeColour: '#123456' })).toBe(false)
    expect(client.takeSent()).toEqual([])
    const colours = ['a', 'b', 'c'].map((id) => client.get('PAPER_ITEM', id).get('strokeColour'))
    expect(colours).toEqual([null, null, null])
  })
})

test('the selection and the rights decide what can be done', () => {
  const group = { type: 'category', categoryMembers: ['c'] }
  const line = { type: 'relationship', sourceId: 'a', targetId: 'b' }
  const member = open({ items: { group, line } })
  expect(member.listTools()).toBe('')
  expect(member.listTools('gone')).toBe('')
  expect(member.listTools('a')).toBe('style tasks delete')
  expect(member.listTools('a', 'b')).toBe('style category tasks delete')
  expect(member.listTools('b', 'a')).toBe('style category connection tasks delete')
  expect(member.listTools('b', 'c')).toBe('style connection tasks delete')
  expect(member.listTools('idea', 'a')).toBe('style category connection tasks')
  const visitor = open({ user: { status: 'ANON' } })
  expect(visitor.listTools('a', 'b')).toBe('style delete')
  const own: PermissionMap = { paper: { value: 'NO' }, 'paper/paperItem': { value: 'CREATED_BY' } }
  const guest = open({ paper: { permissions: own } })
  expect([guest.listTools('a', 'b'), guest.listTools('b', 'c')]).toEqual(['style delete', ''])
})

test('a connection leads from the first to the second, once either way', () => {
  const { map, entityManager } = open()
  const connect = (...ids: string[]) => {
    const line = createConnection(ids, map, entityManager)
    return line && [line.get('sourceId'), line.get('targetId'), line.getPaperId()]
  }
  expect(connect('b', 'a')).toEqual(['b', 'a', 'map'])
  expect(connect('b', 'a')).toBeUndefined()
  expect(connect('a', 'b')).toEqual(['a', 'b', 'map'])
  expect(connect('a', 'gone')).toBeUndefined()
  expect(connect('a', 'b', 'c')).toBeUndefined()
})

test('new categories take the looks in turn', () => {
  const items = Object.fromEntries(
    Array.from(categoryStyles.slice(1), (_, index) => [`g${index}`, { type: 'category' }]),
  )
  const { map, entityManager } = open({ items })
  const create = () => {
    const category = createBranchCategory(['b', 'a'], map, entityManager)
    expect(category?.attributes).toMatchObject({
      text: 'New Category',
      categoryMembers: ['b', 'a'],
    })
    return [category?.get('strokeColour'), category?.get('fillEndColour')]
  }
  expect(create()).toEqual(['#383838', '#afafaf'])
  expect(create()).toEqual(['#169AFF', 'transparent'])
})

test('only branches are deleted, and only after a yes', () => {
  const { client, map, entityManager } = open({ items: { line: { type: 'relationship' } } })
  const onDelete = jest.fn()
  const t = (text: string) => text
  alerts.length = 0
  const mayDelete = jest
    .fn(() => true)
    .mockReturnValueOnce(true)
    .mockReturnValueOnce(false)
  const surroundings = { paper: map, entityManager, t, mayDelete, onDelete } as never
  deleteSelection(['a', 'line', 'idea'], surroundings)
  // Somebody has taken the right away while the question stood there.
  pressAlertButton('Yes')
  expect([client.takeSent(), onDelete.mock.calls]).toEqual([[], []])
  deleteSelection(['a', 'line', 'idea'], surroundings)
  pressAlertButton('Yes')
  expect(client.takeSent()).toEqual([['a', ['/deleted', true]]])
  expect(onDelete).toHaveBeenCalled()
})

test('no branch goes with what others have hung on it, where that is theirs to delete', () => {
  const permissions: PermissionMap = {
    ...everything,
    'paper/paperItem/update/deleted': { value: 'CREATED_BY' },
  }
  const { client, map, entityManager } = open({ paper: { permissions } })
  const t = (text: string) => text
  const surroundings = { paper: map, entityManager, t, mayDelete: () => true, onDelete() {} }
  for (const ids of [['a', 'b'], ['a']]) deleteSelection(ids, surroundings as never)
  expect(alerts.splice(-2).map(({ title }) => title)).toEqual(['Sorry', 'Delete Branches?'])
  expect(client.takeSent()).toEqual([])
})
