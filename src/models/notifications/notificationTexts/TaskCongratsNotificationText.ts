import { entityXml } from '../../../i18n/entityXml'
import { escapeMarkup } from '../../../i18n/escapeMarkup'
import type { TextOptions } from '../../sentences'
import type { NotificationData } from './notificationData'

/** Names who congratulated last and counts the others. */
function getText({ data, t }: TextOptions<NotificationData>): string | false {
  const { congratsUserIds = [], congratsUserNames = [], taskName: text, taskId } = data ?? {}
  const otherIds = congratsUserIds.slice(0, -1)
  const name = congratsUserNames.at(-1)
  if (!name) return false
  const userName = entityXml({ text: name, type: 'USER', id: congratsUserIds.at(-1) })
  const taskName = entityXml({ text, type: 'TASK', id: taskId, dynamicContent: false })
  if (otherIds.length === 0) {
    return t('{{userName}} congratulated you on completing {{taskName}}.', { userName, taskName })
  }
  const count = t('{{count}} other', { count: otherIds.length })
  return t('{{userName}} and {{others}} congratulated you on completing {{taskName}}.', {
    userName,
    others: `<entities type="USER" ids="${escapeMarkup(otherIds.join(','))}">${count}</entities>`,
    taskName,
  })
}

export const TaskCongratsNotificationText = { getText }
