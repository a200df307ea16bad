import type { CommonAttributes } from '../../entities/BaseModel'
import type { AttachmentRecord, CommentRecord, Point, ReactionRecord } from '../attributeTypes'
import { enumeration } from '../enumeration'

export const Types = {
  PROJECT: 'project',
  PAPER: 'paper',
  PROJECT_BOARD: 'project_board',
  LIST: 'list',
  LIST_ITEM: 'list_item',
  TEXT: 'text',
  NOTE: 'note',
  IMAGE: 'image',
  ATTACHMENT: 'attachment',
  ANNOTATION: 'annotation',
  SHAPE: 'shape',
  FLOWCHART: 'flowchart',
  SECTION: 'section',
  ARROW: 'arrow',
  LINK: 'link',
  SKETCH: 'sketch',
  DOCUMENT: 'document',
} as const

/** Outlines of notes and sections. */
export const Shapes = {
  FOLDED: 'folded',
  ROUNDED: 'rounded',
  CLOUD: 'cloud',
  SPEECH_CIRCLE: 'speech-circle',
  SPEECH_ROUNDED: 'speech-rounded',
  TV: 'tv',
  BOX: 'box',
} as const

export const AttachmentTypes = enumeration(
  'UPLOAD',
  'DROPBOX',
  'GOOGLE_DRIVE',
  'UNSPLASH',
  'LINK',
  'SKETCH',
  'EMOJI',
  'TINYMCE',
)

export type ProjectBoardItemType = (typeof Types)[keyof typeof Types]

export type BackgroundStyle = { fill: string; stroke: string }

/** Part of a drawing. Arrows are placed by their centre, all others by their top left corner. */
export type DrawingObject = {
  type: string
  left: number
  top: number
  width: number
  height: number
  strokeWidth?: number
  opacity?: number
  startArrowSize?: number
  endArrowSize?: number
}

/** The id of the item that an arrow is tied to, or a point on the canvas. */
export type ArrowNode = string | Point

export type ArrowNodes = { start?: ArrowNode | null; end?: ArrowNode | null }

/** What only some kinds have: drawings their objects, arrows their ends, links their page. */
export type ProjectBoardItemData = ArrowNodes & {
  objects?: DrawingObject[]
  stroke?: string | null
  startArrowType?: string | null
  endArrowType?: string | null
  lineStyle?: string | null
  url?: string
  title?: string | null
  description?: string | null
  image?: string | null
}

/** What `styleProps` can stand in for. */
export type StyleValues = {
  textProperties?: { size?: number } | null
  textColour?: string | null
  stroke?: string | null
  fill?: string | null
}

export type ProjectBoardItemAttributes = CommonAttributes &
  StyleValues & {
    type: ProjectBoardItemType
    projectBoardId: string
    /** The section, list or collection that holds the item; null on the canvas itself. */
    parentId: string | null
    /** The document that a card links to. */
    referencedEntityId: string | null
    /** Seen from the top left corner of the parent. */
    position: Point
    width: number | null
    height: number | null
    name: string | null
    text: unknown
    plainText: string | null
    description: string | null
    tinymceNotes: string | null
    /** The item is a collection of items of its own kind. */
    group: boolean
    listPosition: number | null
    size: unknown
    boxShape: (typeof Shapes)[keyof typeof Shapes]
    data: ProjectBoardItemData | null
    /** The first is the item's picture or file. */
    attachments: AttachmentRecord[]
    comments: CommentRecord[]
    locked: boolean
    pinned: boolean
    tinymce: string | null
    userIdEditing: string | null
    userIdEditingTinymceNotes: string | null
    reactions?: ReactionRecord[]
    createdBy?: string
    layer?: number
  }
