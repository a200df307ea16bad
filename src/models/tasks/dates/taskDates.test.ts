/** @jest-environment ./scripts/timeZoneEnvironment.js */
import type { EntityManager } from '../../../entities/EntityManager'
import { applyPatches } from '../../../entities/patchEngine'
import { pick, show, stored, ZONES } from '../../testing/marchDates'
import { TaskModel } from '../TaskModel'
import { generateUpdateDueAtPatches, generateUpdateStartAtPatches } from './taskDates'

declare const setTimeZone: (zone: string) => void

/** Without a user there is no calendar to place the task in. */
const entityManager = { user: null } as EntityManager

type Dates = { startAt?: string; dueAt?: string }

/** The dates of a task that had those of `before`, after one of them has been set. */
function setDate(before: Dates, { startAt, dueAt }: Dates): Dates {
  const task = new TaskModel({ startAt: stored(before.startAt), dueAt: stored(before.dueAt) })
  const patches = startAt
    ? generateUpdateStartAtPatches(task, { startAt: pick(startAt), entityManager })
    : generateUpdateDueAtPatches(task, { dueAt: pick(dueAt ?? ''), entityManager })
  applyPatches(task, patches)
  return { startAt: show(task.get('startAt')), dueAt: show(task.get('dueAt')) }
}

const TABLE: [string, Dates, Dates, Dates][] = [
  ['a whole day stays the day that was picked', {}, { startAt: '10' }, { startAt: '10' }],
  [
    'the first date takes the time of the other',
    { dueAt: '12 17:30' },
    { startAt: '11' },
    { startAt: '11 17:30', dueAt: '12 17:30' },
  ],
  [
    'a whole day pulls the other along',
    { dueAt: '12' },
    { startAt: '14' },
    { startAt: '14', dueAt: '14' },
  ],
  [
    'a due date that is pulled along keeps its time of day',
    { startAt: '10 08:00', dueAt: '12 17:30' },
    { startAt: '14 09:00' },
    { startAt: '14 09:00', dueAt: '14 17:30' },
  ],
  [
    'unless that would be before the start',
    { startAt: '10 08:00', dueAt: '12 17:30' },
    { startAt: '14 18:00' },
    { startAt: '14 18:00', dueAt: '14 18:00' },
  ],
  [
    'a start that is pulled along keeps its time of day',
    { startAt: '10 09:00', dueAt: '12 17:30' },
    { dueAt: '08 17:30' },
    { startAt: '08 09:00', dueAt: '08 17:30' },
  ],
  [
    'a whole day that gets a time begins at midnight',
    { startAt: '09', dueAt: '12' },
    { startAt: '10 21:00' },
    { startAt: '10 21:00', dueAt: '12 00:00' },
  ],
  [
    'a due date of the same day cannot begin before the start',
    { startAt: '09', dueAt: '12' },
    { startAt: '12 08:00' },
    { startAt: '12 08:00', dueAt: '12 08:00' },
  ],
  [
    'a timed start becomes the whole day of the due date',
    { startAt: '12 09:00', dueAt: '13 09:00' },
    { dueAt: '12' },
    { startAt: '12', dueAt: '12' },
  ],
  [
    'a timed start after the new day becomes that day',
    { startAt: '10 09:00', dueAt: '13 09:00' },
    { dueAt: '08' },
    { startAt: '08', dueAt: '08' },
  ],
]

describe.each(ZONES)('in %s', (zone) => {
  beforeAll(() => setTimeZone(zone))

  test.each(TABLE)('%s', (_, before, change, after) => {
    expect(setDate(before, change)).toEqual(after)
  })

  test('whatever is set, both dates are of its kind and the start comes first', () => {
    const all = ['11', '12', '13'].flatMap((day) => [day, `${day} 00:00`, `${day} 23:30`])
    const isRange = (startAt: string, dueAt: string) =>
      startAt.length === dueAt.length && startAt <= dueAt
    const ranges = all.flatMap((startAt) =>
      all.filter((dueAt) => isRange(startAt, dueAt)).map((dueAt) => ({ startAt, dueAt })),
    )
    const broken = ranges.flatMap((before) =>
      all.flatMap((date) =>
        (['startAt', 'dueAt'] as const).flatMap((name) => {
          const after = setDate(before, { [name]: date })
          const isRight = after[name] === date && isRange(after.startAt ?? '', after.dueAt ?? '')
          return isRight ? [] : [{ before, name, date, after }]
        }),
      ),
    )
    expect(broken).toEqual([])
  })
})
