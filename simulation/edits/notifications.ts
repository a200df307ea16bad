import { type Edit, patch } from './Edit'

export const dismissNotification: Edit = (moment) => {
  const notifications = moment.store.getCollection('NOTIFICATION').filterByNew().models
  if (notifications.length === 0) return
  patch(moment, moment.chance.pick(notifications), (patches) => patches.update('dismissed', true))
}

export const dismissAll: Edit = ({ client, store }) => client.app.dismissAll(store)
