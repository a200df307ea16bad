import {
  address,
  anything,
  colour,
  flag,
  listOf,
  mapOf,
  number,
  oneOf,
  optional,
  or,
  orNull,
  type RecordOf,
  record,
  text,
  type ValueOf,
  word,
} from '../../basics/kinds'
import { documentFields } from '../documents/documentAttributes'
import { enumeration } from '../enumeration'
import { LayoutTypes } from './paperLayout'

export const Types = enumeration(
  'NORMAL',
  'TEMPLATE',
  'TOVRA_TEMPLATE',
  'TOVRA_ORGANIC_TEMPLATE',
  'TOVRA_RADIAL_TEMPLATE',
)

/** By depth; what lies deeper has the last one. "use-0" stands for the family of the central idea. */
const depthSettings = record({ fontSize: number, fontFamily: text })

export type DepthSettings = ValueOf<typeof depthSettings>

const widthClasses = enumeration('SMALL', 'MEDIUM', 'LARGE')

export const paperFields = {
  ...documentFields,
  type: optional(oneOf(Types)),
  description: orNull(text),
  /** What visitors of a public map may do. */
  publicPermissions: record({ addBranch: flag, comment: flag, vote: flag }),
  themeId: orNull(word),
  /** With null nothing is laid out, and nobody can bend the connectors. */
  layoutType: orNull(oneOf(LayoutTypes)),
  levelWidths: mapOf(oneOf(widthClasses)),
  depthSettings: optional(listOf(depthSettings)),
  boardFontSize: optional(number),
  boardFontFamily: optional(text),
  dark: flag,
  voting: flag,
  /** Only admins and its creator see and edit a branch. */
  captureMode: flag,
  backgroundColor: colour,
  branchLabelColourMatch: optional(flag),
  publicPasswordSet: optional(flag),
  previewImageUrl: optional(address),
  presentation: anything,
  branchThickness: anything,
  taskBarV2: or(flag, true),
}

export type PaperAttributes = RecordOf<typeof paperFields>
