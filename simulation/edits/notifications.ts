import { type Edit, patch } from './Edit'

export const dismissNotification: Edit = (moment) => {
  const notifications = moment.store.getCollection('NOTIFICATION').filterByNew().models
  if (notifications.length === 0) return
  patch(moment, moment.chance.pick(notifications), (patches) => patches.update('dismissed', true))
}

export const dismissAll: Edit = ({ store }) => {
  const notifications = store.getCollection('NOTIFICATION')
  const timestamp = notifications.getFirstNotificationTimestamp()
  if (!timestamp) return
  notifications.dismissAllNotifications(timestamp)
  store.queueCustomMessage({ messageType: 'DISMISS_ALL_NOTIFICATIONS', data: { timestamp } })
}
