import { clipText } from './clipText'

test.each([
  ['short', 5, 'short'],
  ['a\nb', 3, 'a\nb'],
  ['a long name', undefined, 'a long name'],
  ['a long name', 8, 'a long…'],
  ['first line\nsecond', 14, 'first line…'],
  ['👋👋👋👋', 4, '👋👋👋…'],
])('%j in %s characters is %j', (text, limit, clipped) => {
  expect(clipText(text, limit)).toBe(clipped)
})
