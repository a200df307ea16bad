import type { EntityManager } from '../../entities/EntityManager'
import { DocumentCollection } from '../documents/DocumentCollection'
import { documentKinds } from '../documents/documentKinds'
import type { UserModel } from '../people/UserModel'
import { ProjectModel } from './ProjectModel'
import { createViewTest } from './projectViews'

export class ProjectCollection extends DocumentCollection<ProjectModel> {
  static override readonly model = ProjectModel

  protected override get kind() {
    return documentKinds.PROJECT
  }

  findInbox(): ProjectModel | undefined {
    return this.find((project) => project.isTypeInbox())
  }

  /** The task board that belongs to a mind map. */
  getByParentBoardId(documentId: string): ProjectModel | undefined {
    return this.find((project) => project.get('parentBoardId') === documentId)
  }

  filterByProjectId(id: string): this {
    return this.filterByIds([id])
  }

  filterByNoParentBoardId(): this {
    return this.keep((project) => !project.get('parentBoardId'))
  }

  /** `includeLinked` adds the boards that belong to another document. */
  getActiveProjects(user: UserModel, includeLinked = false): this {
    const active = this.getActive(user)
    return includeLinked ? active : active.filterByNoParentBoardId()
  }

  getArchivedProjects(): this {
    return this.getArchived()
  }

  getRecentProjects(user: UserModel, includeLinked = false): this {
    const recent = this.getRecent(user).filterByType('NORMAL')
    return includeLinked ? recent : recent.filterByNoParentBoardId()
  }

  getTemplateProjects(entityManager: EntityManager, types?: readonly string[] | null): this {
    return this.getTemplates(false, entityManager, types)
  }

  // Promised to other programs. Nothing here calls what follows.

  /** Without the inbox, which everybody has. */
  override filterByOwnerUserId(userId: string): this {
    return super.filterByOwnerUserId(userId).keep((project) => !project.isTypeInbox())
  }

  /** `localIds` are the views that the user chose, by board id. */
  filterByView(
    { user }: EntityManager,
    viewName: string,
    localIds: Readonly<Record<string, string | undefined>>,
  ): this {
    return this.keep(createViewTest(user, viewName, localIds))
  }

  getArchivedTemplateProjects(
    entityManager: EntityManager,
    types?: readonly string[] | null,
  ): this {
    return this.getTemplates(true, entityManager, types)
  }
}
