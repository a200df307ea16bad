/*
 * Describes a whiteboard as a document: its own attributes, their starting values and the way to
 * its chat. The items on it aren't kept here; they are models of their own that name the
 * whiteboard in `projectBoardId`.
 */
import type { EntityManager } from '../entities/EntityManager'
import type { DiscussionModel } from './DiscussionModel'
import { type DocumentAttributes, DocumentModel } from './DocumentModel'
import { documentDefaults } from './documentDefaults'
import { enumeration } from './enumeration'

const Types = enumeration('NORMAL', 'TEMPLATE', 'TOVRA_TEMPLATE')
const PermissionGroups = enumeration('ADMIN', 'DEFAULT', 'READ_ONLY')

export type ProjectBoardAttributes = DocumentAttributes & {
  type?: keyof typeof Types
  description: string | null
  boardFontFamily: string | null
  defaultProjectId: string | null
  backgroundColor?: string
  voting?: boolean
}

/** A whiteboard. */
export class ProjectBoardModel extends DocumentModel<ProjectBoardAttributes> {
  static readonly Types = Types
  static readonly PermissionGroups = PermissionGroups

  static override readonly entityType = 'PROJECT_BOARD'

  /**
   * The empty description is '' here but null in `PaperModel`, so code that handles both kinds
   * must expect either.
   */
  static override readonly defaultValues = {
    ...documentDefaults,
    description: '',
    boardFontFamily: null,
    defaultProjectId: null,
  }

  override getDiscussion(entityManager: EntityManager): DiscussionModel | undefined {
    // Looked up by this whiteboard's id; undefined is a possible answer.
    return entityManager.getCollection('DISCUSSION').getByProjectBoardId(this.id)
  }
}
