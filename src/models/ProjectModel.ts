/*
 * Describes a task board: its own attributes, their starting values and the way to its chat. Tasks
 * point to it through their `projectId`, and it can point to an owning document through
 * `parentBoardId`, which `ProjectCollection` searches by. Whether this client made it is kept in a
 * field of the instance, outside the attributes.
 */
import type { EntityManager } from '../entities/EntityManager'
import type { DiscussionModel } from './DiscussionModel'
import { type DocumentAttributes, DocumentModel } from './DocumentModel'
import { documentDefaults } from './documentDefaults'
import { enumeration } from './enumeration'

const Types = enumeration('INBOX', 'NORMAL', 'TEMPLATE', 'TOVRA_TEMPLATE')
/**
 * Has a group that mind maps and whiteboards lack: 'ASSIGNED_TASKS'.
 */
const PermissionGroups = enumeration('ADMIN', 'DEFAULT', 'ASSIGNED_TASKS', 'READ_ONLY')
const DefaultViews = enumeration('CANVAS', 'WORKFLOW', 'GANTT')
const Themes = enumeration('ACCOUNT', 'DEFAULT', 'CLASSIC', 'OUTLINE', 'NEON')

export type ProjectAttributes = DocumentAttributes & {
  type: keyof typeof Types
  /**
   * Can be absent as well as null, so test for both.
   */
  defaultView?: keyof typeof DefaultViews | null
  autoUpdateDependantTaskDates?: boolean
  allowWorkflowSubCategories?: boolean
  /** The document that the board belongs to, such as a mind map. */
  parentBoardId?: string
  templateProjectId?: string
}

/** A task board. */
export class ProjectModel extends DocumentModel<ProjectAttributes> {
  static readonly Types = Types
  static readonly PermissionGroups = PermissionGroups
  static readonly DefaultViews = DefaultViews
  static readonly Themes = Themes

  static override readonly entityType = 'PROJECT'

  /**
   * `type` follows the spread so that it wins over a shared entry. With this default the attribute
   * can be required, unlike in the other two kinds of documents.
   */
  static override readonly defaultValues = { ...documentDefaults, type: Types.NORMAL }

  /** Made and sent by this client, in this session. */
  createdByClient = false

  override getDiscussion(entityManager: EntityManager): DiscussionModel | undefined {
    return entityManager.getCollection('DISCUSSION').getByProjectId(this.id)
  }
}
