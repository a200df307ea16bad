import { type Insertion, insertText, insertWord, type Selection } from './insertText'

/** Texts with "|" around what is selected, or once where the cursor is. */
function read(marked: string): [string, Selection] {
  const start = marked.indexOf('|')
  const end = marked.lastIndexOf('|')
  return [marked.replaceAll('|', ''), { start, end: Math.max(start, end - 1) }]
}

function show({ text, selection: { start, end } }: Insertion): string {
  const middle = start === end ? '' : `${text.slice(start, end)}|`
  return `${text.slice(0, start)}|${middle}${text.slice(end)}`
}

test.each([
  ['a|b', 'a🎉|b'],
  ['a|b|c', 'a|🎉|c'],
  ['|', '🎉|'],
])('an emoji in "%s" gives "%s"', (before, after) => {
  expect(show(insertText(...read(before), '🎉'))).toBe(after)
})

test.each([
  ['|', '@|', 'x.y|'],
  ['to|', 'to @|', 'to x.y|'],
  ['to | b', 'to @| b', 'to x.y| b'],
  ['to|b', 'to @| b', 'to x.y |b'],
  ['to |Ann|, b', 'to @| , b', 'to x.y |, b'],
])('a mention or an address in "%s" has blanks around it', (before, mention, address) => {
  expect(show(insertWord(...read(before), '@', true))).toBe(mention)
  expect(show(insertWord(...read(before), 'x.y'))).toBe(address)
})
