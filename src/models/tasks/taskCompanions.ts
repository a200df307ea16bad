import {
  address,
  id,
  oneOf,
  optional,
  orNull,
  type RecordOf,
  record,
  text,
} from '../../basics/kinds'
import { commonFields } from '../../entities/commonFields'
import { userDate } from '../attributeTypes'
import { enumeration } from '../enumeration'

export const dependencyFields = {
  ...commonFields,
  predecessorTaskId: optional(id),
  successorTaskId: optional(id),
  projectId: optional(id),
  createdBy: optional(id),
}

export type DependencyAttributes = RecordOf<typeof dependencyFields>

export const reminderFields = {
  ...commonFields,
  taskId: optional(id),
  /** Who is to be reminded. */
  userId: optional(id),
  createdBy: optional(id),
  remindAt: optional(orNull(userDate)),
  notes: optional(text),
}

export type ReminderAttributes = RecordOf<typeof reminderFields>

export const Services = enumeration('EVERNOTE')

export const userTaskDataFields = {
  ...commonFields,
  taskId: optional(id),
  service: optional(oneOf(Services)),
  data: optional(record({ noteGuid: optional(id), noteLink: optional(address) })),
}

export type UserTaskDataAttributes = RecordOf<typeof userTaskDataFields>
