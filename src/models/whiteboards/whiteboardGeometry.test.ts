import { TaskClient } from '../testing/TaskClient'
import { getArrowEnds } from './whiteboardGeometry'
import type { ProjectBoardItemAttributes } from './whiteboardItemAttributes'

type Items = Record<string, Partial<ProjectBoardItemAttributes>>

const draw = (type: string, left: number, top: number, width: number, height: number) => ({
  objects: [{ type, left, top, width, height, strokeWidth: 2 }],
})

function start(items: Items) {
  const filled = Object.entries(items).map(([id, item]) => {
    return [id, { type: 'note', projectBoardId: 'board', ...item }]
  })
  const client = new TaskClient({ PROJECT_BOARD_ITEM: Object.fromEntries(filled) })
  const get = (id: string) => client.get('PROJECT_BOARD_ITEM', id)
  const getBox = (id: string) => {
    const { x, y, width, height } = get(id).getBounds(client.entityManager)
    return [x, y, width, height]
  }
  return { client, get, getBox }
}

const at = (x: number, y: number) => ({ position: { x, y } })

test.each<[string, Items[string], number[]]>([
  ['a stored width alone', { width: 120 }, [5, 7, 120, 0]],
  ['a collection without a stored size', { group: true, width: 0, height: 0 }, [5, 7, 230, 160]],
  ['a note without one', {}, [5, 7, 0, 0]],
  ['a file', { type: 'attachment' }, [5, 7, 146, 198]],
  ['an entry of a list', { type: 'list_item' }, [5, 7, 0, 30]],
  ['an annotation', { type: 'annotation', data: draw('path', 9, 9, 50, 20) }, [5, 7, 52, 22]],
  ['a shape', { type: 'shape', data: draw('rect', 10, 20, 100, 50) }, [14, 26, 104, 54]],
  ['a drawn arrow', { type: 'arrow', data: draw('arrow', 50, 50, 100, 10) }, [2, 49, 106, 16]],
])('the box of %s', (_, item, box) => {
  expect(start({ item: { ...at(5, 7), ...item } }).getBox('item')).toEqual(box)
})

test('an item lies where it is dropped, also a drawing that begins beside its position', () => {
  const data = draw('rect', 10, 20, 100, 50)
  const { client, get, getBox } = start({
    note: {},
    shape: { type: 'shape', data },
    sized: { type: 'shape', data, width: 104, height: 54 },
  })
  for (const id of ['note', 'shape', 'sized']) {
    get(id).setPosition(client.entityManager, { x: 109, y: 119 })
    expect(getBox(id).slice(0, 2)).toEqual([109, 119])
  }
  expect(client.takeSent()).toEqual([
    ['note', ['/position', { x: 109, y: 119 }]],
    ['shape', ['/position', { x: 100, y: 100 }]],
    ['sized', ['/position', { x: 109, y: 119 }]],
  ])
})

describe('an arrow', () => {
  const size = { width: 100, height: 50 }
  const items: Items = {
    left: size,
    right: { ...size, ...at(300, 5) },
    below: { ...size, ...at(0, 200) },
    section: { type: 'section', ...at(200, 0), width: 300, height: 300 },
    inside: { ...size, ...at(100, 5), parentId: 'section' },
    lost: { ...size, ...at(100, 5), parentId: 'elsewhere' },
    notes: { group: true, ...size, ...at(300, 5) },
    taken: { ...size, ...at(0, 900), parentId: 'notes' },
    other: { ...size, ...at(0, 700), parentId: 'notes' },
  }

  test.each([
    ['left', 'right', [100, 17.5, 200, 20]],
    ['right', 'left', [100, 17.5, 200, 20]],
    ['left', 'below', [40, 50, 20, 150]],
    ['left', 'inside', [100, 17.5, 200, 20]],
    ['left', 'lost', [90, 17.5, 20, 20]],
    ['left', 'taken', [100, 17.5, 200, 20]],
    ['other', 'taken', [350, 30, 0, 0]],
    ['right', 'missing', [0, 0, 300, 30]],
    ['left', { x: 50, y: 100 }, [40, 50, 20, 50]],
    [{ x: 10, y: 10 }, { x: 10, y: 50 }, [0, 10, 20, 40]],
    ['left', undefined, [40, -10, 20, 20]],
    [null, { x: 50, y: 50 }, [40, 40, 20, 20]],
  ])('from %j to %j lies between their sides', (from, to, box) => {
    const arrow = { type: 'arrow', data: { start: from, end: to }, ...at(7, 7) } as const
    expect(start({ ...items, arrow }).getBox('arrow')).toEqual(box)
  })

  test('is seen unless both ends lie in one collection', () => {
    const findEnds = (from: string, to: string) => {
      const arrow = { type: 'arrow', data: { start: from, end: to } } as const
      const { client, get } = start({ ...items, arrow })
      return getArrowEnds(get('arrow'), client.entityManager)
    }
    expect(findEnds('other', 'taken')).toBeNull()
    expect(findEnds('left', 'taken')).toEqual({ from: { x: 50, y: 25 }, to: { x: 350, y: 30 } })
  })

  test('can be tied to others, in a circle too', () => {
    const tie = (from: string, to: string) =>
      ({ type: 'arrow', data: { start: from, end: to } }) as const
    const chain = Array.from({ length: 50 }, (_, index) => [
      String(index),
      tie(String(index + 1), String(index + 1)),
    ])
    const { getBox } = start({
      ...items,
      ...Object.fromEntries(chain),
      50: tie('left', 'right'),
      a: tie('b', 'left'),
      b: tie('a', 'b'),
    })
    expect(getBox('49')).toEqual([190, 7.5, 20, 20])
    expect(getBox('0').slice(2)).toEqual([20, 20])
    expect(getBox('a').concat(getBox('b')).every(Number.isFinite)).toBe(true)
  })
})
