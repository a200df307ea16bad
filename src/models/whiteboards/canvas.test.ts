import { TestClient } from '../../entities/testing/TestClient'
import { createLayout, getFileBoxes } from './createLayout'
import { findDrop, moveItem } from './dropItem'
import { findDropTarget } from './findDropTarget'
import { getOriginOfScreenCenter, normalizePosition } from './itemDefaults'
import { Types } from './whiteboardItemAttributes'

type Item = [
  id: string,
  type: string,
  place: [x: number, y: number, w: number, h: number],
  more?: object,
]

/** A whiteboard with these items, oldest first. */
async function start(...items: Item[]) {
  jest.spyOn(console, 'log').mockReturnValue()
  const client = new TestClient()
  await client.start()
  const { entityManager } = client
  items.forEach(([_id, type, [x, y, width, height], more], index) => {
    const createdAt = `2024-01-01T00:00:0${index}.000Z`
    const attributes = { _id, type, projectBoardId: 'board', createdAt, width, height, ...more }
    entityManager.addEntity({
      entityType: 'PROJECT_BOARD_ITEM',
      attributes: { position: { x, y }, ...attributes },
      sendToServer: false,
    })
  })
  const held = entityManager.getCollection('PROJECT_BOARD_ITEM')
  const layOut = () => createLayout(held.filterByProjectBoardId('board').models, entityManager)
  const find = (id: string) => {
    const nodes = layOut()
    const node = [...nodes, ...nodes.flatMap(({ children }) => children)].find(
      (each) => each.id === id,
    )
    if (!node) throw new Error(id)
    return node
  }
  /** Lets an item go with its corner here. */
  const drop = (id: string, x: number, y: number) => {
    const node = { ...find(id), x, y }
    const nodes = layOut()
    const found = findDrop(node, findDropTarget(node, nodes), nodes)
    if (found.kind === 'move') moveItem(node.model, found, entityManager)
    return found
  }
  return { entityManager, layOut, find, drop, get: (id: string) => held.get(id) }
}

test('items stand in their parents, grow with what they hold, and lie below arrows', async () => {
  const { layOut, find } = await start(
    ['entry', 'list_item', [0, 0, 0, 30], { parentId: 'list' }],
    ['arrow', 'arrow', [0, 0, 10, 10]],
    ['list', 'list', [100, 50, 200, 165]],
    ['lost', 'note', [0, 0, 10, 10], { parentId: 'gone' }],
    ...['a', 'b'].map((id): Item => [id, 'list_item', [0, 0, 0, 30], { parentId: 'list' }]),
    ['section', 'section', [1000, 500, 370, 300]],
    ['inside', 'note', [20, 30, 280, 180], { parentId: 'section' }],
    [
      'tied',
      'arrow',
      [0, 0, 0, 0],
      { parentId: 'section', data: { start: 'list', end: 'inside' } },
    ],
  )
  expect(layOut().map(({ id }) => id)).toEqual(['list', 'section', 'arrow'])
  expect(find('list')).toMatchObject({ x: 100, y: 50, height: 190 })
  expect(find('entry')).toMatchObject({ x: 100, y: 50 })
  expect(find('inside')).toMatchObject({ x: 1020, y: 530 })
  expect(find('tied')).toMatchObject({ x: 300, y: 132.5, width: 720 })
})

test('a section covers what reaches beyond it, but hides nothing whole', async () => {
  const { layOut } = await start(
    ['plan', 'image', [0, 0, 800, 600]],
    ['note', 'note', [100, 100, 280, 180]],
    ['section', 'section', [100, 100, 370, 300]],
    ['arrow', 'arrow', [0, 0, 10, 10]],
    ['later', 'note', [200, 200, 280, 180]],
  )
  expect(layOut().map(({ id }) => id)).toEqual(['plan', 'section', 'later', 'note', 'arrow'])
})

test('a collection of files has the width of all of them, and the height of its content', async () => {
  const { entityManager } = await start(
    ['files', 'attachment', [0, 0, 146, 198], { group: true }],
    ['note', 'note', [300, 0, 280, 100]],
    ['arrow', 'arrow', [0, 0, 0, 0], { data: { start: 'files', end: 'note' } }],
  )
  const { models } = entityManager.getCollection('PROJECT_BOARD_ITEM')
  const boxes = getFileBoxes(models, entityManager, new Map([['files', 100]]))
  const [files, , arrow] = createLayout(models, entityManager, boxes)
  expect(files).toMatchObject({ width: 220, height: 100 })
  // It leads from its side.
  expect(arrow).toMatchObject({ x: 220, width: 80 })
})

test('a dropped item goes where it is let go', async () => {
  const { drop, get } = await start(
    ['section', 'section', [1000, 500, 370, 300]],
    ['one', 'note', [0, 0, 280, 180]],
    ['other', 'note', [0, 400, 280, 180]],
    ['text', 'text', [0, 800, 280, 80]],
    ['link', 'link', [500, 0, 146, 198]],
    ['file', 'attachment', [500, 400, 146, 198]],
    ['notes', 'note', [-1000, 0, 280, 180], { group: true }],
    ['locked', 'note', [0, 1200, 280, 180], { locked: true }],
  )
  expect(drop('one', 10, 1210)).toMatchObject({ kind: 'move', parentId: null })
  expect(drop('one', 10, 410)).toMatchObject({
    kind: 'collect',
    type: 'note',
    position: { x: 140, y: 490 },
  })
  expect(drop('link', 500, 390)).toMatchObject({ kind: 'collect', type: 'attachment' })
  // Texts lie on notes without belonging to them.
  expect(drop('text', 10, 410)).toMatchObject({ kind: 'move', parentId: null })

  drop('one', 1020, 540)
  expect(get('one')?.getParentId()).toBe('section')
  expect(get('one')?.getPosition()).toEqual({ x: 20, y: 40 })
  drop('one', 1030, 560)
  expect(get('one')?.getPosition()).toEqual({ x: 30, y: 60 })
  drop('one', -300, -300)
  expect(get('one')?.getParentId()).toBeNull()
  expect(get('one')?.getPosition()).toEqual({ x: -300, y: -300 })
  expect(drop('other', -990, 10)).toMatchObject({ parentId: 'notes', position: { x: 10, y: 10 } })
  // Collections hold no collections.
  expect(drop('notes', -300, -300)).toMatchObject({ parentId: null })
})

test('a section takes what stands on the canvas, but no drawing by hand, and nothing that it would hide', async () => {
  const items = Object.values(Types).map((type): Item => [type, type, [0, 0, 100, 100]])
  const { drop } = await start(['target', 'section', [1000, 1000, 500, 500]], ...items)
  const isTaken = (id: string) => {
    const found = drop(id, 1200, 1200)
    return found.kind === 'move' && found.parentId === 'target'
  }
  const stays = ['list_item', 'annotation', 'section', 'sketch', 'document']
  expect(Object.values(Types).filter((type) => !isTaken(type))).toEqual(stays)
})

test('a section keeps off everything that is seen but the arrows that are tied to it', async () => {
  const { drop, get } = await start(
    ['section', 'section', [0, 0, 370, 300]],
    ['inside', 'note', [20, 30, 100, 100], { parentId: 'section' }],
    ['outside', 'note', [0, 1000, 100, 100]],
    ['arrow', 'arrow', [0, 0, 0, 0], { data: { start: 'inside', end: 'outside' } }],
    ['notes', 'note', [200, 30, 100, 100], { parentId: 'section', group: true }],
    ['stacked', 'note', [0, 0, 100, 100], { parentId: 'notes' }],
    ['other', 'arrow', [0, 0, 0, 0], { data: { start: 'stacked', end: 'outside' } }],
    ['lost', 'arrow', [0, 0, 0, 0], { data: { start: 'gone', end: 'outside' } }],
  )
  expect(drop('section', 40, 800)).toEqual({ kind: 'refuse' })
  expect(drop('section', 40, 400)).toMatchObject({ kind: 'move', position: { x: 40, y: 400 } })
  expect(get('inside')?.getPosition()).toEqual({ x: 20, y: 30 })
})

test('new items stand in the middle of what is seen', () => {
  expect(normalizePosition([500, 500], 280, 180)).toEqual({ x: 360, y: 410 })
  expect(normalizePosition([10.5, 10.5])).toEqual({ x: 10, y: 10 })
  const window = { width: 400, height: 800 }
  expect(getOriginOfScreenCenter({ x: 0, y: 0, width: 1000, height: 100 }, window)).toEqual({
    ...{ x: 500, y: 250 },
    scale: 400 / 1100,
  })
  expect(getOriginOfScreenCenter({ x: 0, y: 0, width: 100, height: 0 }, window).scale).toBe(0.7)
})
