import { Store } from '../../../basics/disk/store'
import { pushDevice } from '../../../platform/push/index.node'
import { persistNotification } from '../../pushes/shownNotifications'
import { RulesClient } from '../../testing/RulesClient'

let client: RulesClient

beforeEach(async () => {
  client = new RulesClient()
  await client.start()
})

afterEach(() => client.end())

const at = (hour: number) => ({ type: 'TASK', timestamp: `2024-05-01T0${hour}:00:00.000Z` })

const getNotifications = () => {
  const notifications = client.entityManager.getCollection('NOTIFICATION')
  if (!notifications) throw new Error('There are no notifications')
  return notifications
}

const read = (key: string) => new Promise((resolve) => Store.get(key, resolve))

const getCounts = async () => [
  getNotifications().getUndismissedCount(),
  await read('undismissedNotificationCount'),
  pushDevice.badge,
]

test('the count of undismissed notifications follows, and its copies with it', async () => {
  await client.load({ USER: { me: {} }, NOTIFICATION: { old: at(2) } })
  const events: unknown[] = []
  getNotifications().on('add:undismissed:new', ({ id }: { id: string }) => events.push(id))
  getNotifications().on('update:undismissed:timestamp', ({ id }: { id: string }) => events.push(id))
  const add = (_id: string, hour: number) =>
    client.entityManager.addEntity({
      entityType: 'NOTIFICATION',
      attributes: { _id, ...at(hour) },
      sendToServer: false,
    })
  add('early', 1)
  getNotifications().setUndismissedCount(1)
  add('new', 3)
  add('older', 1)
  expect(await getCounts()).toEqual([2, 2, 2])
  client.change(client.get('NOTIFICATION', 'new'), at(4))
  expect(events).toEqual(['new', 'new'])

  for (const id of ['new', 'old', 'early']) {
    client.change(client.get('NOTIFICATION', id), { dismissed: true })
  }
  expect(await getCounts()).toEqual([0, 0, 0])
})

test('what is dismissed together leaves the tray, and stays dismissed after a restart', async () => {
  await client.load({ USER: { me: {} }, NOTIFICATION: { a: at(1), b: at(2), c: at(3) } })
  const shown = ['a', 'x', 'b', 'a', 'c']
  for (const notificationId of shown) {
    persistNotification({ notificationId, googleMessageId: `google-${notificationId}` })
  }
  pushDevice.tray = shown.map((id) => ({ id })) as typeof pushDevice.tray
  getNotifications().dismissAllNotifications(at(2).timestamp)
  expect(pushDevice.tray.map(({ id }) => id)).toEqual(['x', 'c'])
  expect(await read('localFcmNotifications')).toEqual([
    { notificationId: 'x', googleMessageId: 'google-x' },
    { notificationId: 'c', googleMessageId: 'google-c' },
  ])
  await client.written()
  await client.restart()
  const dismissed = getNotifications().filterByDismissed()
  expect(dismissed.pluck('_id')).toEqual(['a', 'b'])
})

test('who dismisses all also dismisses what is on its way', async () => {
  await client.load({ USER: { me: {} }, NOTIFICATION: { held: at(2) } })
  const { timestamp } = at(2)
  client.entityManager.queueCustomMessage({
    messageType: 'DISMISS_ALL_NOTIFICATIONS',
    data: { timestamp },
  })
  const [message] = client.outbound.messageQueue
  if (!message) throw new Error('Nothing is sent')
  const attributes = { _id: 'late', ...at(2) }
  client.entityManager.addEntity({ entityType: 'NOTIFICATION', attributes, sendToServer: false })
  await new Promise<void>((done) => client.controller.processMessage({ message }, done))
  expect(client.get('NOTIFICATION', 'late').isDismissed()).toBe(true)
  client.outbound.removeMessage(message._id)
})
