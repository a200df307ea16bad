import type { Kind } from '../../../basics/kinds'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import { entityFields } from '../../../models/entityFields'
import { findWrittenTexts } from './findWrittenTexts'

type Patches = PatchBuilder<Record<string, unknown>>

const saying = (...texts: string[]) => ({ blocks: texts.map((text) => ({ text })), entityMap: {} })

const update = (type: string, build: (patches: Patches) => Patches) => ({
  type: 'UPDATE_ENTITY',
  data: { type, id: 'ID', patches: build(new PatchBuilder()).getPatches() },
})

const create = (type: string, attributes: object) => ({
  type: 'CREATE_ENTITY',
  data: { type, attributes: { _id: 'ID', ...attributes } },
})

test.each([
  [
    'a task',
    create('TASK', { name: '1 < 2', tinymceNotes: null, status: 'ON_HOLD', comments: [] }),
    { name: '1 < 2' },
  ],
  [
    'notes',
    update('TASK', (patches) => patches.update('tinymceNotes', '<p>Oak &amp;</p><p>ash</p>')),
    { tinymceNotes: 'Oak &\nash' },
  ],
  [
    'what is said and listed',
    update('TASK', (patches) =>
      patches
        .add('comments', { _id: 'a', text: '<entity type="USER">@Ann</entity> 1 &lt; 2' })
        .updateByObject('comments', { _id: 'b' }, 'reactions', [])
        .updateByObject('subtasks', { _id: 'c' }, 'name', '<b>')
        .removeByObject('subtasks', { _id: 'd' })
        .update('dueAt', null),
    ),
    { 'comments/a': '@Ann 1 < 2', 'subtasks/c': '<b>', 'subtasks/d': '' },
  ],
  [
    'tags',
    update('TASK', (patches) => patches.add('tags', 'oak').removeByValue('tags', 'ash')),
    { 'tags/oak': 'oak', 'tags/ash': '' },
  ],
  [
    'styled text',
    update('PAPER_ITEM', (p) => p.update('richText', saying('a', 'b'))),
    { text: 'a\nb' },
  ],
  [
    'a branch that is pasted',
    update('PAPER_ITEM', (p) => p.update('deleted', false).update('richText', saying('a'))),
    {},
  ],
  [
    'a message',
    create('DISCUSSION_MESSAGE', { text: 'a &amp; b', cleanText: 'a & b' }),
    { text: 'a & b' },
  ],
  ['a branch without words', create('PAPER_ITEM', { type: 'node', text: 'New Node' }), {}],
  ['a new note', create('PROJECT_BOARD_ITEM', { type: 'note', text: saying('New Note') }), {}],
  ['an entry', create('PROJECT_BOARD_ITEM', { type: 'list_item', name: 'Glue' }), { name: 'Glue' }],
  ['a look', update('PAPER_ITEM', (patches) => patches.update('strokeColour', 'red')), {}],
  ['a layout', { type: 'UPDATE_LAYOUT', data: { paperId: 'map', paperItems: [] } }, {}],
])('what people have written in a change: %s', (_, message, expected) => {
  expect(Object.fromEntries(findWrittenTexts(message))).toEqual(expected)
})

/** What the app or the service writes, and what people say of themselves, which is never refused. */
const OTHERS = [
  ...['avatarPalette', 'boardFontFamily', 'cachedPreview', 'caption', 'cleanText', 'language'],
  ...['plainText', 'thumbnailPalette', 'tinymce', 'email', 'fullname', 'presenceStatusText'],
]

test('each text that people write can be copied when the service refuses it', () => {
  // Longer than any id or address.
  const words = 'Oak '.repeat(2400).trim()
  const isText = ({ read }: Kind<unknown>) => read(words) === words && read(1) === undefined
  const missing = Object.entries(entityFields).flatMap(([type, fields]) =>
    Object.entries<Kind<unknown>>(fields)
      .filter(([name, kind]) => isText(kind) && !OTHERS.includes(name))
      .filter(([name]) => findWrittenTexts(update(type, (p) => p.update(name, words))).size === 0)
      .map(([name]) => `${type} ${name}`),
  )
  // What else stands here is new, and needs a row in `findWrittenTexts.ts`, or in `OTHERS`.
  expect(missing).toEqual([])
})
