import { doubleTap, type TapKind } from './doubleTap'

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  jest.runOnlyPendingTimers()
  jest.useRealTimers()
})

test.each<[gaps: number[], kinds: TapKind[]]>([
  [[200], ['SINGLE_TAP', 'DOUBLE_TAP']],
  [[400], ['SINGLE_TAP', 'SINGLE_TAP']],
  [
    [100, 100],
    ['SINGLE_TAP', 'DOUBLE_TAP', 'SINGLE_TAP'],
  ],
])('taps %j ms after each other', (gaps, kinds) => {
  const heard: TapKind[] = []
  const tap = doubleTap((_event: string, kind) => heard.push(kind))
  tap('event')
  for (const gap of gaps) {
    jest.advanceTimersByTime(gap)
    tap('event')
  }
  expect(heard).toEqual(kinds)
})

test('a tap on another place at once is a double tap there', () => {
  const heard: string[] = []
  const places = ['A', 'B'].map((name) => doubleTap((_, kind) => heard.push(`${name} ${kind}`)))
  for (const tap of places) tap(null)
  expect(heard).toEqual(['A SINGLE_TAP', 'B DOUBLE_TAP'])
})
