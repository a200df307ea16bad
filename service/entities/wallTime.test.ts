import { fromWallTime } from './wallTime'

// The clock is put forward at 2:00 in New York and at 0:00 in Santiago, and back at 3:00 in Auckland.
test.each([
  ['Asia/Kolkata', '2026-03-08T00:30', '2026-03-07T19:00'],
  ['America/New_York', '2026-03-08T01:30', '2026-03-08T06:30'],
  ['America/New_York', '2026-03-08T02:30', '2026-03-08T07:30'],
  ['America/Santiago', '2026-09-06T00:00', '2026-09-06T04:00'],
  ['Pacific/Auckland', '2026-04-05T02:30', '2026-04-04T13:30'],
  ['Pacific/Auckland', '2026-04-05T03:30', '2026-04-04T15:30'],
])('in %s, %s is %s in UTC', (zone, wall, expected) => {
  const time = fromWallTime(Date.parse(`${wall}Z`), zone)
  expect(new Date(time).toISOString().slice(0, 16)).toBe(expected)
})
