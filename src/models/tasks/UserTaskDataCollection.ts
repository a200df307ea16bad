import { BaseCollection } from '../../entities/BaseCollection'
import type { UserTaskDataAttributes } from './taskCompanions'
import { UserTaskDataModel } from './UserTaskDataModel'

export class UserTaskDataCollection extends BaseCollection<UserTaskDataModel> {
  static override readonly model = UserTaskDataModel

  filterByTaskId(taskId: string): UserTaskDataCollection {
    return this.keep((entry) => entry.get('taskId') === taskId && !entry.isDeleted())
  }

  /** Deleted ones too. */
  filterByTaskIds(taskIds: readonly string[]): UserTaskDataCollection {
    const wanted = new Set<string | undefined>(taskIds)
    return this.keep((entry) => wanted.has(entry.get('taskId')))
  }

  filterByService(service: UserTaskDataAttributes['service']): UserTaskDataCollection {
    return this.keep((entry) => entry.get('service') === service && !entry.isDeleted())
  }
}
