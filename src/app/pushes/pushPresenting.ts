import { i18n } from '../../i18n/i18n'
import { device } from '../../platform/device'
import { type NotificationChannel, push } from '../../platform/push'
import { GROUPS, type NotificationGroup } from './pushGroups'
import { getLinkText } from './pushLinks'
import { type PushPayload, systemNotificatonOptions } from './pushUtils'

export const CHANNEL: NotificationChannel = {
  id: 'brisko',
  name: 'Tovra notifications',
  description: 'All Tovra notifications',
  priority: 'normal',
}

/** Puts a received notification into the tray as the app's own; false when it has nothing to show. */
export function presentNotification(payload: PushPayload): boolean {
  const { notificationId, googleMessageId, message, deeplink, link } = payload
  const id = notificationId || googleMessageId
  if (!id || !message) return false
  const isAndroid = device.systemName !== 'ios'
  const group = message.startsWith('Reminder for') ? GROUPS.reminders : GROUPS.general
  if (isAndroid) presentSummary(group)
  push.present({
    id,
    title: message,
    body: i18n.t(getLinkText(link)),
    deeplink,
    link,
    ...(isAndroid && { group: group.id, channel: CHANNEL.id, lights: true }),
    ...systemNotificatonOptions,
  })
  return true
}

/** Android folds the notifications of a group under one that stands for them all. */
function presentSummary({ id, title }: NotificationGroup): void {
  push.present({
    id,
    title: i18n.t(title),
    body: i18n.t('Tap to view notifications'),
    group: id,
    groupSummary: true,
    channel: CHANNEL.id,
    lights: false,
    ...systemNotificatonOptions,
  })
}
