import {
  createRows,
  getContactEmails,
  type InviteRow,
  markErrors,
  removeRow,
  typeAddress,
  validate,
} from './inviteForm'

const rowsOf = (...values: string[]): InviteRow[] =>
  values.map((value, position) => ({ fieldId: String(position), value, errorText: null }))

const INVALID = 'Invalid email address'
const REPEATED = 'Duplicate email address'

test.each([
  ['', [], null],
  [' ann@example.com ', [], null],
  ['a b@c d', [], null],
  ['ann@x.io <ann@x.io>', [], null],
  ['   ', ['   '], INVALID],
  ['ann', [], INVALID],
  ['@example.com', [], INVALID],
  ['ann@', [], INVALID],
  ['ann@home@example.com', [], INVALID],
  ['ann@example.com', ['bob@example.com', ' ann@example.com '], REPEATED],
  ['ann', ['ann'], REPEATED],
  ['ann@example.com', ['Ann@example.com'], null],
])('the address "%s" beside %j: %s', (value, others, error) => {
  expect(validate(rowsOf(value, ...others), '0')).toBe(error)
})

test('there is always a row to type in, and never fewer than three', () => {
  let rows = createRows()
  const fill = (position: number, text: string) => {
    rows = typeAddress(rows, rows[position].fieldId, text)
    return rows.map(({ value }) => value)
  }
  expect([fill(0, 'a@x'), fill(1, ' '), fill(2, 'c@x')]).toEqual(Array(3).fill(expect.any(Array)))
  expect(rows).toHaveLength(3)
  expect(fill(1, 'b@x')).toEqual(['a@x', 'b@x', 'c@x', ''])
  expect(fill(3, ' d@x ')).toEqual(['a@x', 'b@x', 'c@x', ' d@x ', ''])
  expect(getContactEmails(rows)).toEqual(['a@x', 'b@x', 'c@x', 'd@x'])
  for (const { fieldId } of [...rows]) rows = [...removeRow(rows, fieldId)]
  expect(rows.map(({ value }) => value)).toEqual(['c@x', ' d@x ', ''])
})

test('a pasted list fills the free rows and as many more as it needs, a typed one stays in its own', () => {
  const paste = (text: string) =>
    typeAddress(rowsOf('', 'ann@x', ''), '0', text).map(({ value, errorText }) =>
      errorText ? `${value}: ${errorText}` : value,
    )
  expect(paste('Bob Lee <bob@x>; cy@x, dora eve@x')).toEqual([
    'bob@x',
    'ann@x',
    'cy@x',
    'eve@x',
    `dora: ${INVALID}`,
    '',
  ])
  expect(paste('bob@x ann@x')).toEqual(['bob@x', 'ann@x', `ann@x: ${REPEATED}`, ''])
  expect(paste('Bob Lee <bob@x>')).toEqual(['Bob Lee <bob@x>', 'ann@x', ''])
  const typed = typeAddress(rowsOf('bob@x, cy@', '', ''), '0', 'bob@x, cy@x')
  expect(typed.map(({ value }) => value)).toEqual(['bob@x, cy@x', '', ''])
})

test('an error stays until its own row changes, or it is no longer true', () => {
  const marked = markErrors(rowsOf('ann', 'bob', ''), '0')
  expect(typeAddress(marked, '1', 'bob@x').map((row) => row.errorText)).toEqual([
    INVALID,
    null,
    null,
  ])
  expect(typeAddress(marked, '0', 'an').map((row) => row.errorText)).toEqual([null, null, null])

  const repeated = markErrors(rowsOf('ann@x', 'ann@x', ''), '1')
  expect(repeated[1].errorText).toBe(REPEATED)
  expect(typeAddress(repeated, '0', 'bob@x')[1].errorText).toBeNull()
})
