import { getChosen, reduceStatus, type StatusAction, startStatus } from './statusReducer'

const run = (...actions: StatusAction[]) => actions.reduce(reduceStatus, startStatus(null))

const meeting: StatusAction = {
  type: 'setSuggestedStatus',
  payload: { statusType: 'BUSY', statusText: 'In a meeting', statusClearType: 'ONE_HOUR' },
}
const custom: StatusAction = { type: 'setStatusClearType', payload: 'CUSTOM' }
const day: StatusAction = { type: 'setClearAtDate', payload: new Date(2027, 2, 4, 9, 30) }
const time: StatusAction = { type: 'setClearAtTime', payload: new Date(2026, 0, 1, 17, 45) }

test('an end of the user’s own is the picked day at the picked time', () => {
  const picking = run(meeting, custom)
  expect(picking.showCustomStatusDateModal).toBe(true)
  const both = run(meeting, custom, day, { type: 'hideClearAtDateModal' })
  expect([both.showCustomStatusDateModal, both.showCustomStatusTimeModal]).toEqual([false, true])
  const done = [both, time, { type: 'setStatusClearAt' } as const]
  const end = (done.slice(1) as StatusAction[]).reduce(reduceStatus, both)
  expect(new Date(end.statusClearAt ?? '')).toEqual(new Date(2027, 2, 4, 17, 45))
  expect(end.showCustomStatusTimeModal).toBe(false)
})

test('a dialog that is cancelled leaves no end, and another way to end drops the held one', () => {
  const cancelled = run(meeting, custom, day, { type: 'setStatusClearAt' })
  expect(cancelled).toMatchObject({ statusClearType: 'CUSTOM', statusClearAt: null })
  const held = run(custom, day, time, { type: 'setStatusClearAt' })
  expect(reduceStatus(held, custom).statusClearAt).toBe(held.statusClearAt)
  expect(reduceStatus(held, meeting).statusClearAt).toBeNull()
  expect(reduceStatus(held, { type: 'clearStatus' })).toMatchObject({
    statusType: 'ONLINE',
    statusText: '',
    statusClearType: 'NEVER',
    statusClearAt: null,
  })
})

const [earlier, later] = ['2027-03-04T09:59:00.000Z', '2027-03-04T12:00:00.000Z'] as const

test.each([
  ['stays', {}, later, new Date(later)],
  ['that has passed is found anew', {}, earlier, null],
  ['stays as the user has picked it', { statusClearType: 'CUSTOM' }, earlier, new Date(earlier)],
] as const)('an end that is held %s when the status is saved', (_, picked, statusClearAt, end) => {
  jest.useFakeTimers({ now: new Date('2027-03-04T10:00:00.000Z') })
  expect(getChosen({ ...run(meeting), ...picked, statusClearAt }).statusClearAt).toEqual(end)
  jest.useRealTimers()
})
