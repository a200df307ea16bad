import { textFromXML } from '../../text/textFromXML'
import {
  changeText,
  EVERYBODY,
  type MentionCandidate,
  type MentionDraft,
  type PickOptions,
  pickMention,
} from './mentionDraft'
import { readMentions } from './readMentions'
import { type WriteOptions, writeMentions } from './writeMentions'

const person = (id: string, fullname: string): MentionCandidate => ({ id, fullname })
const ann = person('u1', 'Ann Lee')
const secondAnn = person('u2', 'Ann Lee')

const draft = (text = ''): MentionDraft => ({ text, replacements: [] })

/** Picks where "|" stands. */
function pick(from: string | MentionDraft, who: MentionCandidate, options?: PickOptions) {
  const { text, replacements } = typeof from === 'string' ? draft(from) : from
  const place = text.lastIndexOf('|')
  const typed = text.slice(0, place) + text.slice(place + 1)
  return pickMention({ text: typed, replacements }, place, who, options)
}

/** Types behind what is there. */
const type = ({ text, replacements }: MentionDraft, more: string): MentionDraft => ({
  text: text + more,
  replacements,
})

const pickAll = (...people: MentionCandidate[]): MentionDraft =>
  people.reduce((before, who) => pick(type(before, '@|'), who), draft())

const tag = (id: string, content: string) =>
  `<entity type="USER" id="${id}" mention="true">@${content}</entity>`

const write = ({ replacements }: MentionDraft, text: string, options?: WriteOptions) => {
  const { text: markup, notifiedUsers } = writeMentions({ text, replacements }, options)
  return [markup, notifiedUsers.map(({ userId }) => userId).join(' ')]
}

test.each([
  ['at the end', 'hi @an|', 'hi @Ann Lee '],
  ['before a blank', 'hi @an| there', 'hi @Ann Lee there'],
  ['right before text', 'hi @an|there', 'hi @Ann Lee there'],
  ['before a line break', '@|\nthere', '@Ann Lee\nthere'],
  ['with letters that no plain pattern knows', '@Ané|', '@Ann Lee '],
  ['behind Chinese, which has no blanks', '大家好@安| 看', '大家好@Ann Lee 看'],
  ['behind an emoji', '👩‍👩‍👧 @a|', '👩‍👩‍👧 @Ann Lee '],
  ['with a second trigger in the word', 'hi @a@b|', 'hi @Ann Lee '],
  ['after going on in the next line', '@an\nhello|', '@Ann Lee\nhello'],
  ['behind a bracket', '(@an|', '( @Ann Lee '],
  ['behind a bracket and another name', '@Bo (@an|', '@Bo ( @Ann Lee '],
])('a picked name takes the place of what was typed: %s', (_, before, after) => {
  const picked = pick(before, ann)
  expect(picked.text).toBe(after)
  expect(writeMentions(picked).notifiedUsers).toEqual([{ userId: 'u1' }])
})

test('in chats a blank always follows', () => {
  expect(pick('@an| there', ann, { alwaysAddsBlank: true }).text).toBe('@Ann Lee  there')
})

test.each([
  ['namesakes', [ann, secondAnn, ann, person('u3', 'Ann Lee')], ['', '[1]', '', '[2]']],
  ['names that only differ in case', [ann, person('u2', 'ANN LEE')], ['', '[1]']],
  ['or in how an accent is stored', [person('1', 'Zoé'), person('2', 'Zoe\u0301')], ['', '[1]']],
  [
    'a name like an index',
    [ann, person('u2', 'Ann Lee[1]'), person('u3', 'Ann Lee')],
    ['', '', '[2]'],
  ],
  ['somebody called all', [EVERYBODY, person('u1', 'All')], ['', '[1]']],
])('%s are told apart, and each is notified', (_, people, indices) => {
  const picked = pickAll(...people)
  const expected = people.map(({ fullname }, place) => `@${fullname}${indices[place]} `)
  expect(picked.text).toBe(expected.join(''))
  const [markup, notified] = write(picked, picked.text, { everybody: ['all'] })
  expect(notified?.split(' ').sort()).toEqual([...new Set(people.map(({ id }) => id))].sort())
  expect(textFromXML(markup)).toBe(people.map(({ fullname }) => `@${fullname}`).join(' '))
})

const both = pickAll(ann, secondAnn)
const nested = pickAll(person('u1', 'Ann'), person('u2', 'Ann Lee'))
const one = pickAll(ann)

test.each<[string, MentionDraft, string, string, string]>([
  [
    'the longer typed form goes first',
    both,
    '@Ann Lee[1] and @Ann Lee',
    `${tag('u2', 'Ann Lee')} and ${tag('u1', 'Ann Lee')}`,
    'u2 u1',
  ],
  [
    'one name begins another',
    nested,
    '@Ann Lee hi @Ann <b>',
    `${tag('u2', 'Ann Lee')} hi ${tag('u1', 'Ann')} &lt;b&gt;`,
    'u2 u1',
  ],
  ['a comma behind it', one, '@Ann Lee, hi', '@Ann Lee, hi', ''],
  ['in a word', one, 'mail@Ann Lee', 'mail@Ann Lee', ''],
  [
    'in another case, three times',
    one,
    ' @ann lee\n@ANN LEE\n\n@Ann Lee ',
    `${tag('u1', 'Ann Lee')}\n@ANN LEE\n\n${tag('u1', 'Ann Lee')}`,
    'u1',
  ],
  [
    'two with one blank between them',
    one,
    '@Ann Lee @Ann Lee',
    `${tag('u1', 'Ann Lee')} @Ann Lee`,
    'u1',
  ],
  [
    'two with two blanks',
    one,
    '@Ann Lee  @Ann Lee',
    `${tag('u1', 'Ann Lee')}  ${tag('u1', 'Ann Lee')}`,
    'u1',
  ],
  ['deleted again', one, 'hello', 'hello', ''],
  ['never picked', draft(), '@Ann Lee', '@Ann Lee', ''],
  [
    'an accent stored in two characters',
    pickAll(person('u1', 'René')),
    '@Rene\u0301 hi',
    `${tag('u1', 'René')} hi`,
    'u1',
  ],
  [
    'a name inside a longer one',
    pickAll(person('u1', 'Bo @Ann Lee Co'), person('u2', 'Ann')),
    '@Bo @Ann Lee Co',
    tag('u1', 'Bo @Ann Lee Co'),
    'u1',
  ],
  ['a wide trigger', one, 'お願い＠Ann Lee', `お願い${tag('u1', 'Ann Lee')}`, 'u1'],
  ['only blanks', one, ' \n ', '', ''],
])('what is sent: %s', (_, { replacements }, text, markup, notified) => {
  expect(write({ text, replacements }, text)).toEqual([markup, notified])
})

test.each([
  '<b>Ann</b>',
  '"><entity type="USER" id="u9">',
  'A & B',
  '&lt;i&gt;',
  "Ann 'n' `Lee`",
  'Ann (QA) [x] .* $& $1 ^|\\',
  '@home @work now',
  '山田 太郎',
  '김민준',
])('“%s” is only a name, whatever it is made of', (name) => {
  const picked = pickAll(person('u"1', name), person('u2', 'work'))
  const typed = `<i>&amp;</i> ${picked.text}`
  const [markup = '', notified] = write(picked, typed)
  expect(notified?.split(' ').sort()).toEqual(['u"1', 'u2'])
  expect(markup.match(/<\/?\w+/g)).toEqual(['<entity', '</entity', '<entity', '</entity'])
  expect(markup).toContain('id="u&quot;1"')
  expect(textFromXML(markup)).toBe(typed.trim())
})

test('everybody in a chat is notified once, also by hand, without an id', () => {
  const chat = { text: '', replacements: [{ name: 'all', userId: 'all' }] }
  const picked = pick(type(chat, '@|'), ann)
  expect(write(picked, "@Ann Lee @all it's on", { everybody: ['u3', 'u1'] })).toEqual([
    `${tag('u1', 'Ann Lee')} <entity type="USER" mention="true">@all</entity> it&#x27;s on`,
    'u1 u3',
  ])
})

test('where mentions share a blank, each of two equal ones is found', () => {
  const [markup] = write(one, '@Ann Lee @Ann Lee', { sharesBlanks: true })
  expect(markup).toBe(`${tag('u1', 'Ann Lee')} ${tag('u1', 'Ann Lee')}`)
})

describe('a stored text that is edited', () => {
  const known = [{ name: 'all', userId: 'all' }]
  const everybody = '<entity type="USER" mention="true">@all</entity>'
  const stored = `${tag('u1', 'Ann')}, ask ${tag('u2', 'Ann')}s ${tag('u3', 'A &amp; B')}&#39;`
  const typed = "@Ann, ask @Ann[1]s @A & B'"
  /** Types so that the cursor stands at "|". */
  const retype = (before: MentionDraft, text: string) =>
    changeText(before, text.replace('|', ''), text.indexOf('|'))

  test('shows mentions as they are typed', () => {
    expect(readMentions(stored).text).toBe(typed)
    expect(readMentions(`a &lt;b&gt;\n${everybody}`, known).text).toBe('a <b>\n@all')
  })

  test.each(['<entity ', '<entity>'])('is there at once, also with thousands of %s', (tag) => {
    const start = performance.now()
    expect(readMentions(`${tag.repeat(50_000)}>${everybody}`, known).text).toMatch(/@all$/)
    expect(performance.now() - start).toBeLessThan(2000)
  })

  const [first, second, third] = stored.match(/<entity.*?<\/entity>/g) ?? []
  const rest = `ask ${second}s ${third}&#x27;`
  test.each([
    ['nothing', [], `${first}, ${rest}`],
    ['both ends', [`Hi |${typed}`, `Hi ${typed}!|`], `Hi ${first}, ${rest}!`],
    [
      'a letter behind a name',
      ["@Ann, ask @Ann[1]!| @A & B'"],
      `${first}, ask ${second}! ${third}&#x27;`,
    ],
    ['a trigger in front of a name', [`@|${typed}`, `|${typed}`], `${first}, ${rest}`],
    ['a name, which then is none', ["@An|, ask @Ann[1]s @A & B'"], `@An, ${rest}`],
    ['a name, typed again', ['|', '@ann|'], tag('u1', 'Ann')],
    ['the first of two names', ["|@Ann[1]s @A & B'"], rest.slice(4)],
  ])('keeps the mentions that nobody touched: %s', (_, texts, expected) => {
    expect(writeMentions(texts.reduce(retype, readMentions(stored, known))).text).toBe(expected)
  })

  test('keeps a name that has changed since, and tells namesakes apart from it', () => {
    const draft = readMentions(`${everybody} ${tag('u1', 'Ann Lee')}`, known)
    const picked = pickMention(
      { ...draft, text: `${draft.text} @` },
      draft.text.length + 2,
      secondAnn,
    )
    expect(picked.text).toBe('@all @Ann Lee @Ann Lee[1] ')
    expect(writeMentions(picked, { everybody: ['u3'] })).toEqual({
      text: `${everybody} ${tag('u1', 'Ann Lee')} ${tag('u2', 'Ann Lee')}`,
      notifiedUsers: [{ userId: 'u3' }, { userId: 'u1' }, { userId: 'u2' }],
    })
  })
})
