import type { EntityManager } from '../../entities/EntityManager'
import type { GroupStyle } from '../../models/boards/groupAttributes'
import { UserModel } from '../../models/people/UserModel'
import { classicTheme } from './classicTheme'
import { defaultTheme } from './defaultTheme'
import { neonTheme } from './neonTheme'
import { outlineTheme } from './outlineTheme'

interface ThemeLookup {
  entityManager?: EntityManager | null
  /** The board whose items are drawn. */
  projectId?: string | null
}

function assertEntityManager({ entityManager }: ThemeLookup): void {
  if (!entityManager) throw new Error('Must specify opts.entityManager')
}

/** The colours of the categories, by the themes that a user can choose. */
export const ThemeRegistry = {
  DEFAULT: defaultTheme,
  CLASSIC: classicTheme,
  OUTLINE: outlineTheme,
  NEON: neonTheme,

  /** Always the default theme: no board has another one on phones. */
  getThemeFromProjectId(options: ThemeLookup = {}): typeof defaultTheme {
    assertEntityManager(options)
    return defaultTheme
  },

  getThemeConstantFromProjectId(options: ThemeLookup = {}): string {
    assertEntityManager(options)
    return UserModel.Themes.DEFAULT
  },
}

/** The colours of a category's style; without a category, or with a style unknown here, blue ones. */
export function getStyleColors(style: string | null | undefined): StyleColors {
  return defaultTheme.groups[style as GroupStyle] ?? defaultTheme.groups.STYLE_10
}

type StyleColors = typeof defaultTheme.workspace
