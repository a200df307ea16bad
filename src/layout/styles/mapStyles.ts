import { i18n } from '../../i18n/i18n'
import { enumeration } from '../../models/enumeration'
import { isOrganicTheme } from '../../models/maps/organicThemes'
import { type LayoutType, LayoutTypes } from '../../models/maps/paperLayout'
import type { Style } from './Style'
import { Box } from './tables/Box'
import { DescendingColour } from './tables/DescendingColour'
import { Direction } from './tables/Direction'
import { Dsa } from './tables/Dsa'
import { Line } from './tables/Line'
import { Organic } from './tables/Organic'
import { OrganicV2 } from './tables/OrganicV2'
import { Speed } from './tables/Speed'

/** The styles that a mind map can have, as its `themeId` names them. */
export const Styles = enumeration(
  'speed',
  'box',
  'line',
  'direction',
  'descendingColour',
  'dsa',
  'organic',
  'radial',
  'flowchart',
  'capture',
  'organic_dsa',
  'freehand',
  'organic_v2',
)

/** In the language in which the app started. */
export const StylesLabels = {
  default: i18n.t('Mind Map'),
  organic: i18n.t('Mind Map'),
  radial: i18n.t('Radial Map'),
  flowchart: i18n.t('Flowchart'),
  capture: i18n.t('Capture Map'),
}

export const LIGHT_BACKGROUND_COLOUR = '#FFFFFF'
export const DARK_BACKGROUND_COLOUR = '#3A3A3C'

export type StyleId = string | null | undefined

/** A change from one of these to another also replaces the colours that branches were given. */
const CLASSIC_STYLES = new Set<StyleId>([
  Styles.speed,
  Styles.box,
  Styles.line,
  Styles.direction,
  Styles.descendingColour,
])

/** All others look like "box". */
const TABLES = new Map<StyleId, typeof Style>([
  [Styles.speed, Speed],
  [Styles.line, Line],
  [Styles.direction, Direction],
  [Styles.descendingColour, DescendingColour],
  [Styles.dsa, Dsa],
  [Styles.organic, Organic],
  [Styles.organic_dsa, Organic],
  [Styles.freehand, Organic],
  [Styles.organic_v2, OrganicV2],
])

export const isClassic = (styleId: StyleId): boolean => CLASSIC_STYLES.has(styleId)

export const getStyleTable = (styleId: StyleId): typeof Style => TABLES.get(styleId) ?? Box

export const getBackgroundColour = (styleId: StyleId): string =>
  styleId === Styles.dsa ? Dsa.Background : LIGHT_BACKGROUND_COLOUR

export function getLayoutType(styleId: StyleId): LayoutType {
  if (styleId === Styles.freehand) return LayoutTypes.NONE
  return isOrganicTheme(styleId) ? LayoutTypes.PARTIAL : LayoutTypes.FULL
}
