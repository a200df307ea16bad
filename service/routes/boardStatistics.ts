import { canRead } from '../access/readers'
import type { TaskRecord } from '../entities/records'
import { ok } from '../http/answers'
import { route } from '../http/router'
import { signedIn } from '../http/signedIn'
import { indexes } from '../store/indexes'
import { findReadable } from '../sync/read'

/** How many of a board's tasks have each status. */
const statistics = route(
  'GET',
  '/api/v2/project-stats/:id',
  signedIn((call, context, { _id: userId }) => {
    const { store } = context
    const board = findReadable(context, 'PROJECT', call.parameters.id ?? '', userId)
    const tasks = store
      .find(indexes.tasksOfProject, board._id)
      .filter((task) => !task.deleted && canRead(store, 'TASK', task, userId))
    const countByStatus: Partial<Record<TaskRecord['status'], number>> = {}
    for (const { status } of tasks) countByStatus[status] = (countByStatus[status] ?? 0) + 1
    return ok({ tasks: tasks.length, tasksByStatus: countByStatus })
  }),
)

export const boardStatisticsRoutes = [statistics]
