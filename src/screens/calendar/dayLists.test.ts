import { arrangeDays } from './dayLists'

/** A week of September 2024, from Monday, the 9th, on. The 8th is overdue then. */
const DAYS = { 8: 'overdue', 9: 'Mo', 10: 'Tu', 11: 'We', 12: 'Th', 13: 'Fr', 14: 'Sa', 15: 'Su' }

const arrange = (from: number, width: number, height: number) => {
  const sections = Object.keys(DAYS)
    .filter((day) => Number(day) >= from)
    .map((day) => ({ id: `2024-09-${day.padStart(2, '0')}`, data: [], tasksCount: 0 }))
  const { lists, perRow } = arrangeDays(sections, { width, height })
  const names = lists.map((days) =>
    days.map(({ id }) => DAYS[Number(id.slice(8)) as keyof typeof DAYS]).join('+'),
  )
  const rows = Array.from({ length: Math.ceil(names.length / perRow) }, (_, row) =>
    names.slice(row * perRow, (row + 1) * perRow).join(' '),
  )
  return rows.join(' / ')
}

test.each([
  ['a whole week', 9, 1260, 800, 'Mo Tu We Th Fr Sa Su'],
  ['days that are over leave their place', 12, 1260, 800, '   Th Fr Sa Su'],
  ['on a Monday, what is overdue comes first', 8, 1360, 800, 'overdue Mo Tu We Th Fr Sa Su'],
  ['no room for eight', 8, 1359, 800, 'overdue Mo Tu We / Th Fr Sa Su'],
  ['a tablet', 9, 1024, 768, 'Mo Tu We Th / Fr Sa Su'],
  ['the rest of a week on a tablet', 11, 1024, 768, 'We Th Fr Sa Su'],
  ['a phone', 13, 390, 844, 'Fr+Sa+Su'],
  ['a phone held sideways', 9, 844, 390, 'Mo+Tu+We+Th+Fr+Sa+Su'],
  ['a phone held sideways at the end of a week', 13, 844, 390, 'Fr Sa Su'],
])('%s', (_, from, width, height, rows) => {
  expect(arrange(from, width, height)).toBe(rows)
})

test('a calendar that was left open shows what is overdue of the week that is over, if anything', () => {
  const overdue = { id: '2024-09-17', data: [], tasksCount: 1 }
  const size = { width: 1440, height: 900 }
  expect(arrangeDays([overdue], size)).toEqual({ lists: [[overdue]], perRow: 1 })
  expect(arrangeDays([], size)).toEqual({ lists: [], perRow: 1 })
})
