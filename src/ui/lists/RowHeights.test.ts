import { RowHeights } from './RowHeights'

test('rows follow each other without a gap; those not drawn yet count with the average', () => {
  const heights = new RowHeights((row: string) => row, 50)
  const rows = [...'abcdefg']
  const list = (given = rows) =>
    given.map((_, index) => {
      const { offset, length } = heights.getItemLayout(given, index)
      return `${offset}+${length}`
    })
  heights.record('b', 100)
  expect(list(['a', 'b', 'c'])).toEqual(['0+50', '50+100', '150+50'])
  for (const row of 'cdef') heights.record(row, 80)
  heights.record('b', 180)
  expect(list()).toEqual(['0+100', '100+180', '280+80', '360+80', '440+80', '520+80', '600+100'])
  // The list has placed its rows by this average.
  heights.record('a', 4000)
  expect(list().at(-1)).toBe('4500+100')
  expect(list(['c', 'new'])).toEqual(['0+80', '80+750'])
})
