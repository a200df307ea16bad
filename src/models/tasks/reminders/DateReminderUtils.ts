import { ServerTime } from '../../../basics/serverTime'
import type { EntityManager } from '../../../entities/EntityManager'
import { PatchBuilder } from '../../../entities/PatchBuilder'
import type { Patch } from '../../../entities/patchEngine'
import { DateUtils } from '../../../i18n/DateUtils'
import type { UserDate } from '../../attributeTypes'
import type { UserModel } from '../../people/UserModel'
import { defaultSettings, getUserSetting } from '../../people/userSettings'
import type { DateReminderModel } from './DateReminderModel'
import type { DateReminderAttributes, DateReminderType } from './dateReminderAttributes'
import { findRemindedDate } from './remindedDate'

type RemindBefore = Pick<
  DateReminderAttributes,
  'remindBeforeDuration' | 'remindBeforeType' | 'remindBeforeAtTime'
>

const UNITS = { MINUTES: 'minute', HOURS: 'hour', DAYS: 'day' } as const

/** Other clients may have stored what is no number. */
function getDuration(
  user: UserModel,
  key: 'defaultRemindBeforeDuration' | 'defaultRemindBeforeAllDayDuration',
): number {
  const duration: unknown = getUserSetting(user, key)
  return typeof duration === 'number' ? duration : defaultSettings[key]
}

/** How long ahead of such a date the user wants to be reminded. */
function getRemindBeforeDefaults(
  user: UserModel,
  { hasTime }: Pick<UserDate, 'hasTime'>,
): RemindBefore {
  if (hasTime) {
    return {
      remindBeforeDuration: getDuration(user, 'defaultRemindBeforeDuration'),
      remindBeforeType: getUserSetting(user, 'defaultRemindBeforeType'),
      remindBeforeAtTime: null,
    }
  }
  return {
    remindBeforeDuration: getDuration(user, 'defaultRemindBeforeAllDayDuration'),
    remindBeforeType: getUserSetting(user, 'defaultRemindBeforeAllDayType'),
    remindBeforeAtTime: getUserSetting(user, 'defaultRemindBeforeAllDayAtTime'),
  }
}

/** When to remind; null when the user's settings hold what is no unit or no time of day. */
function calculateRemindAt(date: UserDate, before: RemindBefore): Date | null {
  const { remindBeforeDuration, remindBeforeType, remindBeforeAtTime } = before
  if (!Object.hasOwn(UNITS, remindBeforeType)) return null
  const unit = UNITS[remindBeforeType]
  const shifted = DateUtils.getDateFromUserDate(date).subtract(remindBeforeDuration, unit)
  if (!remindBeforeAtTime) return shifted.toDate()
  const [, hours, minutes] = /^(\d{1,2}):(\d{1,2})$/.exec(remindBeforeAtTime) ?? []
  if (hours === undefined || Number(hours) > 23 || Number(minutes) > 59) return null
  const day = [shifted.year(), shifted.month(), shifted.date()] as const
  return new Date(...day, Number(hours), Number(minutes), shifted.second())
}

type NewReminder = {
  entityManager: EntityManager
  user: UserModel
  type: DateReminderType
  /** The task whose date it is. */
  entityId: string
  data?: DateReminderAttributes['data']
}

/** What a new reminder by the user's settings consists of; null when there can be none. */
export function generateAttributes(options: NewReminder): Partial<DateReminderAttributes> | null {
  const { entityManager, user, type, entityId, data = {} } = options
  const date = findRemindedDate(entityManager.getCollection('TASK').get(entityId), type, data)
  if (!date) return null
  const before = getRemindBeforeDefaults(user, date)
  const remindAt = calculateRemindAt(date, before)
  if (!remindAt || Number.isNaN(remindAt.getTime())) return null
  return {
    type,
    entityId,
    data,
    userId: user.id,
    createdBy: user.id,
    ...before,
    remindAt: remindAt.toISOString(),
    processed: remindAt < ServerTime.calculateServerTime(),
  }
}

type RealignOptions = {
  entityManager: EntityManager
  reminder: DateReminderModel
  user: UserModel
  /** The reminded date as it is now; only whether it has a time counts. */
  date: Pick<UserDate, 'hasTime'>
}

/** What a reminder needs when its date has got or lost its time of day; none where all fits. */
export function createRemindBeforeUpdatePatches({ reminder, user, date }: RealignOptions): Patch[] {
  const builder = new PatchBuilder<DateReminderAttributes>()
  const before = getRemindBeforeDefaults(user, date)
  for (const name of Object.keys(before) as (keyof RemindBefore)[]) {
    if (reminder.get(name) !== before[name]) builder.update(name, before[name])
  }
  return builder.getPatches()
}
