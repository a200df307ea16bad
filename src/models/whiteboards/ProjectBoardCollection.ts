import type { EntityManager } from '../../entities/EntityManager'
import { DocumentCollection } from '../documents/DocumentCollection'
import { documentKinds } from '../documents/documentKinds'
import type { UserModel } from '../people/UserModel'
import { ProjectBoardModel } from './ProjectBoardModel'

export class ProjectBoardCollection extends DocumentCollection<ProjectBoardModel> {
  static override readonly model = ProjectBoardModel

  protected override get kind() {
    return documentKinds.PROJECT_BOARD
  }

  filterByProjectBoardId(id: string): this {
    return this.filterByIds([id])
  }

  getActiveProjectBoards(user: UserModel): this {
    return this.getActive(user)
  }

  getArchivedProjectBoards(): this {
    return this.getArchived()
  }

  getRecentProjectBoards(user: UserModel): this {
    return this.getRecent(user).filterByType('NORMAL')
  }

  getTemplateProjectBoards(entityManager: EntityManager, types?: readonly string[] | null): this {
    return this.getTemplates(false, entityManager, types)
  }

  // Promised to other programs. Nothing here calls what follows.

  getArchivedTemplateProjectBoards(
    entityManager: EntityManager,
    types?: readonly string[] | null,
  ): this {
    return this.getTemplates(true, entityManager, types)
  }
}
