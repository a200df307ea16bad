/*
 * Describes an item on a whiteboard, whatever its kind: one flat set of attributes serves cards,
 * notes, shapes, arrows and the rest. Construction passes through a check that demands a kind and
 * a whiteboard before the base class sees the attributes. Where an item lies in the tree is told
 * by `parentId`, which `ProjectBoardItemCollection` follows and filters by.
 */
import type { CommonAttributes, ModelOptions } from '../entities/BaseModel'
import { BaseModel } from '../entities/BaseModel'
import { emptyList } from '../entities/defaults'
import type { AttachmentRecord, CommentRecord, Point, ReactionRecord } from './attributeTypes'

/**
 * `as const` keeps the values as literal types, from which `ProjectBoardItemType` is derived.
 * Without it that type would widen to string and accept any kind.
 */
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

export const Shapes = {
  FOLDED: 'folded',
  ROUNDED: 'rounded',
  CLOUD: 'cloud',
  SPEECH_CIRCLE: 'speech-circle',
  SPEECH_ROUNDED: 'speech-rounded',
  TV: 'tv',
  BOX: 'box',
} as const

/**
 * The union of the values, not of the keys: 'list_item' fits, 'LIST_ITEM' doesn't.
 */
export type ProjectBoardItemType = (typeof Types)[keyof typeof Types]

export type ProjectBoardItemAttributes = CommonAttributes & {
  type: ProjectBoardItemType
  projectBoardId: string
  /** The section, list or collection that holds the item; null on the canvas itself. */
  parentId: string | null
  /** The document that a card links to. */
  referencedEntityId: string | null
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
  stroke: string | null
  fill: string | null
  boxShape: (typeof Shapes)[keyof typeof Shapes]
  data: Record<string, unknown> | null
  attachments: AttachmentRecord[]
  comments: CommentRecord[]
  locked: boolean
  pinned: boolean
  tinymce: string | null
  userIdEditing: string | null
  userIdEditingTinymceNotes: string | null
  /**
   * This and the other optional attributes have no entry in the defaults below, so they may be
   * undefined.
   */
  reactions?: ReactionRecord[]
  createdBy?: string
  textProperties?: { size?: number } | null
  textColour?: string | null
  layer?: number
}

type GivenAttributes = Partial<ProjectBoardItemAttributes>

/** An item without a kind or a whiteboard could never be shown, and is refused. */
function requireOwner(given: GivenAttributes = {}): GivenAttributes {
  // A function, so that the description is put together only when a check fails. The given
  // attributes are spread last and so show up in the message as the caller passed them.
  const describe = () =>
    JSON.stringify({ ...BaseModel.commonAttributes(), ...BaseModel.timestamps(), ...given })
  // The kind is checked first, so when both are missing the error names the kind. An empty string
  // is refused just like a missing value.
  if (!given.type) throw new Error(`No type defined for model=${describe()}`)
  if (!given.projectBoardId) throw new Error(`No projectBoardId defined for model=${describe()}`)
  return given
}

/** An item on a whiteboard. */
export class ProjectBoardItemModel extends BaseModel<ProjectBoardItemAttributes> {
  static readonly Types = Types

  static override readonly entityType = 'PROJECT_BOARD_ITEM'

  /**
   * The null `type` and `projectBoardId` don't make these two optional: the constructor checks
   * what the caller gave, without regard to the defaults.
   */
  static override readonly defaultValues = {
    type: null,
    projectBoardId: null,
    parentId: null,
    referencedEntityId: null,
    // A function, so that each call makes a new point instead of handing out one shared object.
    position: () => ({ x: 0, y: 0 }),
    width: null,
    height: null,
    name: null,
    text: null,
    plainText: null,
    description: null,
    tinymceNotes: null,
    group: false,
    listPosition: null,
    size: null,
    stroke: null,
    fill: null,
    boxShape: Shapes.ROUNDED,
    data: null,
    attachments: emptyList,
    comments: emptyList,
    locked: false,
    pinned: false,
    tinymce: null,
    userIdEditing: null,
    userIdEditingTinymceNotes: null,
  }

  constructor(attributes?: GivenAttributes, options?: ModelOptions) {
    // The check runs while the argument is evaluated, hence before the base constructor. Calling
    // with no attributes at all throws as well.
    super(requireOwner(attributes), options)
  }
}
