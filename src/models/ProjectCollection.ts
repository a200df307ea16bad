import { BaseCollection } from '../entities/BaseCollection'
import { ProjectModel } from './ProjectModel'

export class ProjectCollection extends BaseCollection<ProjectModel, ProjectCollection> {
  static override readonly model = ProjectModel

  override filterByIds(ids: readonly string[]): ProjectCollection {
    const wanted = new Set(ids)
    return this.keep((project) => wanted.has(project.id))
  }

  /** The task board that belongs to a mind map. */
  getByParentBoardId(documentId: string): ProjectModel | undefined {
    return this.find((project) => project.get('parentBoardId') === documentId)
  }
}
