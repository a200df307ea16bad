/*
 * Describes a user: profile, contacts, settings and the user's own state for chats and documents.
 * A handful of attributes have defaults and can be read straight away; all others are optional and
 * may be undefined. The methods answer small questions from the attributes and change nothing.
 */
import type { CommonAttributes } from '../entities/BaseModel'
import { BaseModel } from '../entities/BaseModel'
import { emptyList, emptyMap } from '../entities/defaults'
import type { PermissionMap } from '../entities/Permissions'
import { enumeration } from './enumeration'

/**
 * Whether an account is usable or anonymous is told by these, while the states of a contact
 * between two users are a separate set below.
 */
const Statuses = enumeration('CURRENT', 'PENDING', 'PARTIALLY_MIGRATED', 'DELETED', 'ANON')
const ContactStatuses = enumeration('CURRENT', 'INVITE_SENT', 'INVITE_RECEIVED', 'SUGGESTED')
const WeekStartDay = enumeration('SUNDAY', 'MONDAY')
const Themes = enumeration('DEFAULT', 'CLASSIC', 'OUTLINE', 'NEON')
const EvernoteStatuses = enumeration('NOT_AUTHORIZED', 'AUTHORIZED', 'REAUTHENTICATE')
const TwoFactorAuthFactors = enumeration('APP', 'SMS')
const EnabledNotificationTypes = enumeration('FOCUSED', 'DETAILED', 'CUSTOM')

/** The user's own state of a chat. */
export type UserDiscussionState = {
  closedAt?: string | null
  lastSeenDiscussionMessageCreatedAt?: string
  favourite?: boolean
  lastInteractedAt?: string
}

/**
 * `status` here is the state of the contact, not that of the other user's account.
 */
export type UserContact = {
  userId: string
  status: keyof typeof ContactStatuses
  hidden?: boolean
  /** Who of the two blocked the other. */
  blockedBy?: string | null
  favourite?: boolean
  lastInteractedAt?: string
  resentInviteAt?: string
}

export type ProjectSettings = {
  lastOpenedAt?: string
  lastSeenProjectFeedItemId?: string
  theme?: string | null
}

export type UserAttributes = CommonAttributes & {
  fullname: string
  avatarUrl: string | null
  avatarPalette: string | null
  seenInfoMessages: string[]
  timezone: string | null
  discussions: Record<string, UserDiscussionState>
  email?: string
  /**
   * Absent is possible, and then the user counts as neither anonymous nor pending in the methods
   * below.
   */
  status?: keyof typeof Statuses
  weekStartDay?: keyof typeof WeekStartDay
  language?: string
  theme?: string
  settings?: Record<string, unknown>
  /**
   * A record looked up by key, unlike `projectSettings` below, which is a list whose entries name
   * their project and its place. The settings of mind maps and whiteboards come in the same two
   * shapes.
   */
  projectSettings2?: Record<string, ProjectSettings>
  paperSettings2?: Record<string, { lastOpenedAt?: string; showCreatorAvatars?: boolean }>
  projectBoardSettings2?: Record<string, { lastOpenedAt?: string }>
  projectSettings?: { projectId: string; listPosition: number }[]
  paperSettings?: { paperId: string; listPosition: number }[]
  projectBoardSettings?: { projectBoardId: string; listPosition: number }[]
  contacts?: UserContact[]
  lastActiveAt?: string
  presenceStatusType?: string
  presenceStatusText?: string
  presenceStatusClearType?: string
  presenceStatusClearAt?: string | null
  publicPapers?: { paperId: string; addedAt: string }[]
  publicProjects?: { projectId: string; addedAt: string }[]
  publicProjectBoards?: { projectBoardId: string; addedAt: string }[]
  completedTasksAchievementCurrentCount?: number
  completedTasksAchievementDismissedCount?: number
  completedTasksAchievementCurrentChangeUserId?: string
  completedTasksAchievementCurrentChangeTaskId?: string
  earlyAdopterType?: string
  beta?: string[] | null
  evernoteStatus?: keyof typeof EvernoteStatuses
  tags?: string[]
  /** What the user may do with documents of their own, by kind and state. */
  defaultPermissions?: Record<string, PermissionMap>
  defaultAllowWorkflowSubCategories?: boolean
  resellerId?: string
  signupStep?: string
  needToUpdateMarketingEmailsV2?: boolean
  tovraPartnerId?: string
}

export class UserModel extends BaseModel<UserAttributes> {
  static readonly Statuses = Statuses
  static readonly ContactStatuses = ContactStatuses
  static readonly WeekStartDay = WeekStartDay
  static readonly Themes = Themes
  static readonly EvernoteStatuses = EvernoteStatuses
  static readonly TwoFactorAuthFactors = TwoFactorAuthFactors
  static readonly EnabledNotificationTypes = EnabledNotificationTypes
  /**
   * A plain object, since the value is not the same string as its name, which the enumerations
   * above take for granted.
   */
  static readonly EarlyAdopterTypes = { VDL_JUN_2019: 'vdl_jun_2019' } as const

  static override readonly entityType = 'USER'

  /**
   * These are exactly the attributes that the type requires. One that becomes required needs a
   * default here too, or a new user would lack it.
   */
  static override readonly defaultValues = {
    fullname: '',
    avatarUrl: null,
    avatarPalette: null,
    seenInfoMessages: emptyList,
    timezone: null,
    discussions: emptyMap,
  }

  getDisplayName(): string {
    // Can be an empty string, which is the default, so a caller that must show something needs its
    // own fallback.
    return this.get('fullname')
  }

  getName(): string {
    // Goes through `getDisplayName`, so the two names stay the same when that method changes.
    return this.getDisplayName()
  }

  /** The stored value; whoever asks knows the default. */
  getSetting(key: string): unknown {
    // Undefined both when the user has no settings at all and when this one was never stored. A
    // stored false or null comes back as it is, so test for undefined before using a default.
    return this.get('settings')?.[key]
  }

  hasTimezone(): boolean {
    return this.has('timezone')
  }

  /** A visitor of a public document. */
  isAnonUser(): boolean {
    return this.get('status') === Statuses.ANON
  }

  isPendingUser(): boolean {
    return this.get('status') === Statuses.PENDING
  }
}
