/** @jest-environment ./scripts/timeZoneEnvironment.js */
import { pass, type TestApp, TestDevice } from '../../testing/TestDevice'
import { TestServer } from '../../testing/TestServer'

/** Given by the environment. */
declare const setTimeZone: (zone: string) => void

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.clearAllTimers())

const LONDON = 'Europe/London'
const TOKYO = 'Asia/Tokyo'
const DENVER = 'America/Denver'

/** What the service knows after each start of a device, or return to its app, in a zone. */
async function follow(
  held: string | null,
  steps: [device: string, does: 'starts' | 'returns', zone: string][],
): Promise<unknown[]> {
  const server = new TestServer({ _id: 'U1', version: 1, fullname: 'Ann', timezone: held })
  const devices = new Map<string, TestDevice>()
  const apps = new Map<string, TestApp>()
  const known: unknown[] = []
  for (const [name, does, zone] of steps) {
    const device = devices.get(name) ?? new TestDevice(server)
    devices.set(name, device)
    device.signIn()
    setTimeZone(zone)
    if (does === 'starts') apps.set(name, await device.start())
    else apps.get(name)?.controller.checkSequenceNumber()
    await pass(2000)
    known.push(server.find('USER', 'U1')?.timezone)
  }
  return known
}

test('the zone of the device that has come to another one counts, and no two undo each other’s', async () => {
  const known = await follow(null, [
    ['phone', 'starts', LONDON],
    ['laptop', 'starts', DENVER],
    ['phone', 'returns', LONDON],
    ['phone', 'starts', LONDON],
    ['phone', 'returns', TOKYO],
    ['laptop', 'returns', DENVER],
    ['laptop', 'starts', DENVER],
    ['phone', 'starts', LONDON],
  ])
  expect(known).toEqual([LONDON, DENVER, DENVER, DENVER, TOKYO, TOKYO, TOKYO, LONDON])
})

test('a device that doesn’t know where it is counts only where none does', async () => {
  const known = await follow(null, [
    // What browsers make of these two: nothing, and "Etc/Unknown".
    ['browser', 'starts', 'No/Where'],
    ['phone', 'starts', LONDON],
    ['browser', 'returns', ''],
    ['other browser', 'starts', 'UTC'],
    // It has shown its zone for a moment, which is no journey when it does so again.
    ['other browser', 'returns', DENVER],
    ['other browser', 'returns', 'UTC'],
    ['phone', 'returns', TOKYO],
    ['other browser', 'returns', DENVER],
  ])
  expect(known).toEqual(['UTC', LONDON, LONDON, LONDON, DENVER, DENVER, TOKYO, TOKYO])
})
