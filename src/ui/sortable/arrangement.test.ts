import { findCellIndex, findPlaceOfCell, moveItem, reportItem } from './arrangement'
import type { ColumnModel } from './types'

const section = (ids: string) => ({ data: [...ids].map((id) => ({ id })) })
const columns: ColumnModel[] = [
  { sections: [section('abc'), section(''), section('de')] },
  { sections: [section('f')] },
]

const write = (all: readonly ColumnModel[]) =>
  all.map(({ sections }) => sections.map(({ data }) => data.map(({ id }) => id).join('')).join('|'))

test('a cell stands for the place that a drop on it leads to', () => {
  const column = columns[0] as ColumnModel
  const places = Array.from({ length: 12 }, (_, cell) => findPlaceOfCell(column, cell))
  expect(places.map((place) => place && `${place.section}:${place.item}`)).toEqual([
    null, // above everything
    '0:0',
    '0:1',
    '0:2',
    '0:3', // the footer: behind the last item
    '0:4', // the next header: still the end of the section before it
    '1:0', // an empty section has only its footer
    '1:1',
    '2:0',
    '2:1',
    '2:2',
    '2:3', // below everything
  ])
  expect(findPlaceOfCell({ sections: [] }, 3)).toBeNull()
  expect(findCellIndex(columns, { column: 0, section: 2, item: 1 })).toBe(9)
})

test.each([
  ['down its section', { column: 0, section: 0, item: 2 }, ['bca||de', 'f']],
  ['past the end of another section', { column: 0, section: 1, item: 1 }, ['bc|a|de', 'f']],
  ['to another column', { column: 1, section: 0, item: 0 }, ['bc||de', 'af']],
])('an item moves %s', (_name, to, expected) => {
  const moved = moveItem(columns, { column: 0, section: 0, item: 0 }, to)
  expect(write(moved)).toEqual(expected)
  expect(write(columns)).toEqual(['abc||de', 'f'])
  // What stays as it was isn't drawn again.
  expect(moved[0]?.sections[2]).toBe(columns[0]?.sections[2])
})

test('a report names the neighbours across sections and columns', () => {
  const report = (id: string) => {
    const { previousItemId, nextItemId } = reportItem(columns, id, (item) => item.id) ?? {}
    return [previousItemId, nextItemId]
  }
  expect(report('a')).toEqual([null, 'b'])
  expect(report('d')).toEqual(['c', 'e'])
  expect(report('f')).toEqual(['e', null])
  expect(reportItem(columns, 'x', (item) => item.id)).toBeNull()
})
