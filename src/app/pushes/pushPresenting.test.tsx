import { presentNotification } from './pushPresenting'

/** The half of the notification package that runs on an Android phone. */
const mockTray = {
  shown: [] as object[],
  displayNotification: async (notification: object) => {
    mockTray.shown.push(notification)
  },
  addListener() {},
  removeListeners() {},
}

jest.mock('../../platform/push', () => jest.requireActual('../../platform/push/index.ts'))
jest.mock('@react-native-firebase/app', () => ({ getApps: () => [] }))
jest.mock('@react-native-firebase/messaging', () => ({}))
jest.mock('react-native/Libraries/TurboModule/TurboModuleRegistry', () => {
  const registry = jest.requireActual('react-native/Libraries/TurboModule/TurboModuleRegistry')
  const find = (name: string) => (name === 'NotifeeApiModule' ? mockTray : registry.get(name))
  return { ...registry, get: find, getEnforcing: find }
})

test('an Android phone shows a notification and the summary of its group', async () => {
  presentNotification({ notificationId: 'N1', message: 'Ann wrote', link: 'task://T1' })
  await new Promise(setImmediate)
  const android = { groupId: 'brisko_general', channelId: 'brisko' }
  expect(mockTray.shown).toMatchObject([
    { id: 'brisko_general', android: { ...android, groupSummary: true } },
    { id: 'N1', title: 'Ann wrote', data: { link: 'task://T1' }, android },
  ])
})
