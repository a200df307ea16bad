import type { CommonAttributes } from '../../entities/BaseModel'
import type { PermissionMap } from '../../entities/Permissions'
import type { AttachmentRecord, CommentRecord, UserDate } from '../attributeTypes'
import { enumeration } from '../enumeration'

export const Statuses = enumeration(
  'NOT_STARTED',
  'IN_PROGRESS',
  'COMPLETED',
  'ON_HOLD',
  'ARCHIVED',
)

/** Where users plan their tasks. */
export const Zones = enumeration('NOW', 'NEXT', 'LATER')

/** Stands for the zone of tasks that the user hasn't planned. */
export const UnscheduledZone = 'UNSCHEDULED'

export const Importances = enumeration('NORMAL', 'HIGH', 'VHIGH')
export const Urgencies = enumeration('NORMAL', 'HIGH', 'VHIGH')
export const Sizes = enumeration('SMALL', 'MEDIUM', 'LARGE')
export const SubtaskStatuses = enumeration('NOT_STARTED', 'COMPLETED')
export const AttachmentTypes = enumeration('UPLOAD', 'DROPBOX', 'GOOGLE_DRIVE', 'LINK')
export const RepeatTypes = enumeration('NEVER', 'DAY', 'WEEKDAY', 'WEEK', 'MONTH', 'YEAR')
export const FollowerReasons = enumeration('SUBSCRIBED', 'ASSIGNED', 'AUTHOR')
export const CompletedFilterTypes = enumeration('HIDE_ALL', 'SHOW_TODAY')

export const DependencyFilterTypes = enumeration(
  'SELECTED_SUCCESSORS',
  'SELECTED_ALL',
  'SELECTED_PREDECESSORS',
  'SHOW_ALL',
  'HIDE_ALL',
)

export type TaskStatus = keyof typeof Statuses
export type TaskZone = keyof typeof Zones

/** What is to be done first comes first. */
export const zonesInOrder: readonly TaskZone[] = Object.values(Zones)

export type ZoneChoice = TaskZone | typeof UnscheduledZone
export type TaskImportance = keyof typeof Importances
export type TaskUrgency = keyof typeof Urgencies
export type TaskSize = keyof typeof Sizes

/** Whether one of several values will do, or all of them are needed. */
export type Operator = 'OR' | 'AND'

export type Assignment = { userId: string; byUserId: string; addedAt: string }
export type Follower = { userId: string; reason?: keyof typeof FollowerReasons }

export type Subtask = {
  _id: string
  addedBy: string
  addedAt: string
  name: string
  status: keyof typeof SubtaskStatuses
  listPosition: number
}

export type RepeatRule = {
  type: Exclude<keyof typeof RepeatTypes, 'NEVER'>
  frequency: number
  start: UserDate
}

export type ImportantDate = {
  _id: string
  notes: string | null
  startAt: UserDate
  endAt: UserDate | null
}

export type CoverImageRecord = {
  largeUrl: string | null
  smallUrl: string | null
  attachmentId?: string
  /** The card shows only the picture. */
  hideTaskName?: boolean
}

export type PlannedZone = { zone: TaskZone; listPosition: number }

export type TaskAttributes = CommonAttributes & {
  name: string
  notes: string
  tinymceNotes: string | null
  /** Where the task lies on the board's canvas, as that view writes it. */
  position: unknown
  status: TaskStatus
  percentComplete: number
  tags: string[]
  assigned: Assignment[]
  followers: Follower[]
  subtasks: Subtask[]
  attachments: AttachmentRecord[]
  groupId: string | null
  projectId: string | null
  projectListPosition: number | null
  urgencyListPosition: number | null
  /** By user: their order of the start dates and of the due dates. */
  schedule: Record<string, { listPosition?: number; dueAtListPosition?: number }>
  /** By user: where they planned the task. */
  zones: Record<string, PlannedZone>
  completedAt: string | null
  completedBy: string | null
  importance: TaskImportance
  urgency: TaskUrgency
  dueAt: UserDate | null
  repeats: RepeatRule | null
  startAt: UserDate | null
  importantDates: ImportantDate[]
  comments: CommentRecord[]
  coverImage: CoverImageRecord | null
  size: TaskSize
  congrats: { userId: string; addedAt: string }[]
  congratsSeen: Record<string, true>
  milestone: boolean
  userIdEditingTinymceNotes: string | null
  createdBy?: string
  archivedAt?: string | null
  archivedBy?: string | null
  permissions?: PermissionMap
  /** The held copy is out of date and is fetched again when somebody asks for it. */
  dirty?: boolean
}
