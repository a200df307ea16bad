import type { View } from 'react-native'
import { nextTurn } from '../../platform/turn'
import { createListEvents } from '../sortable/ListPanResponderContext'
import type { Way } from '../sortable/types'
import { BoardDrag, type BoardDragInput } from './BoardDrag'
import { BoardRepository } from './BoardRepository'
import type { BoardColumnData, BoardDragEndEvent, BoardRow, BoardSubGroup } from './boardTypes'
import { CarouselPlace } from './CarouselPlace'
import { ColumnWindow } from './ColumnWindow'

const WIDTH = 460
const size = { width: 1440, height: 800, isWide: true, cardWidth: WIDTH }

beforeEach(() => {
  jest.useFakeTimers()
  globalThis.requestAnimationFrame = (frame) => setTimeout(frame, 16) as unknown as number
})

afterEach(() => jest.useRealTimers())

/** By category. "inner" is a sub-category of "two". */
type Blocks = Record<'one' | 'two' | 'inner' | 'none', string[]>
type Name = keyof Blocks

const group = (id: string) => ({ id, get: () => id }) as unknown as BoardSubGroup['group']

function makeColumns(blocks: Blocks): BoardColumnData[] {
  const rows = (name: Name): BoardRow[] =>
    blocks[name].map((id) => ({ id, groupId: name === 'none' ? null : name }))
  return [
    { id: 1, group: group('one'), rows: rows('one') },
    {
      id: 2,
      group: group('two'),
      rows: rows('two'),
      subGroups: [{ id: 10, group: group('inner'), rows: rows('inner') }],
    },
    { id: 3, group: null, rows: rows('none') },
  ]
}

/** A board as a screen shows it, with views that are as high as their names say. */
class Screen {
  readonly repository: BoardRepository
  readonly drag: BoardDrag
  readonly drops: BoardDragEndEvent[] = []
  readonly letGo = jest.fn()
  readonly events = createListEvents()
  copies = 0
  isRefusing = false
  private readonly windows: ColumnWindow[]

  constructor(public blocks: Blocks) {
    this.repository = new BoardRepository(makeColumns(blocks))
    this.windows = this.repository
      .columns()
      .map((each) => new ColumnWindow(this.repository, each, { ...size, userId: undefined }))
    this.drag = new BoardDrag(this.input)
    for (const [index, window] of this.windows.entries()) {
      this.repository.followColumn(index + 1, () => window.reload())
    }
    this.events.addListener('draggable:start', () => {
      this.copies += 1
    })
    this.events.addListener('draggable:end', () => {
      this.copies -= 1
    })
    this.draw()
  }

  private get input(): BoardDragInput {
    const onScrollEnd = () => {}
    const place = { slider: size.width, item: WIDTH, isWide: true, count: 3, onScrollEnd }
    const context = { eventEmitter: this.events, letGo: this.letGo } as never
    return {
      context,
      repository: this.repository,
      carousel: new CarouselPlace(place),
      size,
      sortBy: 'group',
      draggable: true,
      onDragEnd: this.drop,
      onScrollEnd,
    }
  }

  private readonly drop = (event: BoardDragEndEvent): void => {
    this.drops.push(event)
    if (this.isRefusing) return
    const id = String(event.draggedItem.id())
    const block = (event.targetId ?? 'none') as Name
    const others = this.blocks[block].filter((each) => each !== id)
    const before = others.indexOf(String(event.previousItemId))
    const after = others.indexOf(String(event.nextItemId))
    this.move(id, block, before >= 0 ? before + 1 : after >= 0 ? after : others.length)
  }

  move(id: string, block: Name, position: number): void {
    this.remove(id)
    this.blocks = { ...this.blocks, [block]: this.blocks[block].toSpliced(position, 0, id) }
  }

  /** The screen's new data comes a turn later. */
  remove(id: string): void {
    const entries = Object.entries(this.blocks)
    this.blocks = Object.fromEntries(
      entries.map(([name, ids]) => [name, ids.filter((each) => each !== id)]),
    ) as Blocks
    nextTurn(() => this.repository.update(makeColumns(this.blocks)))
  }

  /** Gives the drawn rows their views, until no height is news. */
  draw(): void {
    for (const window of this.windows) {
      do {
        for (const { item } of window.shown) {
          const view = { offsetHeight: heightOf(String(item.id())) }
          window.attach(item.id(), view as unknown as View)
        }
      } while (window.measure())
    }
  }

  get columns(): string[][] {
    return this.repository.columns().map((each) => each.items().map((item) => String(item.id())))
  }

  /** No two rows of a column lie on each other, and there are no holes between them. */
  checkPlaces(): void {
    for (const window of this.windows) {
      let bottom: number | undefined
      for (const { item, y } of window.shown.toSorted((one, other) => one.y - other.y)) {
        if (bottom !== undefined) expect(y).toBe(bottom)
        bottom = y + heightOf(String(item.id()))
      }
    }
  }

  findItem(id: string) {
    const columns = this.repository.columns()
    return columns.map((each) => each.item(id)).find(Boolean)
  }

  lift(id: string): void {
    const item = this.findItem(id)
    const place = { left: 0, top: 0, right: WIDTH, bottom: 0 }
    const view = { getBoundingClientRect: () => place } as unknown as View
    if (item) this.drag.lift(item, null as never, view, view)
  }

  moveTo(column: number, y: number): void {
    this.drag.onPanResponderMove({ moveX: column * WIDTH + 200, moveY: y, dx: 1, dy: 0 })
    jest.advanceTimersByTime(20)
    this.draw()
  }

  async rest(): Promise<void> {
    await jest.advanceTimersByTimeAsync(100)
    this.draw()
  }
}

const heightOf = (id: string) => 60 + ((Number(id.replace(/\D/g, '')) * 37) % 160)

const blocks = (): Blocks => ({
  one: ['c1', 'c2', 'c3', 'c4'],
  two: ['c5', 'c6'],
  inner: [],
  none: Array.from({ length: 20 }, (_, index) => `c${index + 11}`),
})

const stored = ({ one, two, inner, none }: Blocks) => [one, [...two, '10', ...inner], none]

test('a card held below all rows goes into the last sub-category, also an empty one', async () => {
  const screen = new Screen(blocks())
  screen.lift('c2')
  screen.moveTo(1, 20)
  screen.moveTo(1, 700)
  screen.drag.onPanResponderRelease()
  await screen.rest()
  expect(screen.drops).toMatchObject([
    { srcId: 'one', targetId: 'inner', previousItemId: 10, nextItemId: undefined },
  ])
  expect(screen.blocks.inner).toEqual(['c2'])
  expect(screen.columns).toEqual(stored(screen.blocks))
})

test('the keyboard moves a card one step at a time, also faster than new data comes', async () => {
  const screen = new Screen(blocks())
  const step = (way: Way) => {
    const item = screen.findItem('c1')
    return item && screen.drag.step(item, way)
  }
  expect([step('up'), step('left'), step('down'), step('down')]).toEqual([
    null,
    null,
    'one, 2',
    'one, 3',
  ])
  await screen.rest()
  expect(screen.blocks.one).toEqual(['c2', 'c3', 'c1', 'c4'])
  expect(step('right')).toMatch(/^(two|inner), /)
  await screen.rest()
  expect(screen.blocks.one).toEqual(['c2', 'c3', 'c4'])
  expect([...screen.blocks.two, ...screen.blocks.inner]).toContain('c1')
  expect(screen.columns).toEqual(stored(screen.blocks))
  expect(step('right')).toMatch(/^Uncategorized, /)
})

test('a refused drop puts the card back', async () => {
  const screen = new Screen(blocks())
  screen.isRefusing = true
  screen.lift('c2')
  screen.moveTo(2, 300)
  expect(screen.columns[0]).toEqual(['c1', 'c3', 'c4'])
  screen.drag.onPanResponderRelease()
  await screen.rest()
  expect(screen.drops).toHaveLength(1)
  expect(screen.columns).toEqual(stored(blocks()))
})

test('a neighbour that others took away isn’t reported', async () => {
  const screen = new Screen(blocks())
  screen.lift('c4')
  screen.moveTo(0, 1)
  screen.moveTo(0, heightOf('c4') + heightOf('c1') + heightOf('c2') * 0.7)
  expect(screen.columns[0]).toEqual(['c1', 'c2', 'c4', 'c3'])
  screen.remove('c2')
  screen.move('c3', 'none', 0)
  await screen.rest()
  expect(screen.columns[0]).toEqual(['c1', 'c2', 'c4', 'c3'])
  screen.drag.onPanResponderRelease()
  await screen.rest()
  expect(screen.drops).toMatchObject([{ previousItemId: 'c1', nextItemId: undefined }])
  expect(screen.columns).toEqual(stored(screen.blocks))
})

test('a card that others take away leaves the finger empty, and nothing is sent', async () => {
  const screen = new Screen(blocks())
  screen.lift('c2')
  screen.moveTo(1, 100)
  screen.remove('c2')
  await screen.rest()
  expect(screen.letGo).toHaveBeenCalledTimes(1)
  expect(screen.columns).toEqual(stored(screen.blocks))
  // The touch stays held until it ends.
  expect(screen.copies).toBe(1)
  screen.drag.onPanResponderRelease()
  await screen.rest()
  expect(screen.copies).toBe(0)
  expect(screen.drops).toEqual([])
})

test('a category that others archive takes no drop', async () => {
  const screen = new Screen(blocks())
  screen.lift('c2')
  screen.moveTo(1, 1)
  screen.repository.update(makeColumns(screen.blocks).filter(({ id }) => id !== 2))
  screen.drag.onPanResponderRelease()
  await screen.rest()
  expect(screen.drops).toEqual([])
  expect(screen.repository.columns()).toHaveLength(2)
  expect(screen.columns[0]).toEqual(blocks().one)
})

/** The same numbers for the same seed. */
function makeRandom(seed: number): (below: number) => number {
  let state = seed
  return (below) => {
    state = (state * 48271) % 2147483647
    return state % below
  }
}

test.each([1, 2, 3, 4])(
  'whatever is dragged and whoever edits, no card is lost (%i)',
  async (seed) => {
    const random = makeRandom(seed)
    const screen = new Screen(blocks())
    const names = ['one', 'two', 'inner', 'none'] as const
    const pick = <Entry>(entries: readonly Entry[]) => entries[random(entries.length)] as Entry
    for (let drag = 0; drag < 60; drag += 1) {
      const id = pick(Object.values(screen.blocks).flat())
      screen.lift(id)
      for (let move = random(6); move >= 0; move -= 1) {
        screen.moveTo(random(3), random(800))
        screen.checkPlaces()
        const other = random(6) === 0 ? id : pick(Object.values(screen.blocks).flat())
        const edit = random(5)
        if (edit === 0) screen.remove(other)
        if (edit === 1) screen.move(other, pick(names), random(5))
        if (edit === 2) screen.move(`c${100 + drag * 10 + move}`, pick(names), random(5))
        if (random(2) === 0) await screen.rest()
      }
      screen.drag.onPanResponderRelease()
      // Now and then the next card is lifted before the drop was sent.
      if (random(3) > 0) await screen.rest()
    }
    await screen.rest()
    expect(screen.columns).toEqual(stored(screen.blocks))
    expect(screen.copies).toBe(0)
    expect(screen.repository.isHeld).toBe(false)
    screen.checkPlaces()
  },
)
