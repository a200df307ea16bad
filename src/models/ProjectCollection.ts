import { ChainableCollection } from './ChainableCollection'
import { ProjectModel } from './ProjectModel'

export class ProjectCollection extends ChainableCollection<ProjectModel> {
  static override readonly model = ProjectModel

  /** The task board that belongs to a mind map. */
  getByParentBoardId(documentId: string): ProjectModel | undefined {
    return this.find((project) => project.get('parentBoardId') === documentId)
  }
}
