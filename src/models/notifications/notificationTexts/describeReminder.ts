import { ServerTime } from '../../../basics/serverTime'
import { type DateTime, dayjs } from '../../../i18n/dayjs'
import { escapeMarkup } from '../../../i18n/escapeMarkup'
import type { Translate } from '../../../i18n/lookup'
import type { NotificationData } from './notificationData'

type ReminderData = NonNullable<NotificationData['reminderData']>

/** Names the task and, as markup, the reminder's own note or how far ahead the date lies. */
export function describeReminder(data: NotificationData, t: Translate): string | false {
  const taskName = data.taskEntityXml
  if (!taskName) return false
  const note = data.notes || describeDate(data.reminderData ?? {}, t)
  if (!note) return t('Reminder for {{taskName}}.', { taskName })
  return t('Reminder for {{taskName}}: {{userReminderText}}.', {
    taskName,
    userReminderText: `<remindernotes>${escapeMarkup(note)}</remindernotes>`,
  })
}

/** Says how far ahead the start or the due date lies; nothing for an important date. */
function describeDate(reminder: ReminderData, t: Translate): string | null {
  const { type, remindBeforeDuration, remindBeforeAtTime } = reminder
  const isStart = type === 'TASK_START'
  if (!isStart && type !== 'TASK_DUE') return null
  if (remindBeforeDuration === 0) {
    if (remindBeforeAtTime) return isStart ? t('Start Today') : t('Due Today')
    return isStart ? t('Start Now') : t('Due Now')
  }
  const time = describeTimeLeft(reminder, t)
  if (!time) return null
  return isStart
    ? t('Start in {{timeUntilStart}}', { timeUntilStart: time })
    : t('Due in {{timeUntilDue}}', { timeUntilDue: time })
}

const UNITS = { MINUTES: 'minute', HOURS: 'hour', DAYS: 'day' } as const

/** In the largest units that it fills, such as "1 month 4 days". */
function describeTimeLeft(reminder: ReminderData, t: Translate): string {
  const { remindBeforeDuration = 0, remindBeforeType = 'MINUTES', remindBeforeAtTime } = reminder
  const unit = remindBeforeAtTime ? 'day' : UNITS[remindBeforeType]
  // The local calendar without its changes to and from summer time, so that a day has 24 hours.
  const now = dayjs(ServerTime.calculateServerTime()).startOf('minute').utc(true)
  const [years, months, days, hours, minutes, seconds] = split(
    now,
    now.add(remindBeforeDuration, unit),
  )
  const parts = [
    years && t('{{count}} year', { count: years }),
    months && t('{{count}} month', { count: months }),
    days && t('{{count}} day', { count: days }),
    hours && t('{{count}} hour', { count: hours }),
    minutes && t('{{count}} minute', { count: minutes }),
    seconds && t('{{count}} second', { count: seconds }),
  ]
  return parts.filter(Boolean).join(' ')
}

const CALENDAR_UNITS = ['year', 'month', 'date', 'hour', 'minute', 'second'] as const

/** How many of each unit, added to the earlier time, give the later one. */
function split(from: DateTime, to: DateTime): number[] {
  // From the 31st on, a month ends with the last day of the next one, however short that is.
  const monthLength = Math.max(to.subtract(1, 'month').daysInMonth(), from.date())
  const lengths = [Number.POSITIVE_INFINITY, 12, monthLength, 24, 60, 60]
  const counts = CALENDAR_UNITS.map((unit) => to.get(unit) - from.get(unit))
  for (let index = counts.length - 1; index > 0; index -= 1) {
    if (counts[index] >= 0) continue
    counts[index] += lengths[index]
    counts[index - 1] -= 1
  }
  return counts
}
