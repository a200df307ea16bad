import { BaseModel } from '../../entities/BaseModel'
import { Services, type UserTaskDataAttributes, userTaskDataFields } from './taskCompanions'

/** What an outside service holds of a task for the user. */
export class UserTaskDataModel extends BaseModel<UserTaskDataAttributes> {
  static readonly Services = Services

  static override readonly entityType = 'USER_TASK_DATA'

  static override readonly fields = userTaskDataFields
}
