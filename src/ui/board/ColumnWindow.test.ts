import { BoardRepository } from './BoardRepository'
import type { BoardColumnData } from './boardTypes'
import { ColumnWindow } from './ColumnWindow'
import { IdleWork } from './IdleWork'

/** Rows are 66 high here. */
function openColumn() {
  const rows = Array.from({ length: 200 }, (_, index) => ({ id: String(index) }))
  const repository = new BoardRepository([{ id: 1, rows }])
  const column = repository.column(1)
  if (!column) throw new Error('No column')
  const size = { width: 300, height: 800, userId: undefined }
  return new ColumnWindow(repository, column, size)
}

const readSpan = ({ shown }: ColumnWindow) => [shown[0]?.y, shown.at(-1)?.y]

test('a column at rest draws ahead, so that short ways need no drawing and long ones have no gaps', () => {
  const list = openColumn()
  const counts = [list.shown.length]
  while (list.rest(true)) counts.push(list.shown.length)
  expect(counts).toEqual([13, 16, 19, 22, 25, 28, 31])
  expect([list.scroll(210), list.scroll(590), list.scroll(10)]).toEqual([false, false, false])
  for (const offset of [700, 1500, 6000, 5000]) {
    list.scroll(offset)
    const [first = 0, last = 0] = readSpan(list)
    expect(list.shown).toHaveLength((last - first) / 66 + 1)
    expect(first).toBeLessThan(offset - 300)
    expect(last).toBeGreaterThan(offset + 800 + 300)
  }
  // Out of view it is as light as at first.
  list.rest(false)
  expect(list.shown.length).toBeLessThan(30)
})

/** Each has 20 rows, and two sub-categories with as many. Their numbers go on from column to column. */
const makeCategories = (...names: string[]) =>
  names.map((name, index) => {
    const listRows = (part: number) =>
      Array.from({ length: 20 }, (_, row) => ({ id: `${name} ${part} ${row}` }))
    const subGroups = [1, 2].map((part) => {
      const id = names.length + 2 * index + part
      return { id, rows: listRows(part), group: { id: `${name} ${part}` } }
    })
    return { id: index + 1, group: { id: name }, rows: listRows(0), subGroups }
  }) as unknown as BoardColumnData[]

test('what is read of a category stays in sight when others come or go', () => {
  globalThis.requestAnimationFrame = () => 0
  const repository = new BoardRepository(makeCategories('a', 'b', 'c'))
  const size = { width: 300, height: 800, userId: undefined }
  const [first, second] = repository
    .columns()
    .map((column) => new ColumnWindow(repository, column, size))
  const secondHeader = 41 * 66
  second?.scroll(secondHeader)
  repository.setScrollOffset(3, 700)
  const update = (...names: string[]) => {
    repository.update(makeCategories(...names))
    return [first, second].map((list) => {
      list?.reload()
      return list?.correction
    })
  }
  expect(update('b', 'c')).toEqual([secondHeader, 700])
  expect(update('b', 'c', 'd')).toEqual([secondHeader, 700])
  expect(update('new', 'b', 'c')).toEqual([0, secondHeader])
})

test('what can wait does so while anything moves, or a card is held', () => {
  jest.useFakeTimers()
  let isHeld = false
  const work = new IdleWork(() => isHeld)
  const run = jest.fn(() => false)
  const stop = work.add(run)
  jest.advanceTimersByTime(900)
  work.postpone()
  jest.advanceTimersByTime(900)
  isHeld = true
  jest.advanceTimersByTime(5000)
  expect(run).not.toHaveBeenCalled()
  isHeld = false
  jest.advanceTimersByTime(1000)
  expect(run).toHaveBeenCalledTimes(1)
  stop()
  expect(jest.getTimerCount()).toBe(0)
  jest.useRealTimers()
})
