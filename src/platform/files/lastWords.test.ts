/** @jest-environment jsdom */
import { lastWords } from './lastWords'

const MEGABYTE = 'x'.repeat(1_000_000)

test('a full storage gives room to the shorter texts, and keeps no outdated one', () => {
  const { keep, get } = lastWords
  keep('tasks', MEGABYTE.repeat(3))
  keep('branches', `${MEGABYTE}${'x'.repeat(999_000)}`)
  keep('messages', 'earlier')
  keep('messages', 'x'.repeat(10_000))
  keep('branches', MEGABYTE.repeat(6))
  expect(['tasks', 'branches', 'messages'].map((path) => get(path).length)).toEqual([0, 0, 10_000])
})
