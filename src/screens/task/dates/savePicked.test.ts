/** @jest-environment ./scripts/timeZoneEnvironment.js */

import { pick, show, stored, ZONES } from '../../../models/testing/marchDates'
import { TaskClient } from '../../../models/testing/TaskClient'
import type { PickedDate } from '../../../ui/dates/dateTimeDialogValue'
import { readFrequency } from './repeatChoice'
import { savePickedDay, savePickedTime } from './savePicked'

declare const setTimeZone: (zone: string) => void

describe.each(ZONES)('in %s', (zone) => {
  beforeAll(() => setTimeZone(zone))

  // What the dialog began with, what others have made of it, what the user picks, and what comes out.
  test.each([
    ['day', '12 17:33', '12 17:33', '14 17:35', '14 17:33'],
    ['day', '12', '12 09:00', '14', '14 09:00'],
    ['day', '12', '13', '12', '13'],
    ['day', undefined, '13', '12', '12'],
    ['day', '12 17:30', undefined, '14 17:30', '14 17:30'],
    ['time', '12', '13', '12 08:15', '13 08:15'],
    ['time', '12', '13 09:00', '12', '13 09:00'],
    ['time', '12 17:30', '13 17:30', '12', '13'],
    ['time', '12', undefined, '12 08:15', '12 08:15'],
    ['time', '12', undefined, '12', undefined],
    // The wheels have steps of five minutes.
    ['time', '12 10:32', '12 10:32', '12 10:35', '12 10:32'],
    ['time', '12 23:59', '12 23:59', '12 23:55', '12 23:59'],
    ['time', '12 10:32', '12 10:32', '12 10:40', '12 10:40'],
  ])('the %s of %s, by now %s, picked as %s, is %s', (part, opened, held, picked, expected) => {
    const { entityManager, task } = new TaskClient({
      USER: { me: {} },
      TASK: { task: { dueAt: stored(held) } },
    })
    const place = { task, name: 'dueAt', entityManager } as const
    const [before, choice] = [stored(opened), pick(picked) as PickedDate]
    if (part === 'day') savePickedDay(place, choice, before)
    else if (before) savePickedTime(place, choice, before)
    expect(show(task.get('dueAt'))).toBe(expected)
  })
})

test('the number of a rule is one from 1 to 99, or not there yet', () => {
  expect(['', '0', '07', '-5', 'x', '120'].map(readFrequency)).toEqual([
    '',
    '1',
    '7',
    '1',
    '1',
    '99',
  ])
})
