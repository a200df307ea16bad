import { PatchBuilder } from '../../entities/PatchBuilder'
import { textToDraft } from '../../text/richText/rteToDraft'
import { TaskClient } from '../testing/TaskClient'
import { ProjectBoardItemModel } from './ProjectBoardItemModel'
import type { ProjectBoardItemAttributes } from './whiteboardItemAttributes'

type Attributes = Partial<ProjectBoardItemAttributes>

const create = (attributes: Attributes) =>
  new ProjectBoardItemModel({ type: 'note', projectBoardId: 'board', ...attributes })

function start(attributes: Attributes) {
  const item = { type: 'note', projectBoardId: 'board', ...attributes }
  const client = new TaskClient({
    PROJECT: { held: {} },
    PROJECT_BOARD_ITEM: { item },
  })
  return {
    client,
    entityManager: client.entityManager,
    item: client.get('PROJECT_BOARD_ITEM', 'item'),
  }
}

test('an item that could never be shown is refused', () => {
  expect(() => new ProjectBoardItemModel()).toThrow('No type defined for model={"_id":')
  expect(() => new ProjectBoardItemModel({ type: 'note' })).toThrow(
    /^No projectBoardId defined for model=.*"type":"note"/,
  )
})

test('an odd change leaves an item what it is, and costs other attributes only their value', () => {
  const item = create({ name: 'Oak' })
  item.set({ type: 5, projectBoardId: null, version: 'two', name: [] } as never)
  item.set({ comments: undefined })
  expect(item.attributes).toMatchObject({
    type: 'note',
    projectBoardId: 'board',
    version: 1,
    name: null,
    comments: [],
  })
})

test.each<[string, Attributes, { fill: string; stroke: string }]>([
  ['a note', { stroke: '#FEE990', fill: '#000000' }, { fill: '#FEE990', stroke: 'transparent' }],
  ['a section', { type: 'section', fill: '#FFFFFF' }, { fill: '#FFFFFF', stroke: 'transparent' }],
  ['images', { type: 'image', group: true }, { fill: 'transparent', stroke: '#d4e2ed' }],
  ['one image', { type: 'image' }, { fill: 'transparent', stroke: 'transparent' }],
  [
    'a section with an address for one',
    { type: 'section', fill: 'url(//a.test)', stroke: 'url(//a.test)' },
    { fill: 'transparent', stroke: 'transparent' },
  ],
])('the colours of %s', (_, attributes, style) => {
  expect(create(attributes).getBackgroundStyle()).toEqual(style)
})

test('an own style value goes before the one that stands in', () => {
  const item = create({ textProperties: { size: 36 }, textColour: null })
  item.styleProps = { textProperties: { size: 12 }, textColour: '#111111' }
  expect([item.getFontSize(), item.getTextColour()]).toEqual([36, '#111111'])
})

test('a new colour of a note is that of its outline, and is sent with what the builder holds', () => {
  const { client, entityManager, item } = start({})
  const style = { fill: '#B2FE90', stroke: '#8ADE64' }
  item.setBackgroundStyle(
    entityManager,
    style,
    new PatchBuilder<ProjectBoardItemAttributes>().update('name', 'x'),
  )
  item.setName(entityManager, 'y', new PatchBuilder<ProjectBoardItemAttributes>())
  item.setDimensions(entityManager, { width: 10, height: 20 })
  item.updateLocal(entityManager, 'pinned', true)
  expect(client.takeSent()).toEqual([
    ['item', ['/name', 'x'], ['/stroke', '#B2FE90']],
    ['item', ['/width', 10], ['/height', 20]],
  ])
  expect(item.attributes).toMatchObject({ name: 'x', pinned: true })
})

test.each<[Attributes, string]>([
  [{ type: 'text' }, 'select move resize write'],
  [{ type: 'text', pinned: true }, 'select resize write'],
  [{ type: 'text', locked: true }, 'select write'],
  [{ type: 'image' }, 'select move resize proportions'],
  [{ type: 'image', group: true }, 'select move write'],
  [{ type: 'arrow' }, ''],
  [{ type: 'flowchart' }, 'move write'],
  [{ type: 'link' }, 'select move resize'],
])('what can be done with %j', (attributes, expected) => {
  const item = create(attributes)
  const abilities = {
    select: item.isSelectable(),
    move: item.isPositionEditable(),
    resize: item.isDimensionsEditable(),
    write: item.isTextEditable(),
    proportions: item.isProportionsLocked(),
  }
  const able = Object.entries(abilities).flatMap(([name, can]) => (can ? name : []))
  expect(able.join(' ')).toBe(expected)
})

test('the name of a kind', () => {
  const getName = (type: string) =>
    create({ type: type as 'note' }).getFriendlyTypeName((key) => key)
  expect(getName('list_item')).toBe('List Item')
  expect(getName('sketch')).toBeUndefined()
  expect(() => getName('constructor')).toThrow('No friendly name')
})

test('old notes are shown as text, whatever they hold', () => {
  const description = 'one <b>two</b>\n&lt;img onerror=x&gt;'
  expect(create({ description }).getHtmlNotes()).toBe('one two<br>&lt;img onerror=x&gt;')
  const typed = { type: 'section', description: 'Doors: width <b and height' } as const
  expect(create(typed).getDescriptionFromXML()).toBe(typed.description)
  expect(create(typed).getHtmlNotes()).toBe('Doors: width &lt;b and height')
  expect(create({ description, tinymceNotes: '' }).hasHtmlDescription()).toBe(false)
  expect(create({ description: ' \u200B ' }).hasDescription()).toBe(false)
})

test.each<[string, Attributes, string]>([
  ['its styled words', { text: textToDraft('Oak'), plainText: 'Elm' }, 'Oak'],
  ['its plain ones', { name: 'New Note', plainText: 'Elm' }, 'Elm'],
  ['what an entry was renamed to', { type: 'list_item', name: 'Oak', plainText: 'Elm' }, 'Oak'],
  ['an entry that was emptied', { type: 'list_item', name: '', plainText: 'Elm' }, ''],
])('an item shows %s', (_, attributes, words) => {
  expect(create(attributes).getShownText()).toBe(words)
})

test('a vote on an item that had no reactions, and one in another skin tone, are taken back', () => {
  const { entityManager, item } = start({})
  item.toggleReaction(entityManager)
  expect(item.getReactions()).toMatchObject([{ addedBy: 'me', emoji: '\u{1F44D}' }])
  item.toggleReaction(entityManager)
  expect(item.getReactions()).toEqual([])
  item.addReaction(entityManager, '\u{1F44D}\u{1F3FD}')
  expect(item.hasVote(entityManager)).toBe(true)
  item.toggleReaction(entityManager)
  expect(item.hasVote(entityManager)).toBe(false)
})

test.each<[Attributes, string | null | undefined]>([
  [{ type: 'project', referencedEntityId: 'held' }, 'held'],
  [{ type: 'project', referencedEntityId: 'missing' }, undefined],
  [{ type: 'project' }, null],
  [{ type: 'note', referencedEntityId: 'held' }, null],
])('the document of %j', (attributes, expected) => {
  const { entityManager, item } = start(attributes)
  const document = item.getReferencedEntity(entityManager)
  expect(document ? document.id : document).toBe(expected)
})
