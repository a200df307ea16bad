import { redact, redactUrl } from './log'

test('secrets are hidden at any depth', () => {
  const record = { code: 'C', list: [{ token: 't', name: 'n' }], deviceId: 'd', at: null }
  const hidden = {
    code: 'C',
    list: [{ token: '<REDACTED>', name: 'n' }],
    deviceId: '<REDACTED>',
    at: null,
  }
  expect(redact(record)).toEqual(hidden)
})

test.each([
  [
    'https://sns/unregister-device-notifications/a%2Fb',
    'https://sns/unregister-device-notifications/<REDACTED>',
  ],
  ['https://sns/devices/abc?t=1', 'https://sns/devices/<REDACTED>?t=1'],
  [
    'https://auth/google-contacts-callback?state=1&code=x',
    'https://auth/google-contacts-callback?state=1&code=<REDACTED>',
  ],
  ['https://api/v2/tasks/1?zipcode=1', 'https://api/v2/tasks/1?zipcode=1'],
])('%s', (url, shown) => {
  expect(redactUrl(url)).toBe(shown)
})
