import type { EntityManager } from '../../entities/EntityManager'
import { Permissions } from '../../entities/Permissions'
import type { FeedRowProps } from './feedRow'

const RIGHT = 'taskFeedItem/update/reactions'

/** Where an entry belongs. */
export type FeedPlace = Pick<FeedRowProps, 'task' | 'project'>

/** Whether the user may change the reactions to an entry of the task's history. */
export function mayReact({ task, project }: FeedPlace, { user }: EntityManager): boolean {
  return !!task && Permissions.hasTaskPermission(RIGHT, task, project, user?.id ?? '', 'task')
}

/** Like `mayReact`, where the board's word is enough for a task that the user may not see. */
export function mayReactOnBoard(place: FeedPlace, entityManager: EntityManager): boolean {
  if (place.task) return mayReact(place, entityManager)
  return Permissions.hasPermission(`project/${RIGHT}`, place.project?.get('permissions'))
}
