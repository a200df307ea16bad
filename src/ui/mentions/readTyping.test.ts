import { beginsWord, findCursor, findKeyword, type TriggerLocation } from './readTyping'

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
    trigger: '@',
  }
  expect(findCursor(typing)).toBe(after.indexOf('|'))
})

test.each<[string, TriggerLocation, string | null]>([
  ['hi @ann', 'new-word-only', '@ann'],
  ['@ann @b-1_c', 'new-word-only', '@b-1_c'],
  ['@', 'new-word-only', '@'],
  ['@andré', 'new-word-only', '@andré'],
  ['お願い @田中', 'new-word-only', '@田中'],
  ['@김민', 'new-word-only', '@김민'],
  ['大家好，请@张伟', 'new-word-only', '@张伟'],
  ['café@home', 'new-word-only', null],
  ['mail@home', 'new-word-only', null],
  ['mail@home', 'anywhere', '@home'],
])('finds the name in "%s" (%s)', (text, location, expected) => {
  expect(findKeyword(text, '@', location)).toBe(expected)
})

test('a mention begins a word, and anywhere in scripts without blanks', () => {
  const texts = ['', 'hi ', '大家好', '大家好，', 'お願い！', 'mail', 'é', '안녕']
  expect(texts.filter(beginsWord)).toEqual(['', 'hi ', '大家好', '大家好，', 'お願い！'])
})
