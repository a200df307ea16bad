/*
 * Tells of changes to tasks, with one function for each type of notification. Updates, mentions
 * and new tasks put ready markup from the data into a text, and reminders are left to
 * describeReminder. Congratulations come as plain names and ids, so their markup is made here.
 */
import { entityXml } from '../../../i18n/entityXml'
import { escapeMarkup } from '../../../i18n/escapeMarkup'
import type { Sentences } from '../../sentences'
import { describeReminder } from './describeReminder'
import type { NotificationData } from './notificationData'

/**
 * The key type is unknown so that any origin can be looked up, even a missing one, which finds
 * nothing and leads to the text without a service.
 */
const SERVICE_NAMES = new Map<unknown, string>([
  ['VINDREL', 'Vindrel'],
  ['GMAIL_GADGET', 'GMail'],
  ['OUTLOOK', 'Outlook'],
  ['EVERNOTE', 'Evernote'],
])

export const taskSentences: Sentences<NotificationData> = {
  TASK: ({ taskEntityXml: taskName }, t) => t('Updates to {{taskName}}', { taskName }),
  DEPENDANT_TASKS: (_, t) =>
    t('One or more task start/due dates have been updated due to a change in a dependent task.'),
  MENTION: ({ userEntityXml: userName, taskEntityXml: taskName }, t) =>
    t('{{userName}} mentioned you on {{taskName}}.', { userName, taskName }),
  REMINDER: describeReminder,
  INBOX_TASK: ({ origin, taskEntityXml: taskName }, t) => {
    if (origin === 'EMAIL') return t('Task created from email: {{taskName}}', { taskName })
    const serviceName = SERVICE_NAMES.get(origin)
    return serviceName
      ? t('Task created by {{serviceName}}: {{taskName}}', { serviceName, taskName })
      : t('Task created: {{taskName}}', { taskName })
  },
  // Who congratulated last is named, the others are counted.
  TASK_CONGRATS: (data, t) => {
    // This taskName is the plain name, unlike the markup that the entries above call so.
    const { congratsUserIds = [], congratsUserNames = [], taskName: text, taskId } = data
    // The last id and the last name have to belong to the same person. With the ids 4, 7 and 9,
    // user 9 is named and "4,7" gives a count of 2.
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
  },
}
