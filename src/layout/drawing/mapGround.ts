import type { PaperModel } from '../../models/maps/PaperModel'
import {
  DARK_BACKGROUND_COLOUR,
  getBackgroundColour,
  LIGHT_BACKGROUND_COLOUR,
  Styles,
} from '../styles/mapStyles'
import { ThemeColorStyle } from '../text/branchColours'

/** What a mind map is drawn on. */
export type MapGround = { colour: string; style: ThemeColorStyle }

function getStyle(paper: PaperModel): ThemeColorStyle {
  if (paper.getDarkMode()) return ThemeColorStyle.DARK
  return paper.getThemeId() === Styles.dsa ? ThemeColorStyle.DSA : ThemeColorStyle.LIGHT
}

export function getMapGround(paper: PaperModel): MapGround {
  const own = paper.get('backgroundColor') || getBackgroundColour(paper.getThemeId())
  const colour = paper.getDarkMode() ? DARK_BACKGROUND_COLOUR : own || LIGHT_BACKGROUND_COLOUR
  return { colour, style: getStyle(paper) }
}
