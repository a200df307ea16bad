import {
  emptyTagField,
  getRefusedTag,
  pressBackspace,
  removeTag,
  submitText,
  type TagField,
  typeTag,
} from './tagField'
import type { TagRules } from './tagText'

const ADDRESSES: TagRules = { type: 'EMAIL', trySplit: true }
const WORDS: TagRules = { type: 'TAG' }

const hold = (tags: string[], text = ''): TagField => ({ ...emptyTagField, tags, text })

/** One character after the other, as a keyboard gives them. */
const type = (field: TagField, keys: string, rules = ADDRESSES): TagField =>
  [...keys].reduce((now, key) => typeTag(now, now.text + key, rules), field)

test.each<[string, string[], TagRules, string, string[], string, string | undefined]>([
  [
    'several at once',
    [],
    ADDRESSES,
    'Ann@Example.com, bob@x.io; carl',
    ['ann@example.com', 'bob@x.io'],
    'carl',
    'EMAIL carl',
  ],
  ['repeated', [], ADDRESSES, 'ann@x.io\nANN@x.io', ['ann@x.io'], '', undefined],
  [
    'there already',
    ['ann@x.io'],
    ADDRESSES,
    'Ann@x.io',
    ['ann@x.io'],
    'Ann@x.io',
    'DUPLICATE Ann@x.io',
  ],
  [
    'known elsewhere',
    [],
    { ...ADDRESSES, errorOnValue: ['ann@x.io'] },
    'ann@x.io bob@x.io',
    ['bob@x.io'],
    'ann@x.io ',
    'DUPLICATE ann@x.io',
  ],
  [
    'wrong ones between right ones',
    [],
    ADDRESSES,
    '@x,; ann@x.io a@b@c,bob@x.io,',
    ['ann@x.io', 'bob@x.io'],
    '@x,a@b@c,',
    'EMAIL @x',
  ],
  [
    'as mail programs copy them',
    [],
    ADDRESSES,
    'Ann\u00a0Lee <ann@x.io>, "Ray, Bob" <bob@x.io> <cy@x.io>',
    ['ann@x.io', 'bob@x.io', 'cy@x.io'],
    '',
    undefined,
  ],
  [
    'as others copy them, with some of the names',
    [],
    ADDRESSES,
    `'ann@x.io' <ann@x.io>\r\nbob@x.io\r\nCy Roe <cy@x.io>\r\n`,
    ['ann@x.io', 'bob@x.io', 'cy@x.io'],
    '',
    undefined,
  ],
  ['only separators', [], ADDRESSES, ' ,;\t', [], '', undefined],
  [
    'an address with spaces, unsplit',
    [],
    { type: 'EMAIL' },
    'a b@x.io',
    [],
    'a b@x.io',
    'EMAIL a b@x.io',
  ],
  ['a free word', ['garden'], WORDS, ' Summer ', ['garden', 'summer'], '', undefined],
  ['a word there already', ['garden'], WORDS, 'Garden', ['garden'], 'Garden', 'DUPLICATE Garden'],
  ['no word', ['garden'], WORDS, ' ', ['garden'], '', undefined],
])('submitting %s', (_, before, rules, text, tags, rest, refused) => {
  const field = submitText(hold(before, text), rules)
  const { problem, value } = getRefusedTag(field, rules) ?? {}
  expect(field).toMatchObject({ tags, text: rest })
  expect(problem && `${problem} ${value}`).toBe(refused)
})

test('a typed separator makes a tag, a pasted list waits to be submitted', () => {
  expect(type(hold([]), 'ann@x.io ,bob@x.io;c')).toMatchObject({
    tags: ['ann@x.io', 'bob@x.io'],
    text: 'c',
  })
  expect(typeTag(hold([]), 'ann@x.io, bob@x.io', ADDRESSES).tags).toEqual([])
  expect(typeTag(hold([], 'ann@x.iobob@x.io'), 'ann@x.io bob@x.io', ADDRESSES)).toMatchObject({
    tags: ['ann@x.io', 'bob@x.io'],
    text: '',
  })
  expect(type(hold([]), 'garden,', WORDS)).toMatchObject({ tags: ['garden'], text: '' })
})

test('a mistake is told of when it is submitted, and then follows what is typed', () => {
  const refusedBy = (field: TagField) => getRefusedTag(field, ADDRESSES)?.value
  const typed = type(hold(['ann@x.io']), 'carl')
  expect(refusedBy(typed)).toBeUndefined()
  const submitted = submitText(typed, ADDRESSES)
  expect(refusedBy(submitted)).toBe('carl')
  expect(refusedBy(type(submitted, 'o'))).toBe('carlo')
  const mended = type(submitted, '@x')
  expect(refusedBy(mended)).toBeUndefined()
  expect(refusedBy(typeTag(mended, 'carl', ADDRESSES))).toBeUndefined()

  const repeated = submitText(hold(['ann@x.io'], 'ann@x.io'), ADDRESSES)
  expect(refusedBy(repeated)).toBe('ann@x.io')
  expect(refusedBy(removeTag(repeated, 'ann@x.io'))).toBeUndefined()
})

test('backspace removes a tag only when it has nothing else to erase', () => {
  const submitted = type(hold([]), 'ann@x.io bob@x.io ')
  expect(pressBackspace(submitted).tags).toEqual(['ann@x.io'])

  const emptied = typeTag(type(submitted, 'c'), '', ADDRESSES)
  const late = pressBackspace(emptied)
  expect(late.tags).toHaveLength(2)
  expect(pressBackspace(late).tags).toEqual(['ann@x.io'])
  expect(pressBackspace(hold([]))).toMatchObject({ tags: [] })
})
