import { type PushEvent, push } from '../../platform/push'
import { getPayloadData } from './pushUtils'

type Press = (pressed: { push: string }) => void

const payload = { linkId: 'task://T1', notificationId: 'N1' }
const text = JSON.stringify({ aps: { alert: 'Ann wrote', payload } })

/** What the user has pressed, and who hears of it. */
const mockPhone = { first: [text], listeners: [] as Press[] }

jest.mock('../../platform/push', () => jest.requireActual('../../platform/push/index.ts'))
jest.mock('../../platform/device', () => ({ device: { systemName: 'ios' } }))
jest.mock('expo', () => ({
  requireOptionalNativeModule: () => ({
    takeFirst: async () => mockPhone.first.pop() ?? null,
    addListener: (_event: 'press', listener: Press) => mockPhone.listeners.push(listener),
  }),
}))
jest.mock('@react-native-firebase/app', () => ({ getApps: () => [] }))
jest.mock('@react-native-firebase/messaging', () => ({}))
jest.mock('react-native-notify-kit', () => ({
  __esModule: true,
  default: {
    onForegroundEvent() {},
    onBackgroundEvent() {},
    getInitialNotification: async () => null,
  },
}))

test('a push that is pressed on an iPhone tells where it leads, also when it starts the app', async () => {
  const opened = { link: 'task://T1', notificationId: 'N1', message: 'Ann wrote', opened: true }
  expect(getPayloadData((await push.getLaunchNotification()) ?? {})).toMatchObject(opened)
  expect(await push.getLaunchNotification()).toBeNull()

  const events: PushEvent[] = []
  push.onNotification(async (event) => void events.push(event))
  for (const hear of mockPhone.listeners) hear({ push: text })
  expect(events.map(getPayloadData)).toMatchObject([opened])
})
