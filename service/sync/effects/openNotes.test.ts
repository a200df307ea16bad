import { documentId } from '../../demo/documents'
import { taskId } from '../../demo/taskId'
import type { TaskRecord } from '../../entities/records'
import { TestClient, update } from '../../testing/TestClient'
import { testService } from '../../testing/testService'

const service = testService()
const board = documentId('autumn')
const chair = taskId('autumn', 'Sketch the reading chair')

const HOUR = 60 * 60_000

type End = (ellen: TestClient, priya: TestClient) => Promise<unknown>

const changeBoard = (ellen: TestClient, build: Parameters<typeof update>[2]) =>
  ellen.send(update('PROJECT', board, build))

test.each<[string, End, isFree: boolean]>([
  [
    'taken off the board',
    (ellen, { userId }) =>
      changeBoard(ellen, (patches) => patches.removeByObject('members', { userId })),
    true,
  ],
  [
    'may only read by now',
    (ellen, { userId }) =>
      changeBoard(ellen, (patches) =>
        patches.updateByObject('members', { userId }, 'permissionGroup', 'READ_ONLY'),
      ),
    true,
  ],
  [
    'has deleted their account',
    async (_, priya) => {
      await priya.call('POST', '/api/v2/request-delete-account')
      const token = service.findInLog(/to delete your account, enter the code (\S+)/)
      await priya.call('POST', '/api/v2/delete-account', { token })
    },
    true,
  ],
  ['has signed out', (_, priya) => priya.call('POST', '/auth/logout'), true],
  [
    'has been silent for a day, as a lost phone is',
    async () => service.running.setClockAhead(25 * HOUR),
    true,
  ],
  [
    'not for who still sends something now and then',
    async (_, priya) => {
      service.running.setClockAhead(20 * HOUR)
      await priya.send(update('USER', priya.userId, (patches) => patches.update('fullname', 'Pri')))
      service.running.setClockAhead(30 * HOUR)
    },
    false,
  ],
  [
    'not for who is on a board with a new name',
    (ellen) => changeBoard(ellen, (patches) => patches.update('name', 'Winter')),
    false,
  ],
])('open notes are given back for somebody who can’t: %s', async (_, end, isFree) => {
  const ellen = await TestClient.signIn(service.running)
  const priya = await TestClient.signIn(service.running, 'priya@tovra.test')
  const lock = update('TASK', chair, (patches) =>
    patches.update('userIdEditingTinymceNotes', priya.userId),
  )
  await priya.send(lock)
  await end(ellen, priya)
  const { body } = await ellen.call('GET', `/api/v2/tasks?taskIds[]=${chair}`)
  const [task] = body.tasks as (TaskRecord & { userIdEditingTinymceNotes: string | null })[]
  expect(task?.userIdEditingTinymceNotes).toBe(isFree ? null : priya.userId)
})
