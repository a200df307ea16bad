import {
  address,
  anything,
  colour,
  either,
  flag,
  id,
  type Kind,
  listOf,
  mapOf,
  name,
  number,
  oneOf,
  optional,
  or,
  orNull,
  record,
  stamp,
  text,
  time,
  word,
} from './kinds'

const note = record({
  _id: id,
  text,
  size: optional(number),
  place: or(number, 0),
  by: orNull(id),
})
const sound = { _id: 'a', text: 'one', place: 2, by: null, newer: [1] }
const shapes = { ROUND: 'round', BOX: 'box' } as const

test.each<[string, Kind<unknown>, given: unknown, read: unknown]>([
  ['a text', text, 5, undefined],
  ['an emoji is not cut in two', name, `${'a'.repeat(9999)}\u{1F600}`, 'a'.repeat(9999)],
  ['a longer address would lead elsewhere', address, 'a'.repeat(9000), undefined],
  ['a number', number, Number.POSITIVE_INFINITY, undefined],
  ['a number that was written as a text', number, '12.5', 12.5],
  ['a time', time, 'garbage 1', undefined],
  ['a day', time, '2026-12-29', '2026-12-29'],
  ['when something was done', stamp, 5, undefined],
  ['a word that any table would know', word, 'constructor', undefined],
  ['a choice', oneOf(shapes), 'constructor', undefined],
  ['a choice that this build lacks', oneOf(shapes), 'cloud', undefined],
  ['one kind or the other', either(id, number), 5, 5],
  ['nothing', orNull(text), null, null],
  ['a list keeps what is sound', listOf(id), ['a', null, 'b', {}], ['a', 'b']],
  ['a list', listOf(id), { length: 1 }, undefined],
  ['a map keeps what is sound', mapOf(flag), { a: true, b: 'yes' }, { a: true }],
  ['a record without its id', note, { text: 'one' }, undefined],
  [
    'a record gets what it lacks',
    note,
    { _id: 'a', text: {}, size: 'big', newer: 1 },
    { _id: 'a', text: '', place: 0, by: null, newer: 1 },
  ],
  ['a record in a list', listOf(note), [sound, 'a'], [sound]],
])('%s', (_, kind, given, read) => {
  const before = structuredClone(given)
  expect(kind.read(given)).toEqual(read)
  expect(given).toEqual(before)
})

test('what is sound stays the same object, and what is passed on keeps newer choices', () => {
  const list = [sound]
  expect(listOf(note).read(list)).toBe(list)
  const map = { a: sound, b: { anything: 1 } }
  expect(mapOf(anything).read(map)).toBe(map)
  expect(listOf(oneOf(shapes)).read(['cloud', 5], true)).toEqual(['cloud'])
  expect(note.read({ _id: 'a' }, true)).toEqual({ _id: 'a' })
})

test('only what is a colour and nothing else is one', () => {
  const sound = ['#fff', '#0d84f680', 'rgba(0,0,0,.5)', 'hsl(210deg 50% 40% / 50%)', 'transparent']
  expect(sound.map((each) => colour.read(each))).toEqual(sound)
  const address = 'url(//elsewhere.test)'
  const odd = [address, `red ${address}`, `rgb(${address})`, `rgb(0, 0, 0); a: ${address}`]
  for (const each of [...odd, '#fff"><img src=x>', '#fff\n', '']) {
    expect(colour.read(each)).toBeUndefined()
  }
})
