import {
  address,
  flag,
  id,
  listOf,
  loose,
  mapOf,
  name,
  number,
  oneOf,
  optional,
  or,
  orNull,
  type RecordOf,
  record,
  stamp,
  text,
  time,
  type ValueOf,
  word,
} from '../../basics/kinds'
import { commonFields } from '../../entities/commonFields'
import type { PermissionMap } from '../../entities/Permissions'
import { enumeration } from '../enumeration'

export const Statuses = enumeration('CURRENT', 'PENDING', 'PARTIALLY_MIGRATED', 'DELETED', 'ANON')
export const ContactStatuses = enumeration('CURRENT', 'INVITE_SENT', 'INVITE_RECEIVED', 'SUGGESTED')
export const WeekStartDay = enumeration('SUNDAY', 'MONDAY')
export const Themes = enumeration('DEFAULT', 'CLASSIC', 'OUTLINE', 'NEON')
export const EvernoteStatuses = enumeration('NOT_AUTHORIZED', 'AUTHORIZED', 'REAUTHENTICATE')

/** The statuses to choose from, in the order in which they are offered. */
export const STATUS_TYPES = enumeration('ONLINE', 'AWAY', 'BUSY', 'OFFLINE')

/** When a chosen status ends, in the order in which it is offered. */
export const STATUS_CLEAR_TYPES = enumeration(
  'NEVER',
  'HALF_HOUR',
  'ONE_HOUR',
  'TODAY',
  'THIS_WEEK',
  'CUSTOM',
)

export type StatusType = keyof typeof STATUS_TYPES
export type StatusClearType = keyof typeof STATUS_CLEAR_TYPES

/** The user's own state of a chat. */
const discussionState = record({
  closedAt: optional(orNull(time)),
  lastSeenDiscussionMessageCreatedAt: optional(time),
  favourite: optional(flag),
  lastInteractedAt: optional(time),
})

export type UserDiscussionState = ValueOf<typeof discussionState>

const contact = record({
  userId: id,
  status: or(oneOf(ContactStatuses), ContactStatuses.SUGGESTED),
  hidden: optional(flag),
  /** Who of the two blocked the other. */
  blockedBy: optional(orNull(id)),
  favourite: optional(flag),
  lastInteractedAt: optional(time),
  resentInviteAt: optional(time),
})

export type UserContact = ValueOf<typeof contact>

const opened = { lastOpenedAt: optional(time) }
const listPosition = or(number, 0)

export const userFields = {
  ...commonFields,
  fullname: name,
  avatarUrl: orNull(address),
  avatarPalette: orNull(text),
  seenInfoMessages: listOf(id),
  timezone: orNull(word),
  discussions: mapOf(discussionState),
  email: optional(name),
  status: optional(oneOf(Statuses)),
  weekStartDay: optional(oneOf(WeekStartDay)),
  language: optional(word),
  theme: optional(word),
  settings: optional(loose<Record<string, unknown>>()),
  projectSettings2: optional(
    mapOf(
      record({
        ...opened,
        lastSeenProjectFeedItemId: optional(id),
        theme: optional(orNull(word)),
      }),
    ),
  ),
  paperSettings2: optional(mapOf(record({ ...opened, showCreatorAvatars: optional(flag) }))),
  projectBoardSettings2: optional(mapOf(record(opened))),
  projectSettings: optional(listOf(record({ projectId: id, listPosition }))),
  paperSettings: optional(listOf(record({ paperId: id, listPosition }))),
  projectBoardSettings: optional(listOf(record({ projectBoardId: id, listPosition }))),
  contacts: optional(listOf(contact)),
  lastActiveAt: optional(time),
  presenceStatusType: optional(oneOf(STATUS_TYPES)),
  presenceStatusText: optional(name),
  presenceStatusClearType: optional(oneOf(STATUS_CLEAR_TYPES)),
  presenceStatusClearAt: optional(orNull(time)),
  publicPapers: optional(listOf(record({ paperId: id, addedAt: stamp }))),
  publicProjects: optional(listOf(record({ projectId: id, addedAt: stamp }))),
  publicProjectBoards: optional(listOf(record({ projectBoardId: id, addedAt: stamp }))),
  completedTasksAchievementCurrentCount: optional(number),
  completedTasksAchievementDismissedCount: optional(number),
  completedTasksAchievementCurrentChangeUserId: optional(id),
  completedTasksAchievementCurrentChangeTaskId: optional(id),
  earlyAdopterType: optional(word),
  beta: optional(orNull(listOf(word))),
  evernoteStatus: optional(oneOf(EvernoteStatuses)),
  tags: optional(listOf(name)),
  /** What the user may do with documents of their own, by kind and state. */
  defaultPermissions: optional(mapOf(loose<PermissionMap>())),
  defaultAllowWorkflowSubCategories: optional(flag),
  resellerId: optional(id),
  signupStep: optional(word),
  needToUpdateMarketingEmailsV2: optional(flag),
  tovraPartnerId: optional(id),
}

export type UserAttributes = RecordOf<typeof userFields>
