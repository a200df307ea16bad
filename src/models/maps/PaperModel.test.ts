/*
 * Tests what a mind map tells about fonts, layout, level widths, visitors and its items. Most
 * tests start a client that holds one user and one map; `takeSent` hands over the messages sent
 * since it was last asked, which is why the order of these calls matters.
 */
import { TaskClient } from '../testing/TaskClient'
import { PaperModel } from './PaperModel'

const start = (paper: object = {}, user: object = {}) => {
  const client = new TaskClient({ USER: { me: user }, PAPER: { map: paper } })
  return { client, entityManager: client.entityManager, paper: client.get('PAPER', 'map') }
}

// A map's own font beats the user's default, which beats 'Open Sans'; just the first level names
// it. An empty list of depth settings counts as none. A board size of 10 shrinks with the levels
// to 9 and 8 and stays there.
test.each([
  [{}, {}, 'Open Sans', [36, 33, 29, 26]],
  [{ depthSettings: [], boardFontSize: 10 }, {}, 'Open Sans', [10, 9, 8, 8]],
  [{}, { settings: { defaultFontFamily: 'Lora' } }, 'Lora', [36, 33, 29, 26]],
  [
    { boardFontFamily: 'Inter' },
    { settings: { defaultFontFamily: 'Lora' } },
    'Inter',
    [36, 33, 29, 26],
  ],
])('fonts of %j for %j', (paper, user, family, sizes) => {
  const { entityManager, paper: map } = start(paper, user)
  const settings = map.getDepthSettings(entityManager)
  expect(settings.map(({ fontSize }) => fontSize)).toEqual(sizes)
  expect(settings.map(({ fontFamily }) => fontFamily)).toEqual([family, 'use-0', 'use-0', 'use-0'])
})

test('fonts that were chosen win, for one map or for all new ones', () => {
  const depthSettings = [{ fontSize: 20, fontFamily: 'Lora' }]
  const { entityManager, paper } = start(
    { depthSettings },
    { settings: { defaultPaperDepthSettings: [] } },
  )
  // One chosen level is returned as it is, not filled up to four.
  expect(paper.getDepthSettings(entityManager)).toEqual(depthSettings)
  // The user's empty list does not count as a choice, so four built-in levels come back.
  expect(PaperModel.GetDefaultDepthSettings(entityManager)).toHaveLength(4)
  entityManager.user?.set('settings', { defaultPaperDepthSettings: depthSettings })
  expect(PaperModel.GetDefaultDepthSettings(entityManager)).toEqual(depthSettings)
})

// The radial theme overrides a stored 'NONE' with 'FULL'. A missing layout type also reads as
// 'FULL', but an explicit null stays null and turns both layout and bending off.
test.each([
  [{ themeId: 'radial', layoutType: 'NONE' }, 'FULL', true, false],
  [{ themeId: 'box', layoutType: 'NONE' }, 'NONE', false, true],
  [{ layoutType: 'PARTIAL' }, 'PARTIAL', true, true],
  [{ layoutType: null }, null, false, false],
  [{}, 'FULL', true, false],
] as const)('layout of %j', (attributes, type, isOn, canBend) => {
  const paper = new PaperModel(attributes)
  expect([paper.getLayoutType(), paper.isLayoutOn(), paper.areControlPointsEnabled()]).toEqual([
    type,
    isOn,
    canBend,
  ])
})

test('a new map follows its style, unless the user’s reseller has it otherwise', () => {
  const { entityManager } = start()
  // A function, so that the defaults are read again after the reseller is set.
  const getDefaults = () => [
    PaperModel.getDefaultLayoutType(entityManager, 'organic_v2'),
    PaperModel.getDefaultLayoutType(entityManager, 'box'),
    PaperModel.getDefaultBranchLabelColourMatch(entityManager),
  ]
  expect(getDefaults()).toEqual(['PARTIAL', 'FULL', false])
  entityManager.user?.set('resellerId', 'Korrin Academy')
  expect(getDefaults()).toEqual(['NONE', 'NONE', true])
})

test('the width of one level', () => {
  const { client, entityManager, paper } = start()
  // Level 0, a size in lower case and a level that is no number are each refused, and nothing is
  // sent.
  paper.setLevelWidth(entityManager, 0, 'LARGE')
  paper.setLevelWidth(entityManager, 1, 'large' as never)
  paper.setLevelWidth(entityManager, 'x', 'LARGE')
  expect(client.takeSent()).toEqual([])
  paper.setLevelWidth(entityManager, -2, 'LARGE')
  expect(client.takeSent()).toHaveLength(1)
  expect(paper.getLevelWidths()).toEqual({ '-2': 'LARGE' })
  expect([paper.getLevelWidth(-2), paper.getLevelWidth(2)]).toEqual(['LARGE', 'MEDIUM'])
})

test('the widths of all levels at once', () => {
  const { client, entityManager, paper } = start({ levelWidths: { 1: 'SMALL', 2: 'LARGE' } })
  // The new widths replace the old ones: level 2 disappears instead of being merged in.
  paper.setLevelWidths(entityManager, { 1: 'SMALL', 3: 'SMALL' })
  expect(paper.getLevelWidths()).toEqual({ 1: 'SMALL', 3: 'SMALL' })
  paper.setLevelWidths(entityManager, {})
  expect(paper.getLevelWidths()).toEqual({})
  expect(client.takeSent()).toHaveLength(2)
  // Already empty, so no message goes out.
  paper.setLevelWidths(entityManager, {})
  expect(client.takeSent()).toEqual([])
})

test('what visitors may do; their votes need voting', () => {
  const { client, entityManager, paper } = start()
  paper.setPublicPermission(entityManager, 'comment', true)
  expect(paper.getPublicPermission('comment')).toBe(true)
  expect(paper.isVotingEnabled()).toBe(false)
  // Setting the vote permission, even to false, turns voting on in the same message.
  paper.setPublicPermission(entityManager, 'vote', false)
  expect(client.takeSent()).toEqual([
    ['map', ['/publicPermissions/comment', true]],
    ['map', ['/publicPermissions/vote', false], ['/voting', true]],
  ])
})

test('the items of a map count from its central idea', () => {
  const { client, entityManager, paper } = start()
  const node = (parentId: string | null) => ({ type: 'node', paperId: 'map', parentId })
  client.hold({ PAPER_ITEM: { loose: node(null), a: node('idea'), b: node('a') } })
  // Nodes a and b are held already, but without the central idea there is nothing to count from.
  // Later idea, a and b make 3, and the loose node stays out.
  expect(paper.getItemsCount(entityManager)).toBe(0)
  client.hold({ PAPER_ITEM: { idea: { type: 'mainidea', paperId: 'map' } } })
  expect(paper.getItemsCount(entityManager)).toBe(3)
})
