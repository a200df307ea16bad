import type { TextOptions } from '../../sentences'
import type { NotificationData } from './notificationData'

const SERVICE_NAMES = new Map<unknown, string>([
  ['VINDREL', 'Vindrel'],
  ['GMAIL_GADGET', 'GMail'],
  ['OUTLOOK', 'Outlook'],
  ['EVERNOTE', 'Evernote'],
])

function getText({ data, t }: TextOptions<NotificationData>): string | false {
  if (!data) return false
  const { origin, taskEntityXml: taskName } = data
  if (origin === 'EMAIL') return t('Task created from email: {{taskName}}', { taskName })
  const serviceName = SERVICE_NAMES.get(origin)
  return serviceName
    ? t('Task created by {{serviceName}}: {{taskName}}', { serviceName, taskName })
    : t('Task created: {{taskName}}', { taskName })
}

export const InboxTaskNotificationText = { getText }
