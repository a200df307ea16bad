import debug from './debug.json'
import { readSettings } from './readSettings'

test('a debug build speaks to the local service, or to the one that the variables name', () => {
  expect(readSettings({})).toEqual(debug)
  const settings = readSettings({ SERVICE_HOST_API: 'http://localhost:1/api', ENV: 'x' })
  expect(settings).toEqual({ ...debug, SERVICE_HOST_API: 'http://localhost:1/api' })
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
