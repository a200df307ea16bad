import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import type { UserModel } from './UserModel'
import type { UserAttributes } from './userAttributes'

type TimedUnit = 'MINUTES' | 'HOURS' | 'DAYS'

/** What users prefer. It travels with them from device to device, and other clients read it too. */
export interface UserSettings {
  /** New tasks are assigned to the user at once. */
  alwaysAssignUserToTask: boolean
  /** A task that is done goes straight to the archive. */
  autoArchiveTasks: boolean
  /** A task's new start or due date brings a reminder. */
  createDefaultDateReminders: boolean
  /** How long before a date with a time; 0 is at that time. */
  defaultRemindBeforeDuration: number
  defaultRemindBeforeType: TimedUnit
  /** How many days before a whole day; 0 is on that day. */
  defaultRemindBeforeAllDayDuration: number
  defaultRemindBeforeAllDayType: 'DAYS'
  /** The time of that reminder, as "09:00". */
  defaultRemindBeforeAllDayAtTime: string

  /** The board for tasks that are created in the calendar. */
  preSelectedProject: string | null
  importTemplateIntoProjectAssignUserToTasks: boolean
  peopleSortBy: 'recent' | 'alphabetical'
  defaultFontFamily: string
  /** Styles of new mind maps, one entry a level. */
  defaultPaperDepthSettings: readonly unknown[] | null
  defaultProjectView: string | null
  /** An important date of a task brings a reminder. */
  canCreateDefaultDateReminders: boolean
}

export const defaultSettings: Readonly<UserSettings> = {
  alwaysAssignUserToTask: false,
  autoArchiveTasks: false,
  createDefaultDateReminders: true,
  defaultRemindBeforeDuration: 10,
  defaultRemindBeforeType: 'MINUTES',
  defaultRemindBeforeAllDayDuration: 1,
  defaultRemindBeforeAllDayType: 'DAYS',
  defaultRemindBeforeAllDayAtTime: '09:00',

  preSelectedProject: null,
  importTemplateIntoProjectAssignUserToTasks: false,
  peopleSortBy: 'recent',
  defaultFontFamily: 'Open Sans',
  defaultPaperDepthSettings: null,
  defaultProjectView: null,
  canCreateDefaultDateReminders: true,
}

/** The user's own value, or the one that holds for everybody. */
export function getUserSetting<Key extends keyof UserSettings>(
  user: UserModel | null | undefined,
  key: Key,
): UserSettings[Key] {
  return (user?.getSetting(key) as UserSettings[Key] | null | undefined) ?? defaultSettings[key]
}

export function updateUserSetting<Key extends keyof UserSettings>(
  key: Key,
  value: UserSettings[Key],
  entityManager: EntityManager,
): void {
  const { user } = entityManager
  if (!user) return
  const patches = new PatchBuilder<UserAttributes>()
    .updateObject('settings', key, value)
    .getPatches()
  entityManager.updateEntity({ entity: user, patches })
}
