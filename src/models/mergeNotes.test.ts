import { mergeNotes } from './mergeNotes'

test.each<[what: string, theirs: string, mine: string, begun: string, expected: string]>([
  ['nobody else has written', '<p>a</p>', '<p>b</p>', '<p>a</p>', '<p>b</p>'],
  ['both have', '<p>a</p>', '<p>b</p>', '', '<p>a</p><hr><p>b</p>'],
  ['they have changed what I deleted', '<p>ab</p>', '', '<p>a</p>', '<p>ab</p>'],
  ['they have deleted what I changed', '', '<p>ab</p>', '<p>a</p>', '<p>ab</p>'],
  ['I have changed nothing', '<p>b</p>', '<p>a</p>', '<p>a</p>', '<p>b</p>'],
  ['theirs holds mine', '<p>a</p><p>b</p>', '<p>b</p>', '', '<p>a</p><p>b</p>'],
  ['mine holds theirs', '<p>b</p>', '<p>a</p><p>b</p>', '', '<p>a</p><p>b</p>'],
  ['mine is part of a word of theirs', '<p>Look</p>', 'ok', '', '<p>Look</p><hr>ok'],
  [
    'they have put theirs above what I go on writing',
    '<p>a</p><hr><p>b</p>',
    '<p>b, c</p>',
    '<p>b</p>',
    '<p>a</p><hr><p>b, c</p>',
  ],
  [
    'they go on writing after both were joined',
    '<p>a, b</p>',
    '<p>a</p><hr><p>c</p>',
    '<p>a</p>',
    '<p>a, b</p><hr><p>c</p>',
  ],
])('%s', (_, theirs, mine, begun, expected) => {
  expect(mergeNotes(theirs, mine, begun)).toBe(expected)
})
