import { LogLine } from './LogLine'

const cyclic: Record<string, unknown> = {}
cyclic.self = cyclic

test.each<[what: string, parts: unknown[], message: string | RegExp, category: string]>([
  [
    'a prefix and a record',
    ['CTRL: logout', { force: true }],
    'CTRL: logout {"force":true}',
    'ctrl',
  ],
  ['a colon in the second part', ['Store Set', 'a:b'], 'Store Set a:b', 'store set a'],
  ['no colon', ['started', 3, false], 'started 3 false', 'app'],
  ['a colon after a line break', ['one\ntwo: three'], 'one\ntwo: three', 'app'],
  ['a colon at the start', [': odd'], ': odd', ''],
  ['null, absent values, functions', ['A:', null, undefined, () => 1, [1]], 'A: null   [1]', 'a'],
  [
    'an error',
    ['A:', new Error('full disk')],
    /^A: \{"stack":"Error: .*","message":"full disk"\}$/,
    'a',
  ],
  ['a record that holds itself', ['A:', cyclic, 'end'], /^A: \[Missing log arg: .+\] end$/s, 'a'],
  ['a secret', ['A:', { user: { password: 'p' } }], 'A: {"user":{"password":"<REDACTED>"}}', 'a'],
])('%s becomes a breadcrumb', (_, parts, message, category) => {
  const line = new LogLine(parts, 'warning')
  if (message instanceof RegExp) expect(line.message).toMatch(message)
  else expect(line.message).toBe(message)
  expect(line).toMatchObject({ category, level: 'warning' })
})

test('a line tells what a record held when it was logged', () => {
  const record = { count: 1 }
  const line = new LogLine(['A:', record], 'log')
  record.count = 2
  expect(line.message).toBe('A: {"count":1}')
})
