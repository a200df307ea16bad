import type { TaskRecord } from '../../entities/records'
import { Store } from '../../store/Store'
import { placeInCalendars } from './calendarPlaces'

const USER = 'ellen'

/** One that is due on some day of 2030, with its place in the calendar. */
const due = (_id: string, day: number, place?: number) =>
  ({
    _id,
    createdBy: USER,
    assigned: [],
    startAt: null,
    dueAt: { date: new Date(Date.UTC(2030, 0, day)).toISOString(), hasTime: true },
    schedule: place === undefined ? {} : { [USER]: { dueAtListPosition: place } },
  }) as unknown as TaskRecord

const place = (held: TaskRecord[], moved: TaskRecord[]) => {
  const store = new Store(null)
  for (const task of [...held, ...moved]) store.put('TASK', task)
  const scheduled = moved.map((task) => ({ task, before: null, userIds: [USER] }))
  const schedules = placeInCalendars(store, scheduled)
  return moved.map(({ _id }) => schedules.get(_id)?.[USER]?.dueAtListPosition)
}

test.each([
  ['into an empty calendar', [], [3, 1, 2], [2048, 0, 1024]],
  ['before all', [due('a', 9, 100)], [2, 1], [-924, -1948]],
  ['behind all', [due('a', 1, 100)], [2, 3], [1124, 2148]],
  ['around another', [due('a', 5, 0)], [9, 1], [1024, -1024]],
  ['between two', [due('a', 1, 0), due('b', 9, 3)], [3, 2], [2, 1]],
])('tasks that move together are placed by their dates, %s', (_, held, days, expected) => {
  const moved = days.map((day, at) => due(`moved ${at}`, day))
  expect(place(held, moved)).toEqual(expected)
})

test('hundreds find room between two others', () => {
  const moved = Array.from({ length: 400 }, (_, at) => due(`moved ${at}`, 2 + at / 400))
  const places = place([due('a', 1, 0), due('b', 9, 1024)], moved) as number[]
  expect(places).toEqual([...places].sort((a, b) => a - b))
  expect(new Set([0, ...places, 1024]).size).toBe(402)
})
