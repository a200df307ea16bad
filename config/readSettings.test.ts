import debug from './debug.json'
import { readSettings } from './readSettings'
import { refuseDebugRelease } from './refuseDebugRelease'

test('a debug build speaks to the local service, or to the one that the variables name', () => {
  expect(readSettings({})).toEqual(debug)
  const settings = readSettings({ SERVICE_HOST_API: 'http://localhost:1/api', ENV: 'x' })
  expect(settings).toEqual({ ...debug, SERVICE_HOST_API: 'http://localhost:1/api' })
  const onPhone = readSettings({ DEBUG_SERVICE: '192.168.1.20:4400' })
  expect(onPhone).toMatchObject({
    SERVICE_HOST_AUTH: 'http://192.168.1.20:4400/auth',
    PUBNUB_ORIGIN: '192.168.1.20:4400',
  })
})

test('a release for phones is refused the settings of the debug build', () => {
  const release = { NODE_ENV: 'production' }
  expect(() => refuseDebugRelease(release, ['expo', 'export:embed'])).toThrow('A release needs')
  expect(() => refuseDebugRelease(release, ['expo', 'run:android'])).toThrow('A release needs')
  refuseDebugRelease(release, ['expo', 'export'])
  refuseDebugRelease({ NODE_ENV: 'development' }, ['expo', 'run:android'])
})

test('any other build fails until it is told its service', () => {
  const variables = Object.fromEntries(Object.keys(debug).map((name) => [name, `${name} value`]))
  const complete = { ...variables, APP_ENV: 'beta' }
  expect(readSettings(complete)).toEqual({ ...variables, ENV: 'beta' })
  expect(() => readSettings({ ...complete, SERVICE_HOST_API: '' })).toThrow(
    'A beta build needs the variables SERVICE_HOST_API',
  )
  expect(() => readSettings({ APP_ENV: 'production' })).toThrow('APP_ENV is "production"')
})
