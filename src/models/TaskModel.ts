/*
 * Describes a task: its attributes, their starting values, what is sent of it, and the questions
 * asked about its dates and people. Lists of people, subtasks and dates are held inside the task
 * as plain records, not as models of their own. `TaskCollection` relies on the questions about
 * assignees and followers for its filters. Two attributes are for local use and are taken out when
 * the task is serialized.
 */
import type { CommonAttributes } from '../entities/BaseModel'
import { BaseModel } from '../entities/BaseModel'
import { emptyList, emptyMap } from '../entities/defaults'
import type { PermissionMap } from '../entities/Permissions'
import type { AttachmentRecord, CommentRecord, UserDate } from './attributeTypes'
import { enumeration } from './enumeration'

/**
 * In these enumerations names and values must be the same strings: the attribute types are made
 * from the names, while the defaults take the values.
 */
const Statuses = enumeration('NOT_STARTED', 'IN_PROGRESS', 'COMPLETED', 'ON_HOLD', 'ARCHIVED')
const Zones = enumeration('NOW', 'NEXT', 'LATER')
const Importances = enumeration('NORMAL', 'HIGH', 'VHIGH')
const Urgencies = enumeration('NORMAL', 'HIGH', 'VHIGH')
const Sizes = enumeration('SMALL', 'MEDIUM', 'LARGE')
const SubtaskStatuses = enumeration('NOT_STARTED', 'COMPLETED')
const AttachmentTypes = enumeration('UPLOAD', 'DROPBOX', 'GOOGLE_DRIVE', 'LINK')
const RepeatTypes = enumeration('NEVER', 'DAY', 'WEEKDAY', 'WEEK', 'MONTH', 'YEAR')
const FollowerReasons = enumeration('SUBSCRIBED', 'ASSIGNED', 'AUTHOR')

export type TaskStatus = keyof typeof Statuses
export type TaskZone = keyof typeof Zones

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

/**
 * 'NEVER' is excluded because a task that doesn't repeat has null in `repeats` instead of a rule.
 */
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

export type TaskCoverImage = {
  largeUrl: string | null
  smallUrl: string | null
  attachmentId?: string
  hideTaskName?: boolean
}

export type TaskAttributes = CommonAttributes & {
  name: string
  notes: string
  tinymceNotes: string | null
  /**
   * Its type allows nothing but null. The places of a task are kept per list, in the two list
   * positions below and, by user, in `schedule` and `zones`.
   */
  position: null
  status: TaskStatus
  /**
   * Kept apart from `status`; nothing in this class brings the two into line when one changes.
   */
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
  zones: Record<string, { zone: TaskZone; listPosition: number }>
  completedAt: string | null
  completedBy: string | null
  importance: keyof typeof Importances
  urgency: keyof typeof Urgencies
  dueAt: UserDate | null
  repeats: RepeatRule | null
  startAt: UserDate | null
  importantDates: ImportantDate[]
  comments: CommentRecord[]
  coverImage: TaskCoverImage | null
  size: keyof typeof Sizes
  congrats: { userId: string; addedAt: string }[]
  /**
   * Works as a set: a key is either present with true or absent, and false is never a valid value.
   */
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

export class TaskModel extends BaseModel<TaskAttributes> {
  static readonly Statuses = Statuses
  static readonly Zones = Zones
  static readonly Importances = Importances
  static readonly Urgencies = Urgencies
  static readonly Sizes = Sizes
  static readonly SubtaskStatuses = SubtaskStatuses
  static readonly AttachmentTypes = AttachmentTypes
  static readonly RepeatTypes = RepeatTypes
  static readonly FollowerReasons = FollowerReasons

  static override readonly entityType = 'TASK'

  /**
   * The optional attributes, such as `archivedAt` and `permissions`, have no entry here and may be
   * undefined.
   */
  static override readonly defaultValues = {
    name: '',
    notes: '',
    tinymceNotes: null,
    position: null,
    status: Statuses.NOT_STARTED,
    percentComplete: 0,
    tags: emptyList,
    assigned: emptyList,
    followers: emptyList,
    subtasks: emptyList,
    attachments: emptyList,
    groupId: null,
    projectId: null,
    projectListPosition: null,
    urgencyListPosition: null,
    schedule: emptyMap,
    zones: emptyMap,
    completedAt: null,
    completedBy: null,
    importance: Importances.NORMAL,
    urgency: Urgencies.NORMAL,
    dueAt: null,
    repeats: null,
    startAt: null,
    importantDates: emptyList,
    comments: emptyList,
    coverImage: null,
    size: Sizes.MEDIUM,
    congrats: emptyList,
    congratsSeen: emptyMap,
    milestone: false,
    userIdEditingTinymceNotes: null,
  }

  /** What is sent: the rights come from the server, and `dirty` concerns this device only. */
  override toJSON(): Record<string, unknown> {
    // The two are picked out only to keep them from the rest; the underscores mark them as unused.
    // The result is a new object, so the model keeps both, but the copy is shallow: lists and
    // records inside it are still those of the model.
    const { permissions: _permissions, dirty: _dirty, ...attributes } = this.attributes
    return attributes
  }

  hasStartAt(): boolean {
    return this.has('startAt')
  }

  hasDueAt(): boolean {
    return this.has('dueAt')
  }

  hasStartAtTime(): boolean {
    // False both for a task without a start date and for one that starts on a calendar day. Ask
    // `hasStartAt` to tell the two apart.
    return this.get('startAt')?.hasTime === true
  }

  hasDueAtTime(): boolean {
    // As with the start, a missing due date and a whole day both give false.
    return this.get('dueAt')?.hasTime === true
  }

  /** "nobody" and "anybody" ask for a task without and with assignees. */
  isUserAssigned(userId: string, byUserIds?: readonly string[] | null): boolean {
    const assigned = this.get('assigned')
    // The two special words are answered before the list is searched, so `byUserIds` has no effect
    // on them.
    if (userId === 'nobody') return assigned.length === 0
    if (userId === 'anybody') return assigned.length > 0
    // Both conditions must hold for the same entry. If 'a' was assigned by 'b', then asking for
    // 'a' is true, for 'a' by ['c'] false. Null or no assigners means that anyone may have
    // assigned, whereas an empty list matches nobody.
    return assigned.some(
      (each) => each.userId === userId && (!byUserIds || byUserIds.includes(each.byUserId)),
    )
  }

  isUserFollowing(userId: string): boolean {
    // The reason for following plays no part, and 'nobody' and 'anybody' have no special meaning
    // here.
    return this.get('followers').some((follower) => follower.userId === userId)
  }
}
