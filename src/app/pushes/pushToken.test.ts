import { device } from '../../platform/device/index.node'
import { pushDevice } from '../../platform/push/index.node'
import { getNotificationToken } from './pushToken'

test('the token is the current one, else the first that comes', async () => {
  pushDevice.token = 'T1'
  expect(await getNotificationToken()).toBe('T1')

  pushDevice.token = null
  const waiting = getNotificationToken()
  await new Promise(setImmediate)
  pushDevice.refreshToken('T2')
  pushDevice.refreshToken('T3')
  expect(await waiting).toBe('T2')
})

test('iOS has a token of its own', async () => {
  device.systemName = 'ios'
  pushDevice.apnsToken = 'APNS'
  expect(await getNotificationToken()).toBe('APNS')
  device.systemName = 'android'
})

test('a push service that fails says so', async () => {
  pushDevice.token = new Error('no service')
  await expect(getNotificationToken()).rejects.toThrow('no service')
})
