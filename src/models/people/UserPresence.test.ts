/** @jest-environment ./scripts/timeZoneEnvironment.js */
import { ServerTime } from '../../basics/serverTime'
import { TestClient } from '../../entities/testing/TestClient'
import { i18n } from '../../i18n/i18n'
import { listPatches } from '../../sync/messages'
import { UserModel } from './UserModel'
import { UserPresence } from './UserPresence'
import type { UserAttributes } from './userAttributes'

declare const setTimeZone: (zone: string) => void

jest.spyOn(console, 'log').mockReturnValue()

const setNow = (now: string) => jest.useFakeTimers({ now: new Date(now) })

afterEach(() => {
  ServerTime.storeLocalServerTimeDifference(0)
  jest.useRealTimers()
})

const createUser = (attributes: Partial<UserAttributes> = {}) =>
  new UserModel({ lastActiveAt: '2024-05-01T10:00:00.000Z', ...attributes })

test.each<[string, Partial<UserAttributes>, string]>([
  ['10:14:59.900', {}, 'ONLINE'],
  ['10:14:59.900', { presenceStatusType: 'AWAY' }, 'AWAY'],
  ['10:15:00.000', { presenceStatusType: 'AWAY' }, 'OFFLINE'],
  ['10:00:00.000', { lastActiveAt: undefined }, 'OFFLINE'],
])('at %s a user with %j is %s', (time, attributes, status) => {
  // The device's own clock is an hour ahead of the server's.
  setNow(`2024-05-01T1${Number(time[1]) + 1}${time.slice(2)}Z`)
  ServerTime.storeLocalServerTimeDifference(60 * 60 * 1000)
  const presence = new UserPresence({ user: createUser(attributes) })
  expect(presence.getStatus()).toBe(status)
  expect([presence.isOnline(), presence.isOffline()]).toEqual([
    status === 'ONLINE',
    status === 'OFFLINE',
  ])
  presence.destroy()
})

test('one call or two tell that a silent user has gone offline, none without need', () => {
  setNow('2024-05-01T10:05:30.400Z')
  const user = createUser()
  const seen: string[] = []
  const presence = new UserPresence({ user, onStatusChange: () => seen.push(presence.getStatus()) })
  jest.advanceTimersByTime(568_999)
  expect(seen).toEqual([])
  jest.advanceTimersByTime(10_000)
  expect(seen).toEqual(['ONLINE', 'OFFLINE'])
  expect(jest.getTimerCount()).toBe(0)

  user.set('lastActiveAt', ServerTime.timestamp())
  presence.resetStatusTimeout()
  expect(jest.getTimerCount()).toBe(1)
  user.set('presenceStatusType', 'BUSY')
  presence.resetStatusTimeout()
  expect(jest.getTimerCount()).toBe(0)
  user.set('presenceStatusType', 'ONLINE')
  presence.resetStatusTimeout()
  presence.destroy()
  expect(jest.getTimerCount()).toBe(0)
  expect(() => new UserPresence({} as { user: UserModel })).toThrow('Must specify opts.user')
})

test('a status is shown by its text, or by its name', async () => {
  setNow('2024-05-01T10:00:00.000Z')
  await i18n.changeLanguage('en')
  const { t } = i18n
  const user = createUser({ presenceStatusType: 'AWAY', presenceStatusText: '' })
  const presence = new UserPresence({ user })
  expect([presence.getStatusText(t), presence.getStatusColor()]).toEqual(['Away', '#ffa831'])
  user.set('presenceStatusText', 'In the woods')
  expect(presence.getStatusText(t)).toBe('In the woods')
  const clearTypes = Object.values(UserPresence.STATUS_CLEAR_TYPES)
  expect(clearTypes.map((type) => UserPresence.getStatusClearTypeLabel(t, type))).toEqual([
    'Never',
    '30 minutes',
    '1 hour',
    'Today',
    'This week',
    'Custom',
  ])
})

describe.each(['America/Los_Angeles', 'UTC', 'Asia/Tokyo'])('in %s', (zone) => {
  beforeAll(() => setTimeZone(zone))

  const local = (...parts: [number, number, number, number, number, number, number]) =>
    new Date(...parts).toISOString()

  test('a status ends by the user’s calendar, also where the clock is wrong', () => {
    // A Wednesday
    setNow(local(2024, 4, 15, 10, 17, 42, 5))
    const endOf = (...options: Parameters<typeof UserPresence.calculateStatusClearAt>) =>
      UserPresence.calculateStatusClearAt(...options)?.toISOString()
    expect(endOf('HALF_HOUR')).toBe(local(2024, 4, 15, 10, 47, 0, 5))
    expect(endOf('ONE_HOUR')).toBe(local(2024, 4, 15, 11, 17, 0, 5))
    expect(endOf('TODAY')).toBe(local(2024, 4, 15, 23, 59, 59, 999))
    expect(endOf('THIS_WEEK')).toBe(local(2024, 4, 19, 23, 59, 59, 999))
    expect(endOf('CUSTOM', '2024-05-20T10:00:00+02:00')).toBe('2024-05-20T08:00:00.000Z')
    expect([endOf('CUSTOM'), endOf('NEVER', null)]).toEqual([undefined, undefined])
    // The service ends it, so a device that is two hours slow must not name a time that has passed.
    ServerTime.storeLocalServerTimeDifference(-2 * 60 * 60 * 1000)
    expect(endOf('HALF_HOUR')).toBe(local(2024, 4, 15, 12, 47, 0, 5))
  })
})

test('a status for today outlasts the hour that comes twice', () => {
  // At midnight, clocks go back there.
  setTimeZone('America/Santiago')
  setNow('2024-04-06T15:00:00.000Z')
  const end = UserPresence.calculateStatusClearAt('TODAY')
  expect(end?.toISOString()).toBe('2024-04-07T03:59:59.999Z')
})

test('only what differs of a status is sent', async () => {
  const client = new TestClient()
  await client.start()
  const { entityManager } = client
  const user = entityManager.addEntity({ entityType: 'USER', attributes: {}, sendToServer: false })
  const sent = () =>
    client.messages
      .slice(-1)
      .flatMap(listPatches)
      .map(({ path, value }) => [path.replace('/presenceStatus', ''), value])
  user.clearPresenceStatus(entityManager)
  expect(sent()).toEqual([['ClearAt', null]])
  const status = {
    statusType: 'BUSY',
    statusText: 'Busy',
    statusClearType: 'CUSTOM',
    statusClearAt: '2024-05-20T10:00:00+02:00',
  } as const
  user.updateStatus(entityManager, status)
  expect(sent()).toEqual([
    ['Type', 'BUSY'],
    ['Text', 'Busy'],
    ['ClearType', 'CUSTOM'],
    ['ClearAt', '2024-05-20T08:00:00.000Z'],
  ])
  user.updateStatus(entityManager, { ...status, statusText: '' })
  expect(sent()).toEqual([['Text', '']])
  user.updateStatus(entityManager, { ...status, statusText: '' })
  expect(client.messages).toHaveLength(3)
  await client.written()
})
