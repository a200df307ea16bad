import { isRefusal } from './isRefusal'

const DENIED = { error: { code: 'PERMISSION_DENIED' } }

test.each<[status: number, body: object | null, expected: boolean]>([
  [403, DENIED, true],
  [403, { error: { results: {} } }, true],
  [403, null, false],
  [403, { message: 'Forbidden' }, false],
  [403, { error: 'Forbidden' }, false],
  [403, { error: { code: 403, message: 'Forbidden' } }, false],
  [400, { error: { code: 'MIN_VERSION' } }, false],
  [400, { error: { code: 'CLIENT_NOT_REGISTERED' } }, false],
  [408, DENIED, false],
  [429, DENIED, false],
  [500, DENIED, false],
  [200, DENIED, false],
])(
  'only the service refuses something, and not for the moment (%i %j)',
  (status, body, expected) => {
    expect(isRefusal({ status, body })).toBe(expected)
  },
)
