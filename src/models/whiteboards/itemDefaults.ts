import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/tables'
import { textToDraft } from '../../text/richText/rteToDraft'
import type { Bounds } from '../attributeTypes'
import { BoardColours } from './boardColours'
import type { ProjectBoardItemAttributes, ProjectBoardItemType } from './whiteboardItemAttributes'

type Type = ProjectBoardItemType
type BoxShape = ProjectBoardItemAttributes['boxShape']

interface Defaults {
  width: number
  height: number
  name?: TextKey
  text?: TextKey
  /** Notes have it for their ground, texts for their letters, all others for their edge. */
  stroke: string | undefined
  /** The ground of whatever isn't a note: white without one. */
  fill: string | undefined
  boxShape?: BoxShape
}

const theme = BoardColours.defaultItemTheme.stroke

const PLAIN = { stroke: undefined, fill: undefined }
const CARD: Defaults = { ...PLAIN, width: 272, height: 174 }
const FILE: Defaults = { ...PLAIN, width: 146, height: 198 }

const OTHER: Defaults = { ...PLAIN, width: 200, height: 200 }

/** What a new item begins with. */
const defaults: Readonly<Record<Type, Defaults>> = {
  note: {
    width: 280,
    height: 180,
    name: 'New Note',
    text: 'New Note',
    stroke: theme,
    fill: undefined,
    boxShape: 'rounded',
  },
  text: {
    width: 280,
    height: 80,
    name: 'New Text',
    text: 'Enter text to add',
    stroke: BoardColours.defaultTextStroke,
    fill: undefined,
  },
  list: {
    width: 200,
    height: 165,
    name: 'New List',
    text: 'New List',
    stroke: theme,
    fill: undefined,
  },
  section: {
    width: 370,
    height: 300,
    name: 'New Section',
    text: 'New Section',
    stroke: theme,
    fill: undefined,
    boxShape: 'rounded',
  },
  flowchart: { ...CARD, name: 'New Flowchart' },
  project: CARD,
  paper: CARD,
  project_board: CARD,
  link: FILE,
  attachment: FILE,
  image: { ...PLAIN, width: 300, height: 200 },
  list_item: OTHER,
  annotation: OTHER,
  shape: OTHER,
  arrow: OTHER,
  sketch: OTHER,
  document: OTHER,
}

/** Newer clients may make kinds that are unknown here. */
const getDefaults = (type: Type): Defaults => defaults[type] ?? OTHER

const translate = (key: TextKey | undefined): string | undefined => key && i18n.t(key as 'New Note')

export const getItemName = (type: Type): string | undefined => translate(getDefaults(type).name)
export const getItemWidth = (type: Type): number => getDefaults(type).width
export const getItemHeight = (type: Type): number => getDefaults(type).height
export const getItemStrokeColour = (type: Type): string | undefined => getDefaults(type).stroke
export const getItemFill = (type: Type): string | undefined => getDefaults(type).fill
export const getItemBoxShape = (type: Type): BoxShape | undefined => getDefaults(type).boxShape

/** What a new item says. */
export const getItemWords = (type: Type): string | undefined => translate(getDefaults(type).text)

export function getItemText(type: Type) {
  const text = getItemWords(type)
  return text === undefined ? undefined : textToDraft(text)
}

export const getCollectionName = (): string => i18n.t('New Collection')
export const getCollectionText = () => textToDraft(getCollectionName())

/** The corner of a box that has this point in its middle. */
export const normalizePosition = (
  [x, y]: readonly [number, number],
  width = 0,
  height = 0,
): { x: number; y: number } => ({
  x: Math.floor(x - width / 2),
  y: Math.floor(y - height / 2),
})

/** The largest zoom at which an item is shown to be edited. */
const EDITING_SCALE = 0.7

/** What the view has in its middle, and how near, to show a part of the canvas above the panels. */
export function getOriginOfScreenCenter(
  { x, y, width, height }: Bounds,
  window: { width: number; height: number },
): { x: number; y: number; scale: number } {
  const scale = Math.min(EDITING_SCALE, window.width / (1.1 * width))
  return { x: x + width / 2, y: y + height / 2 + window.height / 4, scale }
}

/**
 * Like `getOriginOfScreenCenter`, with a panel as wide as `covered` at the end of the view, where there is no
 * room above it.
 */
export function getOriginBeside(
  { x, y, width, height }: Bounds,
  window: { width: number; height: number },
  covered: number,
): { x: number; y: number; scale: number } {
  const room = window.width - covered
  // The top bar takes some of the height.
  const scale = Math.min(EDITING_SCALE, room / (1.2 * width), window.height / (1.4 * height))
  return { x: x + width / 2 + covered / 2 / scale, y: y + height / 2, scale }
}
