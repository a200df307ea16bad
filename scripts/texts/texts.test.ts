import type { Row, Texts } from '../../src/i18n/textRow'
import { checkRows } from './checkRows'
import { checkUse } from './checkUse'
import { findTextProblems } from './findTextProblems'
import { readTextUses } from './readTextUses'

test('every text of the app is translated and gets its values', () => {
  expect(findTextProblems()).toEqual([])
})

const everywhere = (text: string): Row => ({
  ...{ fr: text, ja: text, ko: text, zh_CN: text, pt_BR: text, it: text, cy: text },
})
const rows: Texts = {
  Hello: everywhere('Hello'),
  '{{name}} left': everywhere('{{name}} left'),
  'Delete this': { ...everywhere('Delete {{count}}'), en: ['Delete this', 'Delete {{count}}'] },
  'Sign in? <2>YES</2>': everywhere('<2>YES</2>, sign in'),
  '<0>{{name}}</0> & {{other}} <4></4>': everywhere('<4></4><0>{{name}}</0>{{other}}'),
}

test.each([
  ["t('Hello') + props.t('Hello') + t(label) + set('Nothing')", []],
  ["t('Bye')", ['"Bye" has no row']],
  ["t(isNew ? 'Hello' : 'Bye')", ['"Bye" has no row']],
  ["t('{{name}} left', { name })", []],
  ["t('{{name}} left', values)", []],
  ["t('{{name}} left', { nom: 1 })", ['"{{name}} left" lacks a value for "name"']],
  ["t('Delete this', { count: 2 })", []],
  ["t('Delete this')", ['"Delete this" lacks a value for "count"']],
  ['<Trans count={2}>Delete this</Trans>', []],
  ['<Trans>Delete this</Trans>', ['"Delete this" lacks a value for "count"']],
  ["<Trans>Sign in?{' '}\n<B>YES</B></Trans>", []],
  ['<Trans>Sign in? <B>YES</B></Trans>', ['"Sign in? <1>YES</1>" has no row']],
  ["t('Sign in? <2>YES</2>')", ['"Sign in? <2>YES</2>" has tags, which only <Trans> draws']],
  ['<Trans><B>{named({ name })}</B> & {named({ other: 1 })} <Icon /></Trans>', []],
  ['<Trans><B>{name}</B></Trans>', ['<Trans> takes texts, elements and named({ value }) only']],
])('%s', (source, problems) => {
  const uses = readTextUses(source, true)
  expect(uses.flatMap((use) => checkUse(use, [rows]))).toEqual(problems)
})

test('translations have the placeholders and tags of their text, and stand once', () => {
  expect(checkRows([rows])).toEqual([])
  const welcome = { ...everywhere('<0>{{name}}</0>'), it: '{{name}}', ko: '<0>{{nom}}</0>', cy: '' }
  expect(checkRows([{ '<0>{{name}}</0>': welcome }, { Hello: rows.Hello }, rows])).toEqual([
    '"<0>{{name}}</0>" has other placeholders or tags in cy: ""',
    '"<0>{{name}}</0>" has other placeholders or tags in ko: "<0>{{nom}}</0>"',
    '"<0>{{name}}</0>" has other placeholders or tags in it: "{{name}}"',
    '"Hello" has two rows',
  ])
})
