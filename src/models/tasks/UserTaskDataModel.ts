import type { CommonAttributes } from '../../entities/BaseModel'
import { BaseModel } from '../../entities/BaseModel'
import { enumeration } from '../enumeration'

const Services = enumeration('EVERNOTE')

export type UserTaskDataAttributes = CommonAttributes & {
  taskId?: string
  service?: keyof typeof Services
  data?: { noteGuid?: string; noteLink?: string }
}

/** What an outside service holds of a task for the user. */
export class UserTaskDataModel extends BaseModel<UserTaskDataAttributes> {
  static readonly Services = Services

  static override readonly entityType = 'USER_TASK_DATA'
}
