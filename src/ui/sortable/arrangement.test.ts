import { findCellIndex, moveRow, reportItem } from './arrangement'
import type { ColumnModel } from './types'

const section = (ids: string) => ({ data: [...ids].map((id) => ({ id })) })
const columns: ColumnModel[] = [
  { sections: [section('abc'), section(''), section('de')] },
  { sections: [section('f')] },
]

const write = (all: readonly ColumnModel[]) =>
  all.map(({ sections }) => sections.map(({ data }) => data.map(({ id }) => id).join('')).join('|'))

test('a section is shown as its header, its items and its footer', () => {
  expect(findCellIndex(columns, { column: 0, section: 2, item: 1 })).toBe(9)
})

test.each([
  ['down its section', { column: 0, section: 0, item: 2 }, ['bca||de', 'f']],
  ['past the end of another section', { column: 0, section: 1, item: 1 }, ['bc|a|de', 'f']],
  ['to another column', { column: 1, section: 0, item: 0 }, ['bc||de', 'af']],
])('an item moves %s', (_name, to, expected) => {
  const moved = moveRow(columns, { column: 0, section: 0, item: 0 }, to)
  expect(write(moved)).toEqual(expected)
  expect(write(columns)).toEqual(['abc||de', 'f'])
  // What stays as it was isn't drawn again.
  expect(moved[0]?.sections[2]).toBe(columns[0]?.sections[2])
})

test('a report names the neighbours within the section', () => {
  const report = (items: string, position: number) =>
    Object.values(reportItem(section(items), position, ({ id }) => id) ?? {})
  expect(report('abc', 1)).toEqual(['b', 'a', 'c'])
  expect(report('a', 0)).toEqual(['a', null, null])
  expect(report('abc', 3)).toEqual([])
})
