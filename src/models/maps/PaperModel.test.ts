import { TaskClient } from '../testing/TaskClient'
import { PaperModel } from './PaperModel'

const start = (paper: object = {}, user: object = {}) => {
  const client = new TaskClient({ USER: { me: user }, PAPER: { map: paper } })
  return { client, em: client.em, paper: client.get('PAPER', 'map') }
}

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
  const { em, paper: map } = start(paper, user)
  const settings = map.getDepthSettings(em)
  expect(settings.map(({ fontSize }) => fontSize)).toEqual(sizes)
  expect(settings.map(({ fontFamily }) => fontFamily)).toEqual([family, 'use-0', 'use-0', 'use-0'])
})

test('fonts that were chosen win, for one map or for all new ones', () => {
  const depthSettings = [{ fontSize: 20, fontFamily: 'Lora' }]
  const { em, paper } = start({ depthSettings }, { settings: { defaultPaperDepthSettings: [] } })
  expect(paper.getDepthSettings(em)).toEqual(depthSettings)
  expect(PaperModel.GetDefaultDepthSettings(em)).toHaveLength(4)
  em.user?.set('settings', { defaultPaperDepthSettings: depthSettings })
  expect(PaperModel.GetDefaultDepthSettings(em)).toEqual(depthSettings)
})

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
  const { em } = start()
  const getDefaults = () => [
    PaperModel.getDefaultLayoutType(em, 'organic_v2'),
    PaperModel.getDefaultLayoutType(em, 'box'),
    PaperModel.getDefaultBranchLabelColourMatch(em),
  ]
  expect(getDefaults()).toEqual(['PARTIAL', 'FULL', false])
  em.user?.set('resellerId', 'Korrin Academy')
  expect(getDefaults()).toEqual(['NONE', 'NONE', true])
})

test('the width of one level', () => {
  const { client, em, paper } = start()
  paper.setLevelWidth(em, 0, 'LARGE')
  paper.setLevelWidth(em, 1, 'large' as never)
  paper.setLevelWidth(em, 'x', 'LARGE')
  expect(client.takeSent()).toEqual([])
  paper.setLevelWidth(em, -2, 'LARGE')
  expect(client.takeSent()).toHaveLength(1)
  expect(paper.getLevelWidths()).toEqual({ '-2': 'LARGE' })
  expect([paper.getLevelWidth(-2), paper.getLevelWidth(2)]).toEqual(['LARGE', 'MEDIUM'])
})

test('the widths of all levels at once', () => {
  const { client, em, paper } = start({ levelWidths: { 1: 'SMALL', 2: 'LARGE' } })
  paper.setLevelWidths(em, { 1: 'SMALL', 3: 'SMALL' })
  expect(paper.getLevelWidths()).toEqual({ 1: 'SMALL', 3: 'SMALL' })
  paper.setLevelWidths(em, {})
  expect(paper.getLevelWidths()).toEqual({})
  expect(client.takeSent()).toHaveLength(2)
  paper.setLevelWidths(em, {})
  expect(client.takeSent()).toEqual([])
})

test('what visitors may do; their votes need voting', () => {
  const { client, em, paper } = start()
  paper.setPublicPermission(em, 'comment', true)
  expect(paper.getPublicPermission('comment')).toBe(true)
  expect(paper.isVotingEnabled()).toBe(false)
  paper.setPublicPermission(em, 'vote', false)
  expect(client.takeSent()).toEqual([
    ['map', ['/publicPermissions/comment', true]],
    ['map', ['/publicPermissions/vote', false], ['/voting', true]],
  ])
})

test('the items of a map count from its central idea', () => {
  const { client, em, paper } = start()
  const node = (parentId: string | null) => ({ type: 'node', paperId: 'map', parentId })
  client.hold({ PAPER_ITEM: { loose: node(null), a: node('idea'), b: node('a') } })
  expect(paper.getItemsCount(em)).toBe(0)
  client.hold({ PAPER_ITEM: { idea: { type: 'mainidea', paperId: 'map' } } })
  expect(paper.getItemsCount(em)).toBe(3)
})
