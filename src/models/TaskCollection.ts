/*
 * Selects tasks by project, group, assignee or follower. Questions about people are left to
 * `TaskModel`, and the rest compare a single attribute. Filters that take a list turn it into a
 * set first, so that each task costs one lookup however long the list is.
 */
import { ChainableCollection } from './ChainableCollection'
import { TaskModel } from './TaskModel'

/** Every filter answers with a detached collection, so that filters can be chained. */
export class TaskCollection extends ChainableCollection<TaskModel> {
  static override readonly model = TaskModel

  filterByNotIds(ids: readonly string[]): TaskCollection {
    const unwanted = new Set(ids)
    // An empty list of ids keeps all tasks.
    return this.keep((task) => !unwanted.has(task.id))
  }

  filterByProjectId(projectId: string | null): TaskCollection {
    // Null selects the tasks whose `projectId` is null.
    return this.keep((task) => task.get('projectId') === projectId)
  }

  filterByProjectIds(projectIds: readonly string[]): TaskCollection {
    // Null is in the type so that `has` accepts a task without a project; the ids given are
    // strings, so such a task doesn't pass.
    const wanted = new Set<string | null>(projectIds)
    return this.keep((task) => wanted.has(task.get('projectId')))
  }

  filterByHasProject(): TaskCollection {
    return this.keep((task) => task.has('projectId'))
  }

  filterByNoProject(): TaskCollection {
    return this.keep((task) => !task.has('projectId'))
  }

  filterByGroupId(groupId: string | null): TaskCollection {
    return this.keep((task) => task.get('groupId') === groupId)
  }

  filterByGroupIds(groupIds: readonly string[]): TaskCollection {
    const wanted = new Set<string | null>(groupIds)
    return this.keep((task) => wanted.has(task.get('groupId')))
  }

  filterByAssignedUserId(userId: string, byUserIds?: readonly string[] | null): TaskCollection {
    return this.keep((task) => task.isUserAssigned(userId, byUserIds))
  }

  filterByNotAssignedUserId(userId: string): TaskCollection {
    // The exact opposite of the filter above without assigners, so 'nobody' here gives the tasks
    // that do have assignees.
    return this.keep((task) => !task.isUserAssigned(userId))
  }

  filterByFollowingUserId(userId: string): TaskCollection {
    return this.keep((task) => task.isUserFollowing(userId))
  }
}
