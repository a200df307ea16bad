import { GroupModel } from '../../models/boards/GroupModel'
import type { GroupStyle } from '../../models/boards/groupAttributes'

/** One row a category style. */
export type StyleTable<Row> = Record<GroupStyle, Row>

/** The colours of each category style, and those of a board as a whole. */
export interface ColorTheme<StyleColors> {
  groups: StyleTable<StyleColors>
  workspace: StyleColors
}

export function createColorTheme<StyleColors>(
  getStyleColors: (style: GroupStyle) => StyleColors,
): ColorTheme<StyleColors> {
  const styles = Object.values(GroupModel.Styles)
  const entries = styles.map((style) => [style, getStyleColors(style)])
  const groups = Object.fromEntries(entries) as StyleTable<StyleColors>
  return { groups, workspace: groups.STYLE_10 }
}
