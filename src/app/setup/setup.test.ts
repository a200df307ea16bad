import { chunk } from '../../basics/chunk'
import { EventBus } from '../../basics/eventBus'
import { log, logError, warn } from '../../log'
import { readBuildSettings } from '../../platform/buildSettings'
import { crashReporter } from '../../platform/crashReporter/index.node'
import { device } from '../../platform/device/index.node'
import { files } from '../../platform/files'
import { reportMultiWindow } from '../../platform/multiWindow/index.node'
import { orientation } from '../../platform/orientation/index.node'
import { createTimers } from '../../platform/timers/createTimers'
import { installCrashReporting } from './crashReporting'
import { logDbStats } from './logDbStats'
import { installWindowRules } from './multiWindow'

test('log lines become breadcrumbs, of which the newest hundred stay', () => {
  const printed = { ...console }
  installCrashReporting()
  try {
    for (let line = 0; line < 120; line += 1) log('LINE:', line)
    warn('slow')
    logError('API: failed')
    logError(new Error('No label for name=Ann Lee'))
  } finally {
    Object.assign(console, printed)
  }
  const { breadcrumbs } = crashReporter
  expect(breadcrumbs).toHaveLength(100)
  expect(breadcrumbs[0]?.message).toBe('LINE: 23')
  expect(breadcrumbs.at(-1)?.message).toMatch(/^(?!.*Ann).*No label for name=<REDACTED>/)
  expect(breadcrumbs.slice(-4, -1)).toMatchObject([
    { message: 'LINE: 119', category: 'line', level: 'log' },
    { message: 'slow', category: 'app', level: 'warning' },
    { message: 'API: failed', category: 'api', level: 'error' },
  ])
})

test('who develops the app also sees the lines, without their secrets', () => {
  const printed = { ...console }
  const print = jest.fn()
  const failure = new Error('lost')
  Object.assign(console, { log: print })
  Object.assign(globalThis, { __DEV__: true })
  try {
    installCrashReporting()
    log('API:', { token: 'T' }, failure)
  } finally {
    Object.assign(console, printed)
    Object.assign(globalThis, { __DEV__: undefined })
  }
  expect(print.mock.calls).toEqual([['API:', '{"token":"<REDACTED>"}', failure]])
})

test('reports go where the build says, else nowhere', () => {
  const init = jest.spyOn(crashReporter, 'init')
  const printed = { ...console }
  installCrashReporting()
  const settings = readBuildSettings()
  const unset = { ...settings }
  Object.assign(settings, { SENTRY_KEY: 'key', SENTRY_HOST: 'reports.example' })
  installCrashReporting()
  Object.assign(settings, unset)
  Object.assign(console, printed)
  expect(init.mock.calls.map(([{ dsn }]) => dsn)).toEqual([null, 'https://key@reports.example/'])
})

test("the size of each database file is logged; a folder that can't be read stops nothing", async () => {
  const lines = jest.spyOn(console, 'log').mockImplementation(() => {})
  jest.spyOn(files, 'list').mockRejectedValueOnce(new Error('no folder'))
  await logDbStats()
  await files.makeDirectory('/documents/db')
  await files.writeText('/documents/db/TASK.db', 'text')
  await logDbStats()
  const texts = lines.mock.calls.map(([text]) => text)
  lines.mockRestore()
  expect(texts).toEqual([
    "LogDBStats: Getting stats for directory '/documents/db/'",
    'LogDBStats: Error obtaining stats:',
    "LogDBStats: Getting stats for directory '/documents/db/'",
    expect.stringMatching(/^LogDBStats: Found 'TASK.db', size=4, lastModified=20.*Z$/),
  ])
})

test.each([
  ['phone', false, true],
  ['tablet', true, false],
])('a %s turns with its user only when it is a tablet', (_, isTablet, isLocked) => {
  device.isTablet = isTablet
  installWindowRules()
  expect(orientation).toEqual({ isLocked })
})

test('sharing the screen is announced', () => {
  const heard: boolean[] = []
  EventBus.on('config:isInMultiWindowMode:change', (now) => heard.push(now))
  installWindowRules()
  reportMultiWindow(true)
  expect(heard).toContain(true)
})

test.each([
  [[1, 2, 3, 4, 5, 6, 7], 3, [[1, 2, 3], [4, 5, 6], [7]]],
  [[1, 2], undefined, [[1], [2]]],
  [[1, 2], 0, []],
  [undefined, 3, []],
])('chunk(%j, %j)', (list, size, rows) => {
  expect(chunk(list, size)).toEqual(rows)
})

test('background timers take whole delays and end only by their own kind of clearing', () => {
  const countdowns: [id: number, delay: number][] = []
  const stopped: number[] = []
  const { fire, ...timers } = createTimers({
    start: (id, delay) => countdowns.push([id, delay]),
    stop: (id) => stopped.push(id),
  })
  const ran: string[] = []
  const once = timers.setTimeout(() => ran.push('once'), 1500)
  const often = timers.setInterval(() => ran.push('often'), 20)
  const delays = [2763.02, undefined, '7', Number.NaN, -5, Number.POSITIVE_INFINITY]
  for (const delay of delays) timers.setTimeout(() => {}, delay)
  expect(countdowns.map(([, delay]) => delay)).toEqual([1500, 20, 2763, 0, 0, 0, 0, 0])

  timers.clearInterval(once)
  timers.clearTimeout(often)
  for (const id of [once, once, often, often]) fire(id)
  timers.clearInterval(often)
  fire(often)
  expect(ran).toEqual(['once', 'often', 'often'])
  expect(stopped).toEqual([often])
})
