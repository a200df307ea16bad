import { BoardRepository } from './BoardRepository'
import type { BoardColumnData, BoardRow, BoardSubGroup } from './boardTypes'

let frames: (() => void)[] = []
const showFrame = () => {
  for (const frame of frames.splice(0)) frame()
}

beforeEach(() => {
  frames = []
  globalThis.requestAnimationFrame = (frame) => frames.push(frame as () => void)
})

const rows = (...ids: string[]): BoardRow[] => ids.map((id) => ({ id }))
const column = (id: number, ...ids: string[]): BoardColumnData => ({ id, rows: rows(...ids) })
const subGroup = (id: number, ...ids: string[]) =>
  ({ id, rows: rows(...ids), group: { id: `g${id}` } }) as unknown as BoardSubGroup

/** A board whose rows lie below each other from the top, so high. */
function draw(columns: BoardColumnData[], heights: Record<string, number> = {}) {
  const repository = new BoardRepository(columns)
  for (const each of repository.columns()) {
    let y = 0
    for (const item of each.items()) {
      const height = heights[item.id()] ?? 100
      item.setLayout({ x: 0, y, width: 300, height })
      y += height
    }
  }
  const events: string[] = []
  for (const event of ['reload', 'reload:1', 'reload:2'] as const) {
    repository.addListener(event, () => events.push(event))
  }
  return { repository, events }
}

const read = (repository: BoardRepository) =>
  repository.columns().map((each) => each.items().map((item) => item.id()))

const find = (repository: BoardRepository, id: string) => {
  const item = repository
    .columns()
    .map((each) => each.item(id))
    .find(Boolean)
  if (!item) throw new Error(`No ${id}`)
  return item
}

test.each<[string, string, number, number, string[][], string[]]>([
  [
    'the upper fifth of a row',
    'a',
    119,
    0,
    [
      ['a', 'b', 'c'],
      ['d', 'e'],
    ],
    [],
  ],
  [
    'what follows it',
    'a',
    120,
    0,
    [
      ['b', 'a', 'c'],
      ['d', 'e'],
    ],
    ['reload:1'],
  ],
  [
    'a row further away',
    'a',
    250,
    0,
    [
      ['b', 'c', 'a'],
      ['d', 'e'],
    ],
    ['reload:1'],
  ],
  [
    'the lower fifth, from below',
    'c',
    181,
    0,
    [
      ['a', 'b', 'c'],
      ['d', 'e'],
    ],
    [],
  ],
  [
    'no column',
    'a',
    150,
    2,
    [
      ['a', 'b', 'c'],
      ['d', 'e'],
    ],
    [],
  ],
  [
    'another column’s end',
    'c',
    400,
    1,
    [
      ['a', 'b'],
      ['d', 'e', 'c'],
    ],
    ['reload:1', 'reload:2'],
  ],
  [
    'another column’s top, where the old row number is further down',
    'c',
    10,
    1,
    [
      ['a', 'b'],
      ['c', 'd', 'e'],
    ],
    ['reload:1', 'reload:2', 'reload:2'],
  ],
])('a card over %s', (_, id, y, index, expected, expectedEvents) => {
  const { repository, events } = draw([column(1, 'a', 'b', 'c'), column(2, 'd', 'e')])
  repository.move(find(repository, id), 0, y, index)
  expect(read(repository)).toEqual(expected)
  expect(events).toEqual(expectedEvents)
})

test('without places a card keeps its row number in another column, or becomes the last', () => {
  const data = [column(1, 'a', 'b', 'c', 'd'), column(2, 'e', 'f'), column(3)]
  const repository = new BoardRepository(data)
  repository.move(find(repository, 'd'), 0, 0, 1)
  repository.move(find(repository, 'a'), 0, 0, 1)
  repository.move(find(repository, 'b'), 0, 0, 2)
  expect(read(repository)).toEqual([['c'], ['a', 'e', 'f', 'd'], ['b']])
})

test('a card doesn’t tremble between its place and that of a much higher one', () => {
  const { repository } = draw([column(1, 'low', 'high')], { low: 60, high: 300 })
  const low = find(repository, 'low')
  const orders = new Set<string>()
  for (let y = 60; y < 360; y += 5) {
    const before = read(repository).join()
    repository.move(low, 0, y, 0)
    const once = read(repository).join()
    // As the column would place them.
    let top = 0
    for (const item of repository.items(1)) {
      const height = item.layout()?.height ?? 0
      item.setLayout({ x: 0, y: top, width: 300, height })
      top += height
    }
    repository.move(low, 0, y, 0)
    expect(read(repository).join()).toBe(once)
    if (once !== before) orders.add(once)
  }
  expect([...orders]).toEqual(['high,low'])
})

test('new data keeps what is known of rows and columns, and sub-categories follow their headers', () => {
  const { repository, events } = draw([column(1, 'a', 'b'), column(2)])
  const [first] = repository.columns()
  const [a, b] = repository.items(1)
  first?.setScrollOffset(40)
  const data = [{ ...column(1, 'b'), subGroups: [subGroup(10), subGroup(11, 'c')] }, column(2, 'a')]
  repository.update(data)
  expect(events).toEqual(['reload'])
  showFrame()
  expect(events).toEqual(['reload', 'reload:1', 'reload:2'])
  expect(read(repository)).toEqual([['b', 10, 11, 'c'], ['a']])
  expect(repository.items(1)[0]).toBe(b)
  expect(b?.layout()?.y).toBe(100)
  expect(repository.column(1)).toBe(first)
  expect(first?.scrollOffset()).toBe(40)
  // In another column it starts anew.
  expect(repository.items(2)[0]).not.toBe(a)
  expect(repository.items(2)[0]?.layout()).toBeUndefined()
  // Given twice, the same records bring the same rows.
  repository.update(data)
  expect(read(repository)).toEqual([['b', 10, 11, 'c'], ['a']])
  repository.update([])
  expect(repository.columns()).toEqual([])
  expect(repository.items(1)).toEqual([])
})

test('while a card is held, new data waits; without the card it is told at once', () => {
  const { repository } = draw([column(1, 'a', 'b'), column(2)])
  const onLost = jest.fn()
  const a = find(repository, 'a')
  const release = repository.hold(a, onLost)
  repository.move(a, 0, 0, 1)
  repository.update([column(1, 'b', 'new', 'a'), column(2)])
  expect(read(repository)).toEqual([['b'], ['a']])
  expect(onLost).not.toHaveBeenCalled()
  // The same card, lifted again before the first drop was sent.
  const releaseAgain = repository.hold(a, onLost)
  release()
  expect(read(repository)).toEqual([['b'], ['a']])
  repository.update([column(1, 'b'), column(2)])
  expect(onLost).toHaveBeenCalledTimes(1)
  releaseAgain()
  expect(read(repository)).toEqual([['b'], []])
})
