import { createBundle } from './createBundle'

test('breadcrumbs go on together a moment later, or at once for a report', () => {
  jest.useFakeTimers()
  const sent: string[] = []
  const bundle = createBundle(({ message }) => sent.push(message))
  const add = (message: string) => bundle.add({ message, category: 'app', level: 'log' })

  for (let line = 1; line <= 150; line += 1) add(`${line}`)
  expect(sent).toEqual([])
  jest.advanceTimersByTime(500)
  expect(sent).toHaveLength(100)
  expect([sent[0], sent[99]]).toEqual(['51', '150'])

  add('before a crash')
  bundle.flush()
  expect(sent.at(-1)).toBe('before a crash')
  jest.runAllTimers()
  expect(sent).toHaveLength(101)
  jest.useRealTimers()
})
