import type { CommonAttributes, ModelOptions } from '../entities/BaseModel'
import { BaseModel } from '../entities/BaseModel'
import type { EntityManager } from '../entities/EntityManager'
import { PatchBuilder } from '../entities/PatchBuilder'
import type {
  AttachmentRecord,
  CommentRecord,
  CreatorRecord,
  Point,
  ReactionRecord,
} from './attributeTypes'
import { enumeration } from './enumeration'
import { paperItemDefaults } from './paperItemDefaults'

const Types = enumeration('mainidea', 'node', 'relationship', 'category')
const LinkedEntityTypes = enumeration('TASK', 'PAPER_ITEM')
const AttachmentTypes = enumeration('UPLOAD', 'DROPBOX', 'GOOGLE_DRIVE', 'UNSPLASH', 'LINK')

const BoxShapes = enumeration(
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

export type LinkedEntity = { entityId: string; entityType: keyof typeof LinkedEntityTypes }

export type TextProperties = { size?: number; align?: string; family?: string }

export type PaperItemCoverImage = {
  largeUrl?: string | null
  smallUrl?: string | null
  attachmentId?: string
  hideText?: boolean
  imageAlign?: 'left' | 'right' | 'top' | 'bottom' | null
  position?: unknown
  rotation?: number | null
  width?: number
  height?: number
  imageStyle?: string
  imageSize?: string
}

export type PaperItemAttributes = CommonAttributes & {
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
  textProperties: TextProperties | null
  textColour: string | null
  fillStartColour: string | null
  fillEndColour: string | null
  strokeColour: string | null
  strokeWidth: number
  edgeStyle: string | null
  edgeShape: string | null
  edgeStartColour: string | null
  edgeEndColour: string | null
  edgeWidth?: number | null
  arrowStartStyle: string | null
  arrowEndStyle: string | null
  boxShape?: keyof typeof BoxShapes | 'none' | null
  sticker?: string | null
  nodeWidth: string
  nodeHeight: string
  listPosition: number | null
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
  controlPoints?: Point[] | null
}

type GivenAttributes = Partial<PaperItemAttributes>

/** An item without a kind or a mind map could never be shown, and is refused. */
function requireOwner(given: GivenAttributes | undefined, type: unknown): GivenAttributes {
  if (!given) throw new Error('No properties defined for model')
  if (!given.type && !type) throw new Error(`No type defined for model=${JSON.stringify(given)}`)
  if (!given.paperId) throw new Error(`No paperId defined for model=${JSON.stringify(given)}`)
  return given
}

const NO_STYLE: Record<string, unknown> = Object.freeze({})

/** An item of a mind map; its kinds are subclasses. */
export class PaperItemModel extends BaseModel<PaperItemAttributes> {
  static readonly Types = Types
  static readonly LinkedEntityTypes = LinkedEntityTypes
  static readonly AttachmentTypes = AttachmentTypes
  static readonly BoxShapes = BoxShapes

  static override readonly entityType = 'PAPER_ITEM'

  static override readonly defaultValues: Record<string, unknown> = paperItemDefaults

  /** The place on the canvas, worked out here. */
  absX: number | null = null
  absY: number | null = null

  /** The place changed here since positions were last sent. */
  localChange = false

  hidden = false

  /** Folded away under a collapsed ancestor. Not the attribute of the same name. */
  collapsed = false

  /** Its children are folded away by the mind map's own collapsing. */
  autoCollapsed = false

  /** The depth in the drawn tree, negative on the left of the central idea. */
  depth: number | undefined = undefined

  /** What the mind map's style gives where the item has no value of its own. */
  styleProps = NO_STYLE

  constructor(attributes?: GivenAttributes, options?: ModelOptions) {
    super(requireOwner(attributes, new.target.defaultValues.type), options)
  }

  getType(): PaperItemType {
    return this.get('type')
  }

  getPaperId(): string {
    return this.get('paperId')
  }

  getParentId(): string | null {
    return this.get('parentId')
  }

  getLinkedEntityIdsByType(type: LinkedEntity['entityType'] | null): string[] {
    return this.get('linkedEntities')
      .filter(({ entityType }) => entityType === type)
      .map(({ entityId }) => entityId)
  }

  getLinkedTaskIds(): string[] {
    return this.getLinkedEntityIdsByType('TASK')
  }

  hasCoverImage(): boolean {
    return Object.keys(this.get('coverImage') ?? {}).length > 0
  }

  /** Every held descendant, each before its own children. */
  getDescendantModels(entityManager: EntityManager): PaperItemModel[] {
    return entityManager.getCollection('PAPER_ITEM').getDescendants(this)
  }

  updateLocal(entityManager: EntityManager, attribute: string, value: unknown): void {
    const patches = new PatchBuilder().update(attribute, value).getPatches()
    entityManager.updateEntity({ entity: this, patches, sendToServer: false })
  }

  /** Only branches pass their style on. */
  propagateStyling(_entityManager: EntityManager): void {}
}
