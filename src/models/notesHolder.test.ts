import { getNotesHolder } from './notesHolder'
import { TaskClient } from './testing/TaskClient'

const HOUR = 60 * 60 * 1000

test.each<[string, hoursAgo: number | null, holder: string | null]>([
  ['bo', 20, 'bo'],
  ['bo', 25, null],
  ['bo', null, 'bo'],
  ['me', 25, 'me'],
])('notes that %s has open, who was last active %s hours ago, are held by %s', (...given) => {
  const [userId, hoursAgo, holder] = given
  const lastActiveAt = hoursAgo ? new Date(Date.now() - hoursAgo * HOUR).toISOString() : undefined
  const client = new TaskClient({ TASK: { task: { userIdEditingTinymceNotes: userId } } })
  client.hold({ USER: { bo: {} } })
  client.get('USER', userId).set({ lastActiveAt })
  expect(getNotesHolder(client.task, client.entityManager)).toBe(holder)
})
