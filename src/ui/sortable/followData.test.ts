import { moveRow } from './arrangement'
import { followData } from './followData'
import type { ColumnModel, Place } from './types'

/** Columns are parted by a space, sections by a bar: "ab|c d". */
const read = (text: string): ColumnModel[] =>
  text.split(' ').map((column) => ({
    sections: column.split('|').map((section) => {
      const [id = '', items = ''] = section.split(':')
      return { id, data: [...items].map((each) => ({ id: each })) }
    }),
  }))
const getId = (record: object) => (record as { id: string }).id
const at = (column: number, section: number, item: number): Place => ({ column, section, item })

// The user has moved "b" from the first section to behind "y".
const before = read('A:abc|B:xyz C:')
const drag = { active: at(0, 0, 1), draggable: at(0, 1, 2) }

test.each([
  ['somebody adds rows above it', 'A:nabc|B:mxyz C:', 'A:nac|B:mxybz C:'],
  ['the row above it goes', 'A:abc|B:xz C:', 'A:ac|B:xbz C:'],
  ['all rows around it go', 'A:abc|B: C:', 'A:ac|B:b C:'],
  ['others move it too', 'A:ac|B:xyz C:b', 'A:ac|B:xybz C:'],
  ['its section goes to another column', 'A:abc C:|B:xyz', 'A:ac C:|B:xybz'],
])('a drag goes on when %s', (_name, data, expected) => {
  const shown = moveRow(before, drag.active, drag.draggable)
  const places = followData(drag, shown, read(data), getId)
  expect(places && moveRow(read(data), places.active, places.draggable)).toEqual(read(expected))
})

test.each([
  ['the row itself', 'A:ac|B:xyz C:'],
  ['the section below it', 'A:abc C:'],
])('a drag ends when %s goes', (_name, data) => {
  const shown = moveRow(before, drag.active, drag.draggable)
  expect(followData(drag, shown, read(data), getId)).toBeNull()
})

test('a row that is held where it stood goes where others put it', () => {
  const held = { active: at(0, 0, 1), draggable: at(0, 0, 1) }
  const places = followData(held, before, read('A:ac|B:xyz C:b'), getId)
  expect(places).toEqual({ active: at(1, 0, 0), draggable: at(1, 0, 0) })
})
