import { i18n } from '../../../i18n/i18n'
import { TaskClient } from '../../../models/testing/TaskClient'
import { alerts } from '../../../platform/alerts/index.node'
import type { DraftContent } from '../../../text/richText/types'
import { listIdeas, renameIdea } from './ideaBank'
import { listParents, moveIdeas } from './moveIdeas'

const FONTS = [40, 30, 20, 10].map((fontSize) => ({ fontSize, fontFamily: 'Lato' }))

const node = (text: string, parentId: string | null, x = 0, y = 0) => ({
  type: 'node',
  paperId: 'map',
  text,
  parentId,
  ...(parentId && { relative: { x, y } }),
})

function openMap(map: object) {
  const client = new TaskClient({
    PAPER: { map: { themeId: 'speed', layoutType: 'FULL', ...map } },
    PAPER_ITEM: {
      centre: { type: 'mainidea', paperId: 'map', text: 'centre', relative: { x: 0, y: 0 } },
      right: node('right', 'centre', 300, 0),
      left: node('Left', 'centre', -300, 40),
      leaf: node('leaf', 'right', 200, 100),
      idea: { ...node('An Idea', null), createdBy: 'ann' },
      other: { ...node('other', null), createdBy: 'bob' },
      below: node('below an idea', 'other'),
      elsewhere: { ...node('elsewhere', null), paperId: 'another' },
    },
  })
  const { entityManager } = client
  const paper = entityManager.getCollection('PAPER').get('map')
  if (!paper) throw new Error('No map')
  const find = (id: string) => {
    const item = entityManager.getCollection('PAPER_ITEM').get(id)
    if (!item) throw new Error(`No ${id}`)
    return item
  }
  return { client, entityManager, paper, find }
}

test.each<[string, string, object, object]>([
  ['below what hangs on a branch', 'right', {}, { x: 200, y: 120 }],
  [
    'clear of all others on maps without a layout',
    'right',
    { layoutType: 'NONE' },
    { x: 300, y: 161.5 },
  ],
  ['away from the central idea', 'left', {}, { x: -200, y: 0 }],
  ['beside the central idea, where there is room', 'centre', {}, { x: 500, y: 20 }],
  ['nearer to it on organic maps', 'centre', { themeId: 'organic_v2' }, { x: 300, y: 20 }],
])('an idea goes onto the map %s', (_case, parentId, map, relative) => {
  const { entityManager, paper, find } = openMap(map)
  // Somebody else has put one of them onto the map meanwhile, and one isn't known any more.
  moveIdeas(['idea', 'leaf', 'gone'], find(parentId), { paper, entityManager })
  expect(find('idea').attributes).toMatchObject({ parentId, relative })
  expect(find('leaf').getParentId()).toBe('right')
  expect(listIdeas('map', entityManager).map(({ id }) => id)).toEqual(['other'])
})

test('ideas come last, so that layouts make room for them below the other branches', () => {
  const permissions = { paper: { value: 'YES' } }
  const { entityManager, paper, find } = openMap({ permissions, themeId: 'organic' })
  find('leaf').set('listPosition', 2048)
  moveIdeas(['idea', 'other'], find('right'), { paper, entityManager })
  const positions = ['idea', 'other'].map((id) => find(id).getListPosition())
  expect(positions).toEqual([3072, 4096])
})

test('an idea gets the font of its place on the map', () => {
  const permissions = { paper: { value: 'YES' } }
  const { entityManager, paper, find } = openMap({ permissions, depthSettings: FONTS })
  moveIdeas(['idea'], find('right'), { paper, entityManager })
  expect(JSON.stringify(find('idea').getRichText())).toContain('fontsize-20')
})

test('an idea keeps its words when the map was put away while somebody typed', () => {
  const permissions = { paper: { value: 'NO', reason: 'PAPER_ARCHIVED' } }
  const { client, entityManager, paper, find } = openMap({ permissions })
  const surroundings = { entityManager, navigation: { navigate: jest.fn() }, t: i18n.t } as never
  renameIdea({ id: 'idea', text: 'Too late', stored: 'An Idea' }, paper, surroundings)
  expect([find('idea').getText(), alerts.at(-1)?.title]).toEqual(['An Idea', 'Archived Mind Map'])
  paper.set('permissions', { paper: { value: 'YES' } })
  client.takeSent()
  renameIdea({ id: 'idea', text: ' In time ', stored: 'An Idea' }, paper, surroundings)
  expect(find('idea').getText()).toBe('In time')
  const richText = ['/richText', expect.anything()]
  expect(client.takeSent()).toEqual([['idea', richText, ['/text', 'In time']]])
})

test('an idea that goes onto the map while somebody edits it gets their words there, in its new font', () => {
  const permissions = { paper: { value: 'YES' } }
  const { entityManager, paper, find } = openMap({ permissions, depthSettings: FONTS })
  moveIdeas(['idea'], find('right'), { paper, entityManager })
  const filter = { searchTerm: '', userId: '', editedId: 'idea' }
  expect(listIdeas('map', entityManager, filter).map(({ id }) => id)).toEqual(['idea', 'other'])
  renameIdea({ id: 'idea', text: 'Oak', stored: 'An Idea' }, paper, {
    entityManager,
    navigation: {},
    t: i18n.t,
  } as never)
  expect(find('idea').getText()).toBe('Oak')
  // Somebody writes more there while it is still being edited.
  const { blocks } = find('idea').getRichText() as DraftContent
  const more = { ...blocks[0], key: 'more', text: 'grows slowly' }
  find('idea').set('richText', { blocks: [...blocks, more], entityMap: {} } as never)
  const again = { id: 'idea', text: 'Oak tree', stored: 'Oak' }
  renameIdea(again, paper, { entityManager, navigation: {}, t: i18n.t } as never)
  expect(find('idea').getText()).toBe('Oak tree\ngrows slowly')
  expect(JSON.stringify(find('idea').getRichText())).toMatch(/"text":"Oak tree".+fontsize-20/)
})

test('an idea of several lines becomes what its field of one line says', () => {
  const { entityManager, paper, find } = openMap({ permissions: { paper: { value: 'YES' } } })
  const blocks = ['Oak', 'Ash'].map((text) => ({ text, inlineStyleRanges: [] }))
  find('idea').set('richText', { blocks, entityMap: {} } as never)
  renameIdea({ id: 'idea', text: 'Oak Ash!', stored: 'Oak\nAsh' }, paper, {
    entityManager,
    navigation: {},
    t: i18n.t,
  } as never)
  expect(find('idea').getText()).toBe('Oak Ash!')
})

test('an idea that was on the map before goes back there in its new words', () => {
  const permissions = { paper: { value: 'YES' } }
  const { entityManager, paper, find } = openMap({ permissions, depthSettings: FONTS })
  const richText = { blocks: [{ text: 'Old', inlineStyleRanges: [] }], entityMap: {} }
  find('idea').set('richText', richText as never)
  renameIdea({ id: 'idea', text: 'New', stored: 'Old' }, paper, {
    entityManager,
    navigation: {},
    t: i18n.t,
  } as never)
  moveIdeas(['idea'], find('right'), { paper, entityManager })
  expect(JSON.stringify(find('idea').getRichText())).toMatch(/"text":"New".+fontsize-20/)
})

test('ideas and what they can hang on are found by their words', () => {
  const { entityManager } = openMap({})
  const find = (searchTerm: string, userId = '') =>
    listIdeas('map', entityManager, { searchTerm, userId }).map(({ id }) => id)
  expect(find('')).toEqual(['idea', 'other'])
  expect(find('IDEA')).toEqual(['idea'])
  expect(find(' idea')).toEqual(['idea'])
  expect(find(' other')).toEqual([])
  expect(find('', 'bob')).toEqual(['other'])
  const findParents = (term: string) => listParents('map', term, entityManager).map(({ id }) => id)
  expect(findParents('')).toEqual(['left', 'centre', 'leaf', 'right'])
  expect(findParents(' LE ')).toEqual(['left', 'leaf'])
})
