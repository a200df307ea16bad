import { beginsWord, findCursor, findKeyword } from './readTyping'

/** Texts with "|" where the selection ends. */
test.each([
  ['typing at the end', '@an|', '@ann|'],
  ['typing a letter twice inside a word', '@an|n b', '@ann|n b'],
  ['deleting', 'to @ann| b', 'to @an| b'],
  ['typing over a selection', 'to Ann| b', 'to @| b'],
  ['typing on after a name that the app put in', '@a|nna Kowalska ', '@anna Kowalska b|'],
  ['a trigger that the app put in with blanks', 'to| b', 'to @| b'],
  ['and between two words', 'to|b', 'to @| b'],
])('finds where the typing goes on after %s', (_, before, after) => {
  const typing = {
    text: after.replace('|', ''),
    previousText: before.replace('|', ''),
    selectionEnd: before.indexOf('|'),
  }
  expect(findCursor(typing)).toBe(after.indexOf('|'))
})

test.each([
  ['hi @ann', '@ann'],
  ['@ann @b-1_c', '@b-1_c'],
  ['@', '@'],
  ['@andré', '@andré'],
  ['お願い @田中', '@田中'],
  ['@김민', '@김민'],
  ['大家好，请@张伟', '@张伟'],
  ['café@home', null],
  ['mail@home', null],
])('finds the name in "%s"', (text, expected) => {
  expect(findKeyword(text)).toBe(expected)
})

test('a mention begins a word, and anywhere in scripts without blanks', () => {
  const texts = ['', 'hi ', '大家好', '大家好，', 'お願い！', 'mail', 'é', '안녕']
  expect(texts.filter(beginsWord)).toEqual(['', 'hi ', '大家好', '大家好，', 'お願い！'])
})
