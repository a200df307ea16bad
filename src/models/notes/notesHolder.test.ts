import { Store } from '../../basics/disk/store'
import { TaskClient } from '../testing/TaskClient'
import { getNotesHolder, rememberNotesHolder } from './notesHolder'

const MINUTE = 60_000

type Step = [userId: string | null, minutes: number]

afterEach(() => void jest.useRealTimers())

test.each<[string, Step[], holder: string | null]>([
  ['for less than half an hour', [['bo', 29]], 'bo'],
  ['for half an hour', [['bo', 30]], null],
  ['by the user themself', [['me', 90]], 'me'],
  [
    'anew by somebody else',
    [
      ['bo', 20],
      ['ann', 20],
    ],
    'ann',
  ],
  [
    'anew after a pause',
    [
      ['bo', 20],
      [null, 1],
      ['bo', 20],
    ],
    'bo',
  ],
])('notes that are held %s, also over a restart', async (_, steps, holder) => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] })
  const { task, entityManager } = new TaskClient({ TASK: { task: {} } })
  for (const [userId, minutes] of steps) {
    task.set('userIdEditingTinymceNotes', userId)
    rememberNotesHolder(task)
    jest.setSystemTime(Date.now() + minutes * MINUTE)
    await new Promise((resolve) => Store.whenWritten(() => resolve(null)))
    await new Promise((resolve) => Store.setup(resolve))
    // Whoever looks at them begins no new time.
    rememberNotesHolder(task)
  }
  expect(getNotesHolder(task, entityManager)).toBe(holder)
})
