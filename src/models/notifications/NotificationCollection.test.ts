import { NotificationCollection } from './NotificationCollection'

const at = (time: string) => `2024-05-01T${time}:00.000Z`

const notification = (time: string, attributes = {}) => ({
  _id: time,
  timestamp: at(time),
  type: 'TASK' as const,
  ...attributes,
})

function start(...times: string[]) {
  const notifications = new NotificationCollection(times.map((time) => notification(time)))
  const counts: number[] = []
  notifications.on('add', notifications.onAddNotification)
  notifications.on('change:dismissed', notifications.onChangeDismissed)
  notifications.on('change:undismissedNotificationCount', (count: number) => counts.push(count))
  return { notifications, counts }
}

test('only what is newer than all that was known counts as new', () => {
  const { notifications, counts } = start('10:00')
  const news = jest.fn()
  notifications.on('add:undismissed:new', news)
  notifications.add(notification('10:01'))
  notifications.setUndismissedCount(5)
  notifications.add([notification('10:05'), notification('10:02')])
  notifications.add([notification('09:00'), notification('11:00', { dismissed: true })])
  expect(counts).toEqual([5, 6, 7])
  expect(news).toHaveBeenCalledTimes(2)
  notifications.get('10:05')?.set('dismissed', true)
  notifications.get('10:05')?.set('dismissed', false)
  expect(notifications.getUndismissedCount()).toBe(6)
  notifications.dismissAllNotifications(at('10:05'))
  expect(notifications.getUndismissedCount()).toBe(0)
  expect(notifications.filterByDismissed().orderByTimestamp().pluck('_id')).toEqual([
    '11:00',
    '10:05',
    '10:02',
    '10:01',
    '10:00',
    '09:00',
  ])
})

test('dismissing up to an old time leaves the newer ones, and counts what is held', () => {
  const { notifications } = start('10:00', '11:00', '12:00')
  notifications.setUndismissedCount(40)
  notifications.dismissAllNotifications(at('10:30'))
  expect(notifications.getUndismissedCount()).toBe(2)
})

test('an undismissed task notification that moves up tells of it', () => {
  const notifications = new NotificationCollection([
    notification('10:00'),
    notification('10:01', { dismissed: true }),
    notification('10:02', { type: 'MENTION' }),
  ])
  const news = jest.fn()
  notifications.on('change:timestamp', notifications.onNotificationChangeTimestamp)
  notifications.on('update:undismissed:timestamp', news)
  for (const each of notifications) each.set('timestamp', at('12:00'))
  expect(news.mock.calls).toEqual([[notifications.get('10:00')]])
})
