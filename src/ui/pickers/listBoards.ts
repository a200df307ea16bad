import type { EntityManager } from '../../entities/EntityManager'
import type { ProjectModel } from '../../models/boards/ProjectModel'

export type BoardKind = 'ARCHIVED' | 'NORMAL' | 'TEMPLATE'

/** The task boards of a kind that the user can choose from, in the order that they know. */
export function listBoards(
  kind: BoardKind,
  includeLinked: boolean,
  entityManager: EntityManager | null,
): readonly ProjectModel[] {
  if (!['ARCHIVED', 'NORMAL', 'TEMPLATE'].includes(kind)) {
    throw new Error(`Invalid projectType '${kind}'`)
  }
  if (!entityManager?.user) return []
  const boards = entityManager.getCollection('PROJECT')
  if (kind === 'ARCHIVED') return boards.getArchivedProjects().models
  if (kind === 'TEMPLATE') return boards.getTemplateProjects(entityManager, ['TEMPLATE']).models
  return boards.getActiveProjects(entityManager.user, includeLinked).models
}
