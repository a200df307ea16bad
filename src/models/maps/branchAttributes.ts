import type { CommonAttributes } from '../../entities/BaseModel'
import type {
  AttachmentRecord,
  CommentRecord,
  CreatorRecord,
  Point,
  ReactionRecord,
} from '../attributeTypes'
import { enumeration } from '../enumeration'

export const Types = enumeration('mainidea', 'node', 'relationship', 'category')

export const FriendlyNames = {
  mainidea: 'Central Idea',
  node: 'Branch',
  relationship: 'Relationship',
  category: 'Category',
} as const satisfies Record<PaperItemType, string>

export const LinkedEntityTypes = enumeration('TASK', 'PAPER_ITEM')

export const AttachmentTypes = enumeration('UPLOAD', 'DROPBOX', 'GOOGLE_DRIVE', 'UNSPLASH', 'LINK')

export const BoxShapes = enumeration(
  'rounded',
  'box',
  'speech',
  'oval',
  'cloud',
  'stadium',
  'bulge',
  'disc',
  'tilted',
  'brackets',
  'curlyBrackets',
  'mathBrackets',
)

export type PaperItemType = keyof typeof Types

/** "none" stands for a label on a line. */
export type BoxShape = keyof typeof BoxShapes | 'none'

export type LinkedEntity = { entityId: string; entityType: keyof typeof LinkedEntityTypes }

export type TextProperties = { size?: number; align?: string; family?: string }

export type PaperItemCoverImage = {
  largeUrl?: string | null
  smallUrl?: string | null
  /** The attachment that the picture was made from. */
  attachmentId?: string
  hideText?: boolean
  imageAlign?: 'left' | 'right' | 'top' | 'bottom' | null
  /** Where the picture lies beside the line of its branch. */
  position?: Point | null
  rotation?: number | null
  width?: number
  height?: number
  imageStyle?: string
  imageSize?: string
}

/** What the style of the mind map decides where the item has no value of its own. */
export type StyleValues = {
  textProperties?: TextProperties | null
  textColour?: string | null
  fillStartColour?: string | null
  fillEndColour?: string | null
  strokeColour?: string | null
  strokeWidth?: number
  edgeStyle?: string | null
  edgeShape?: string | null
  edgeStartColour?: string | null
  edgeEndColour?: string | null
  edgeWidth?: number | null
  arrowStartStyle?: string | null
  arrowEndStyle?: string | null
  boxShape?: BoxShape | null
}

export type StyleKey = keyof StyleValues

export type PaperItemAttributes = CommonAttributes &
  StyleValues & {
    type: PaperItemType
    paperId: string
    createdBy?: string
    createdByObject?: CreatorRecord
    parentId: string | null
    /** Where older versions kept the place; read only while `relative` is missing. */
    position: Point
    /** The place as seen from the parent. */
    relative: Point | null
    rotation: number
    scale: Point
    width: number
    height: number
    zindex: number
    text: string
    richText: unknown
    strokeWidth: number
    sticker?: string | null
    nodeWidth: string
    nodeHeight: string
    listPosition: number | null
    /** How many branches the central idea had when this one was made under it. */
    creationIndex: number | null
    collapsed: boolean
    collapsedUserIds: string[]
    linkedEntities: LinkedEntity[]
    sourceId: string | null
    targetId: string | null
    categoryMembers: string[]
    comments: CommentRecord[]
    reactions: ReactionRecord[]
    attachments: AttachmentRecord[]
    coverImage: PaperItemCoverImage | null
    description: string | null
    tinymceNotes: string | null
    userIdEditingTinymceNotes: string | null
    importance: number
    /** The document that the branch stands for. */
    referencedEntity?: { type: string; _id: string } | null
    data?: Record<string, unknown>
    /** What shapes the line of a branch between its ends. */
    controlPoints?: Point[] | null
  }

export type PaperItemAttribute = keyof PaperItemAttributes
