/*
 * Describes a mind map: the attributes it carries, their starting values and the way to its chat.
 * The defaults shared by documents are spread in first, so an entry written here wins over a
 * shared one of the same name. The enumerations are private to the module and reach other code as
 * statics of the class.
 */
import { emptyMap } from '../entities/defaults'
import type { EntityManager } from '../entities/EntityManager'
import type { DiscussionModel } from './DiscussionModel'
import { type DocumentAttributes, DocumentModel } from './DocumentModel'
import { documentDefaults } from './documentDefaults'
import { enumeration } from './enumeration'

const Types = enumeration(
  'NORMAL',
  'TEMPLATE',
  'TOVRA_TEMPLATE',
  'TOVRA_ORGANIC_TEMPLATE',
  'TOVRA_RADIAL_TEMPLATE',
)
const PermissionGroups = enumeration('ADMIN', 'DEFAULT', 'READ_ONLY')
const LayoutTypes = enumeration('FULL', 'PARTIAL', 'NONE')

/**
 * A named step, not a number: levelWidths of { '2': 'LARGE' } gives depth 2 the large class.
 */
export type WidthClass = 'SMALL' | 'MEDIUM' | 'LARGE'

export type DepthSettings = { fontSize: number; fontFamily: string }

export type PaperAttributes = DocumentAttributes & {
  /**
   * Optional and without a default here, so a reader must allow for undefined.
   */
  type?: keyof typeof Types
  description: string | null
  publicPermissions: { addBranch: boolean; comment: boolean; vote: boolean }
  themeId: string | null
  layoutType: keyof typeof LayoutTypes
  /** By depth, written as a decimal number. */
  levelWidths: Record<string, WidthClass>
  depthSettings?: DepthSettings[]
  boardFontSize?: number
  boardFontFamily?: string
  dark: boolean
  voting: boolean
  captureMode: boolean
  backgroundColor: string
  branchLabelColourMatch?: boolean
  publicPasswordSet?: boolean
  previewImageUrl?: string
  presentation: unknown
  branchThickness: unknown
  taskBarV2: boolean
}

/** A mind map. */
export class PaperModel extends DocumentModel<PaperAttributes> {
  static readonly Types = Types
  static readonly PermissionGroups = PermissionGroups
  static readonly LayoutTypes = LayoutTypes

  static override readonly entityType = 'PAPER'

  static override readonly defaultValues = {
    ...documentDefaults,
    description: null,
    // A function, because a literal object would be one object shared by all maps; each call
    // builds a new one.
    publicPermissions: () => ({ addBranch: false, comment: false, vote: false }),
    themeId: null,
    layoutType: LayoutTypes.FULL,
    levelWidths: emptyMap,
    dark: false,
    voting: false,
    captureMode: false,
    backgroundColor: '#ffffff',
    presentation: null,
    branchThickness: null,
    taskBarV2: true,
  }

  override getDiscussion(entityManager: EntityManager): DiscussionModel | undefined {
    // The map holds no link to its chat; the chat is looked up by this map's id, and the result
    // can be undefined.
    return entityManager.getCollection('DISCUSSION').getByPaperId(this.id)
  }
}
