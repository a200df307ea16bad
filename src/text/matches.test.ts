import { findMatches } from './matches'

/** The matches in brackets. */
function mark(text: string, query: string): string {
  let [marked, end] = ['', 0]
  for (const range of findMatches(text, query)) {
    marked += `${text.slice(end, range.start)}[${text.slice(range.start, range.end)}]`
    end = range.end
  }
  return marked + text.slice(end)
}

test.each([
  ['Foo bar', 'BAR', 'Foo [bar]'],
  ['Foo bar', '  ', 'Foo bar'],
  ['Foo bar', 'bar  foo bar', '[Foo] [bar]'],
  ['xabcx', 'b abc', 'x[abc]x'],
  ['abcd', 'cd ab', '[abcd]'],
  ['aaa', 'aa', '[aaa]'],
  ['会議の資料', '会議　資料', '[会議]の[資料]'],
  // Letters that grow in small letters, before and in a match.
  ['İİ İzmir', 'izmir zm', 'İİ İ[zm]ir'],
  ['İstanbul Şile', 'şile', 'İstanbul [Şile]'],
  ['İstanbul', 'İST', '[İst]anbul'],
])('in "%s", "%s" finds %s', (text, query, expected) => {
  expect(mark(text, query)).toBe(expected)
})
