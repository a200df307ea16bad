import { ServerTime } from '../../../api/serverTime'
import { escapeMarkup } from '../../../i18n/escapeMarkup'
import type { Translate } from '../../../i18n/lookup'
import type { TextOptions } from '../../sentences'
import { describeDuration } from './describeDuration'
import type { NotificationData } from './notificationData'

type ReminderData = NonNullable<NotificationData['reminderData']>

const UNITS = { MINUTES: 'minute', HOURS: 'hour', DAYS: 'day' } as const

function getText({ data, t }: TextOptions<NotificationData>): string | false {
  const taskName = data?.taskEntityXml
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

function describeTimeLeft(reminder: ReminderData, t: Translate): string {
  const { remindBeforeDuration = 0, remindBeforeType = 'MINUTES', remindBeforeAtTime } = reminder
  const unit = remindBeforeAtTime ? 'day' : UNITS[remindBeforeType]
  return describeDuration(ServerTime.calculateServerTime(), remindBeforeDuration, unit, t)
}

export const ReminderNotificationText = { getText }
