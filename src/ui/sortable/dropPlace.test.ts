import { findDropPlace, type Gap } from './dropPlace'
import type { ColumnModel } from './types'

const makeColumn = (...counts: number[]): ColumnModel => ({
  sections: counts.map((count) => ({ data: Array.from({ length: count }, () => ({ id: '' })) })),
})

/** The upper edges of cells that follow each other. */
function stack(heights: readonly number[]): number[] {
  let next = 0
  return heights.map((height) => {
    const top = next
    next += height
    return top
  })
}

const write = (place: { section: number; item: number } | null) =>
  place && `${place.section}:${place.item}`

test.each([
  ['above the first header', -80, '0:0'],
  ['over the first header', 10, '0:0'],
  ['less than half over the first row', 60, '0:0'],
  ['half over it', 70, '0:1'],
  ['at the second header', 140, '0:2'],
  ['half over the second header, whose section is empty', 170, '1:0'],
  ['on the row of the last section', 240, '2:0'],
  ['far below', 900, '2:1'],
])('a row from elsewhere %s', (_name, top, place) => {
  // Headers of 40, rows of 50, a section without rows.
  const tops = stack([40, 50, 50, 0, 40, 0, 40, 50, 0])
  expect(write(findDropPlace(makeColumn(2, 0, 1), tops, top, null))).toBe(place)
})

test('where sections have no headers, a row at the end of its own stays there', () => {
  const tops = stack([0, 50, 50, 0, 0, 50, 50, 0])
  const at = (gap: Gap) => write(findDropPlace(makeColumn(2, 2), tops, 100, gap))
  expect(at({ section: 0, item: 0, height: 50 })).toBe('1:1')
  expect(at({ section: 1, item: 1, height: 50 })).toBe('1:0')
})

test('rows that were never drawn are no place', () => {
  const tops = [0, 0, 50, undefined, undefined, 200, 250]
  expect(write(findDropPlace(makeColumn(5), tops, 120, null))).toBe('0:1')
  expect(findDropPlace(makeColumn(5), [], 130, null)).toBeNull()
  expect(findDropPlace(makeColumn(), [], 130, null)).toBeNull()
})

test('rows of all heights never change places back', () => {
  let seed = 7
  const random = (below: number) => {
    seed = (seed * 48271) % 2147483647
    return seed % below
  }
  for (let round = 0; round < 500; round += 1) {
    const others = Array.from({ length: 6 }, () => 30 + random(200))
    const height = 30 + random(200)
    const top = random(900)
    const look = (item: number) => {
      const tops = stack([0, ...others.slice(0, item), height, ...others.slice(item), 0])
      const place = findDropPlace(makeColumn(7), tops, top, { section: 0, item, height })
      return { item: place?.item ?? -1, distance: Math.abs((tops[item + 1] ?? 0) - top) }
    }
    const { item } = look(random(7))
    const landed = look(item)
    expect(landed.item).toBe(item)
    for (let other = 0; other < 7; other += 1) {
      expect(landed.distance).toBeLessThanOrEqual(look(other).distance + 4)
    }
  }
})
