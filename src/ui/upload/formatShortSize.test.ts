import { formatShortSize } from './formatShortSize'

test.each([
  [0, '0B'],
  [1023, '1023B'],
  [1536, '1.5K'],
  [1_048_575, '1M'],
  [22_020_096, '21M'],
])('%i bytes are %s', (bytes, text) => {
  expect(formatShortSize(bytes)).toBe(text)
})
