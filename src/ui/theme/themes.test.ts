import type { EntityManager } from '../../entities/EntityManager'
import { GroupModel } from '../../models/boards/GroupModel'
import { UserModel } from '../../models/people/UserModel'
import { Colors } from './Colors'
import { getStyleColors } from './ThemeRegistry'

const { themes } = Colors
const { DEFAULT, CLASSIC, NEON, OUTLINE } = themes
const entityManager = {} as EntityManager

test('the lookup gives the default theme for every board and needs an entity manager', () => {
  for (const projectId of ['unknown', null, undefined]) {
    expect(themes.getThemeFromProjectId({ entityManager, projectId })).toBe(DEFAULT)
  }
  expect(themes.getThemeConstantFromProjectId({ entityManager })).toBe('DEFAULT')
  expect(() => themes.getThemeFromProjectId()).toThrow('Must specify opts.entityManager')
  expect(() => themes.getThemeConstantFromProjectId({})).toThrow('Must specify opts.entityManager')
})

test('each theme that a user can choose has its colours for every style', () => {
  for (const theme of Object.values(UserModel.Themes)) {
    const { groups, workspace } = themes[theme]
    expect(Object.keys(groups)).toEqual(Object.values(GroupModel.Styles))
    expect(workspace.group).toBe(groups.STYLE_10.group)
    for (const { group } of Object.values(groups)) {
      // Screens append an alpha to these two.
      expect([group.uiFill, group.uiDetail].join()).toMatch(/^#[\da-f]{6},#[\da-f]{6}$/i)
    }
  }
})

test('a style that this version does not know, or none, is drawn in blue', () => {
  expect(getStyleColors('STYLE_3').group.uiFill).toBe('#ff7177')
  for (const style of ['STYLE_99', null, undefined]) {
    expect(getStyleColors(style)).toBe(DEFAULT.groups.STYLE_10)
  }
})

test('colours that follow from others', () => {
  const { STYLE_1, STYLE_5, STYLE_6, STYLE_11 } = DEFAULT.groups
  expect(STYLE_1.pillTask).toMatchObject({
    completeIconShadow: '0px 1px 0px rgb(244, 243, 242), 0 2px 2px rgb(235, 134, 0)',
    completeShadow: 'inset 0 0 0 1px #F6A500, inset 0 1px 4px 0 #EB8600, 0 -1px 1px 0 #FFD67F',
    completeShadowNotCompleted:
      'inset 0 0 0 1px rgba(246,165,3,0.09), inset 0 1px 4px 0 rgba(246,168,14,0.59), 0 -1px 1px 0 rgba(255,173,0,0.21)',
  })
  expect(STYLE_5.pillTask.progressBar).toBe('#6FBF41')
  expect(STYLE_6.calendarTask.footerShadow).toBe(
    'inset 0 0 0 1px rgba(255,255,255,0.73), inset 0 -3px 0 0 #E5F5FB, inset 0 3px 0 0 #FFFFFF',
  )
  expect([STYLE_11, OUTLINE.groups.STYLE_11].map(({ group }) => group.uiDetail)).toEqual([
    '#a9a9a9',
    '#7f7f7f',
  ])
  expect(CLASSIC.groups.STYLE_1.pillTask.completeBackground).toBe('#8B6700')
  expect(NEON.groups.STYLE_1.pillTask.fill).toBe('#FFFA11')
  expect(OUTLINE.groups.STYLE_1.pillTask).toMatchObject({
    stroke: '#F59F00',
    completeBackground: '#FEB217',
  })
})
