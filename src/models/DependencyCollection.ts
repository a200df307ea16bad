import { BaseCollection } from '../entities/BaseCollection'
import { DependencyModel } from './DependencyModel'

export class DependencyCollection extends BaseCollection<DependencyModel> {
  static override readonly model = DependencyModel

  filterByProjectId(projectId: string): DependencyCollection {
    return this.keep((dependency) => dependency.get('projectId') === projectId)
  }

  /** Those with both ends among the tasks. */
  filterByTaskIds(taskIds: readonly string[]): DependencyCollection {
    const wanted = new Set<string | undefined>(taskIds)
    return this.keep(
      (dependency) =>
        wanted.has(dependency.get('predecessorTaskId')) &&
        wanted.has(dependency.get('successorTaskId')),
    )
  }
}
