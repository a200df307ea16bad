import { BaseCollection } from '../../../entities/BaseCollection'
import { logError } from '../../../log'
import { DependencyModel } from './DependencyModel'
import { type GraphNode, tarjan } from './tarjan'

/** A dependency as the graph sees it. */
type Link = { predecessorTaskId?: string; successorTaskId?: string }

export class DependencyCollection extends BaseCollection<DependencyModel> {
  static override readonly model = DependencyModel

  filterByPredecessorTaskId(taskId: string): DependencyCollection {
    return this.keep((dependency) => dependency.get('predecessorTaskId') === taskId)
  }

  filterByProjectId(projectId: string | null): DependencyCollection {
    return this.keep((dependency) => dependency.get('projectId') === projectId)
  }

  /** The tasks of a board that depend on others, or others on them. */
  getTaskIds(projectId: string | null): string[] {
    return this.filterByProjectId(projectId).models.flatMap(({ attributes }) =>
      [attributes.predecessorTaskId, attributes.successorTaskId].filter((id) => id !== undefined),
    )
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

  /** Whether the tasks of the board would wait for each other in a circle with this dependency. */
  checkCreatingCyclicDependency(added: Required<Link> & { projectId: string | null }): boolean {
    if (added.predecessorTaskId === added.successorTaskId) return true
    const links = this.filterByProjectId(added.projectId).map(({ attributes }) => attributes)
    try {
      return tarjan(buildGraph([...links, added])).some((component) => component.length > 1)
    } catch (error) {
      // What can't be checked must not be created.
      logError('DEPENDENCY: cycle check failed', error)
      return true
    }
  }

  // Promised to other programs. Nothing here calls what follows.

  filterByStartTask(taskId: string): DependencyCollection {
    return this.filterByPredecessorTaskId(taskId)
  }

  filterBySuccessorTaskId(taskId: string): DependencyCollection {
    return this.keep((dependency) => dependency.get('successorTaskId') === taskId)
  }

  filterByEndTask(taskId: string): DependencyCollection {
    return this.filterBySuccessorTaskId(taskId)
  }

  filterByStartOrEndTask(taskId: string): DependencyCollection {
    return this.keep(
      (dependency) =>
        dependency.get('predecessorTaskId') === taskId ||
        dependency.get('successorTaskId') === taskId,
    )
  }

  getProjectDependencyAttributes(
    projectId: string,
    ignoredIds: readonly string[] = [],
  ): DependencyModel['attributes'][] {
    const ignored = new Set(ignoredIds)
    return this.filterByProjectId(projectId)
      .filter(({ id }) => !ignored.has(id))
      .map(({ attributes }) => attributes)
  }
}

function buildGraph(links: readonly Link[]): GraphNode[] {
  const nodes = new Map<string, GraphNode>()
  const getNode = (id = ''): GraphNode => {
    const node = nodes.get(id) ?? { id, successors: [] }
    nodes.set(id, node)
    return node
  }
  for (const { predecessorTaskId, successorTaskId } of links) {
    getNode(predecessorTaskId).successors.push(getNode(successorTaskId))
  }
  return [...nodes.values()]
}
