import { Store } from '../../basics/disk/store'
import { i18n } from '../../i18n/i18n'
import { device } from '../../platform/device/index.node'
import { type PushEvent, push, pushDevice } from '../../platform/push/index.node'
import {
  type PushRoute,
  pushNavigator,
  registerDeeplinkOpener,
  registerNavigationGetter,
} from './pushNavigator'
import { installPushNotifications } from './pushNotifications'
import { getDeviceInfo, getPayloadData } from './pushUtils'
import { removeShownNotification } from './shownNotifications'

const routes: PushRoute[] = []
const navigation = { navigate: (route: PushRoute) => routes.push(route) }
const initialNavigator = { ...pushNavigator }

const user = { get: () => 'en' }
let isSignedIn = true
const client = {
  service: { isAuthenticated: () => isSignedIn },
  controller: { entityManager: { user: user as never } },
  registerOnReadyCallback: (callback: () => void) => callback(),
}
const shown = () => new Promise((resolve) => Store.get('localFcmNotifications', resolve))

beforeAll(() => {
  installPushNotifications(client)
})

beforeEach(async () => {
  Object.assign(pushNavigator, initialNavigator)
  pushDevice.tray = []
  routes.length = 0
  await i18n.changeLanguage('en')
  await new Promise((resolve) => Store.set('localFcmNotifications', [], resolve))
})

test('all notifications go to one channel', () => {
  expect(pushDevice.channels).toEqual([
    {
      id: 'brisko',
      name: 'Tovra notifications',
      description: 'All Tovra notifications',
      priority: 'normal',
    },
  ])
})

test.each<[opened: PushEvent, route: PushRoute]>([
  [{ link: 'task://T1' }, { routeName: 'Task', key: 'Task-T1', params: { taskId: 'T1' } }],
  [{ link: 'project://P' }, { routeName: 'Project', key: 'Project-P', params: { projectId: 'P' } }],
  [{ link: 'paper://P' }, { routeName: 'Paper', key: 'Paper-P', params: { paperId: 'P' } }],
  [
    { link: 'paperitem://I' },
    { routeName: 'PaperItem', key: 'PaperItem-I', params: { paperItemId: 'I' } },
  ],
  [
    { link: 'discussion://D' },
    { routeName: 'People', key: 'People-D', params: { discussionId: 'D' } },
  ],
  [{ link: 'foo://X' }, { routeName: 'Notifications', params: { view: 'UNREAD' } }],
])('opening %j leads to its screen', async (event, route) => {
  registerNavigationGetter(() => navigation)
  await pushDevice.receive({ ...event, opened_from_tray: true })
  expect(routes).toEqual([route])
  expect(pushDevice.tray).toEqual([])
  expect(await shown()).toEqual([])
})

test('a deep link comes before the link, unless it leads nowhere', async () => {
  const opened = {
    id: 'N1',
    deeplink: 'tovra://a/tasks/T1',
    link: 'task://T2',
    opened_from_tray: true,
  }
  registerNavigationGetter(() => navigation)
  await pushDevice.receive(opened)
  expect(routes).toMatchObject([{ key: 'Task-T2' }])
  expect(await shown()).toEqual([{ notificationId: 'N1' }])

  const followed: string[] = []
  registerDeeplinkOpener((url) => followed.push(url))
  await pushDevice.receive(opened)
  expect(followed).toEqual(['tovra://a/tasks/T1'])
  expect(routes).toHaveLength(1)
  expect(await shown()).toHaveLength(1)
})

test.each([
  [
    'Reminder for lunch',
    'paper://P1',
    'brisko_reminders',
    'You have new reminders',
    'Tap to view Mind Map',
  ],
  [
    'A Reminder for all',
    'task://T1',
    'brisko_general',
    'You have new notifications',
    'Tap to view task',
  ],
  [
    'Ann wrote',
    undefined,
    'brisko_general',
    'You have new notifications',
    'Tap to view notifications',
  ],
])('%s is shown below the summary of its group', async (message, link, group, title, body) => {
  await pushDevice.receive({ id: 'N2', message, link })
  const common = { group, channel: 'brisko', sound: 'default', icon: 'ic_stat_notification' }
  expect(pushDevice.tray).toMatchObject([
    { ...common, id: group, groupSummary: true, title, body: 'Tap to view notifications' },
    { ...common, id: 'N2', title: message, body, link },
  ])
  expect(await shown()).toEqual([{ notificationId: 'N2' }])
})

test('what is opened before a screen is there is shown again, in the language of its user', async () => {
  user.get = () => 'fr'
  await pushDevice.receive({ id: 'N1', message: 'Hi', link: 'task://T1', opened_from_tray: true })
  user.get = () => 'en'
  expect(pushDevice.tray.at(-1)).toMatchObject({ id: 'N1', body: 'Appuyez pour voir la tâche' })
})

test('notifications of the app itself, and those without an id or a text, are not shown', async () => {
  await pushDevice.receive({ id: 'N1', message: 'Hi', local_notification: true })
  await pushDevice.receive({ message: 'Hi' })
  await pushDevice.receive({ id: 'N3' })
  expect(pushDevice.tray).toEqual([])
  expect(await shown()).toEqual([{ notificationId: 'N1' }])
})

test('what the user dismisses in the app leaves the tray, a summary with the last of its group', async () => {
  jest.useFakeTimers()
  const messages = { N1: 'Hi', N2: 'Hi', N3: 'Hi', R1: 'Reminder for lunch' }
  for (const [id, message] of Object.entries(messages)) await pushDevice.receive({ id, message })
  const dismiss = async (id: string) => {
    removeShownNotification(id)
    await jest.advanceTimersByTimeAsync(1000)
    return pushDevice.tray.map((left) => left.id)
  }
  const write = jest.spyOn(Store, 'set')
  await dismiss('another device showed it')
  expect(write).not.toHaveBeenCalled()
  // The user swipes it away, and leaves it undismissed.
  push.removeDelivered('N3')
  const reminders = ['brisko_reminders', 'R1']
  expect(await dismiss('N1')).toEqual(['N2', 'brisko_general', ...reminders])
  expect(await dismiss('N2')).toEqual(reminders)
  expect(await dismiss('R1')).toEqual([])
  jest.useRealTimers()
  expect(await shown()).toEqual([{ notificationId: 'N3' }])
})

test('nothing is shown while nobody is signed in', async () => {
  isSignedIn = false
  await pushDevice.receive({ id: 'N1', message: 'Hi' })
  isSignedIn = true
  expect(pushDevice.tray).toEqual([])
})

test.each([
  [{ id: 'A', notificationId: 'B', 'google.message_id': 'G' }, 'A'],
  [{ id: '', notificationId: 'B', 'google.message_id': 'G' }, 'B'],
  [{ notificationId: '', 'google.message_id': 'G' }, 'G'],
])('the id of %j is %s', (event, notificationId) => {
  expect(getPayloadData(event)).toMatchObject({ notificationId, googleMessageId: 'G' })
})

test('the service learns what device this is', () => {
  const info = { deviceId: 'token', deviceName: 'android-device-1', systemVersion: '13 (API 33)' }
  expect(getDeviceInfo('token')).toEqual({ ...info, model: 'Google Pixel 7 (Pixel 7)' })
  device.modelCode = 'XYZ-1'
  expect(getDeviceInfo('token')).toEqual({ ...info, model: 'XYZ-1' })
})
