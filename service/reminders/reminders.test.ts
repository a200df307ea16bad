import { documentId } from '../demo/documents'
import { taskId } from '../demo/taskId'
import type { EntityRecord } from '../entities/records'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()
const chair = taskId('autumn', 'Sketch the reading chair')
const HOUR = 3_600_000

let ellen: TestClient
let aiko: TestClient

beforeEach(async () => {
  ellen = await TestClient.signIn(service.running)
  aiko = await TestClient.signIn(service.running, 'aiko@tovra.test')
})

const inHours = (hours: number) => new Date(Date.now() + hours * HOUR).toISOString()

async function getReminders(): Promise<EntityRecord[]> {
  const { notifications } = await aiko.getInitialData()
  return notifications.filter(({ type }: EntityRecord) => type === 'REMINDER')
}

const setDueAt = (date: string | null, hasTime = true) =>
  ellen.send(update('TASK', chair, (patches) => patches.update('dueAt', date && { date, hasTime })))

/** As a client makes it beside a date. */
const remindAiko = (attributes: object) =>
  create('DATE_REMINDER', {
    type: 'TASK_DUE',
    entityId: chair,
    userId: aiko.userId,
    createdBy: aiko.userId,
    remindBeforeDuration: 10,
    remindBeforeType: 'MINUTES',
    remindBeforeAtTime: null,
    ...attributes,
  })

test('reminders come at their time, also after a restart, and once', async () => {
  const owner = { userId: aiko.userId, createdBy: aiko.userId }
  const remindAt = { date: inHours(2), hasTime: true }
  await setDueAt(inHours(4))
  const { results } = await aiko.send(
    create('REMINDER', { ...owner, taskId: chair, remindAt, notes: 'Bring tape' }),
    remindAiko({ remindAt: inHours(3.8) }),
  )
  expect(results).toEqual([200, 200])
  service.running.setClockAhead(HOUR)
  expect(await getReminders()).toEqual([])

  const running = await service.restart()
  aiko.moveTo(running)
  running.setClockAhead(2.1 * HOUR)
  expect(await getReminders()).toMatchObject([{ data: { taskId: chair, notes: 'Bring tape' } }])
  running.setClockAhead(5 * HOUR)
  running.setClockAhead(6 * HOUR)
  expect(await getReminders()).toMatchObject([
    { data: { reminderData: { type: 'TASK_DUE', remindBeforeDuration: 10 } } },
    {},
  ])
})

test('a whole day reminds at the user’s usual time, and may be deleted without any right', async () => {
  await aiko.send(update('USER', aiko.userId, (p) => p.update('timezone', 'America/New_York')))
  const day = Math.floor(Date.now() / (24 * HOUR) + 2) * 24 * HOUR
  const remindAt = { date: new Date(day).toISOString(), hasTime: false }
  const owner = { userId: aiko.userId, createdBy: aiko.userId }
  const remind = (_id: string, notes: string) =>
    create('REMINDER', { _id, ...owner, taskId: chair, remindAt, notes })
  await aiko.send(remind('tape', 'Bring tape'), remind('glue', 'Bring glue'))

  const member = { userId: aiko.userId }
  await ellen.send(
    update('PROJECT', documentId('autumn'), (patches) =>
      patches.updateByObject('members', member, 'permissionGroup', 'READ_ONLY'),
    ),
  )
  const { results } = await aiko.send(
    update('REMINDER', 'glue', (patches) => patches.update('notes', 'Bring nails')),
    update('REMINDER', 'glue', (patches) => patches.update('deleted', true)),
  )
  expect(results).toEqual([403, 200])

  // Nine in the morning is 13:00 in summer there and 14:00 in winter.
  service.running.setClockAhead(day + 12.9 * HOUR - Date.now())
  expect(await getReminders()).toEqual([])
  service.running.setClockAhead(day + 14.1 * HOUR - Date.now())
  expect(await getReminders()).toMatchObject([{ data: { notes: 'Bring tape' } }])
})

test('a date reminder goes with its date, in the time zone of its user', async () => {
  await aiko.send(update('USER', aiko.userId, (p) => p.update('timezone', 'America/New_York')))
  await setDueAt('2030-07-10T15:00:00.000Z')
  const reminder = remindAiko({ remindAt: '2030-07-10T14:50:00.000Z' })
  const { _id: id } = reminder.data.attributes as { _id: string }
  await aiko.send(reminder)
  const read = async () =>
    (await aiko.call('GET', `/api/v2/date-reminders/${id}`)).body?.dateReminders?.[0]

  await setDueAt('2030-07-12T15:00:00.000Z')
  expect(await read()).toMatchObject({ remindAt: '2030-07-12T14:50:00.000Z', processed: false })
  await aiko.send(
    update('DATE_REMINDER', id, (patches) => patches.update('remindBeforeType', 'HOURS')),
  )
  expect(await read()).toMatchObject({ remindAt: '2030-07-12T05:00:00.000Z' })
  // Of another kind, it takes the defaults for whole days: at nine in the morning the day before.
  await setDueAt('2030-07-12T00:00:00.000Z', false)
  expect(await read()).toMatchObject({
    remindBeforeType: 'DAYS',
    remindBeforeAtTime: '09:00',
    remindAt: '2030-07-11T13:00:00.000Z',
  })
  await setDueAt(null)
  expect(await read()).toBeUndefined()
})

const setClock = (text: string) =>
  service.running.setClockAhead(Date.parse(`${text}:00.000Z`) - Date.now())

test('a task that comes back from a board that its user lacks brings their reminders', async () => {
  const moveTo = (board: string) =>
    ellen.send(update('TASK', 'new', (patches) => patches.update('projectId', board)))
  const { userId } = ellen
  const members = [{ _id: 'ellen', userId, permissionGroup: 'ADMIN' }]
  const [projectId, dueAt] = [documentId('autumn'), { date: inHours(4), hasTime: true }]
  await ellen.send(
    create('PROJECT', { _id: 'own', name: 'Own', ownerUserId: userId, members }),
    create('TASK', { _id: 'new', name: 'New', projectId, dueAt }),
  )
  await aiko.send(remindAiko({ _id: 'date', entityId: 'new' }))
  await moveTo('own')
  await aiko.receive()
  await moveTo(projectId)
  const brought = (await aiko.receive()).map(({ data }) => (data.attributes as EntityRecord)?._id)
  expect(brought).toEqual(expect.arrayContaining(['new', 'date']))
})

test('whoever travels is reminded by the clocks there, and of nothing twice', async () => {
  const arrive = (timezone: string) =>
    aiko.send(update('USER', aiko.userId, (patches) => patches.update('timezone', timezone)))
  await arrive('Europe/London')
  await setDueAt('2030-07-10T00:00:00.000Z', false)
  // At nine in the morning the day before, and in the same night.
  const values = { remindBeforeDuration: 1, remindBeforeType: 'DAYS' }
  await aiko.send(
    remindAiko({ ...values, remindBeforeAtTime: '09:00', remindAt: '2030-07-09T08:00:00.000Z' }),
    remindAiko({ ...values, remindBeforeAtTime: '01:00', remindAt: '2030-07-09T00:00:00.000Z' }),
  )
  setClock('2030-07-09T00:10')
  expect(await getReminders()).toHaveLength(1)
  await arrive('America/New_York')
  setClock('2030-07-09T12:50')
  expect(await getReminders()).toHaveLength(1)
  // There it is ten in the evening.
  await arrive('Asia/Tokyo')
  setClock('2030-07-09T12:51')
  expect(await getReminders()).toHaveLength(2)
})

test.each([
  ['ahead', '2030-07-11T10:00', true, 0, 1],
  ['right, and without a network until now', '2030-07-12T14:55', false, 1, 1],
  ['right, long after', '2030-07-12T15:10', true, 0, 0],
])('a reminder from a device whose clock is %s', async (_, now, processed, atOnce, inTheEnd) => {
  await setDueAt('2030-07-12T15:00:00.000Z')
  setClock(now)
  await aiko.send(remindAiko({ remindAt: '2030-07-12T14:50:00.000Z', processed }))
  setClock(now)
  expect(await getReminders()).toHaveLength(atOnce)
  setClock('2030-07-12T15:20')
  expect(await getReminders()).toHaveLength(inTheEnd)
})

test('a reminder that was made for a whole day fits its date when that has got a time meanwhile', async () => {
  await setDueAt('2030-07-12T15:00:00.000Z')
  const reminder = remindAiko({
    remindBeforeDuration: 1,
    remindBeforeType: 'DAYS',
    remindBeforeAtTime: '09:00',
    remindAt: '2030-07-11T08:00:00.000Z',
  })
  await aiko.send(reminder)
  const { _id: id } = reminder.data.attributes as { _id: string }
  const { body } = await aiko.call('GET', `/api/v2/date-reminders/${id}`)
  expect(body.dateReminders).toMatchObject([
    { remindBeforeDuration: 10, remindBeforeType: 'MINUTES', remindAt: '2030-07-12T14:50:00.000Z' },
  ])
})

test.each([
  ['time', '2030-07-20T15:00:00.000Z', true, {}],
  [
    'whole day',
    '2030-07-20T00:00:00.000Z',
    false,
    { remindBeforeDuration: 1, remindBeforeType: 'DAYS', remindBeforeAtTime: '09:00' },
  ],
])(
  'a %s that was moved without a network still reminds when its time has come meanwhile',
  async (_, date, hasTime, values) => {
    await setDueAt(date, hasTime)
    const reminder = remindAiko({ remindAt: date, ...values })
    await aiko.send(reminder)
    const { _id: id } = reminder.data.attributes as { _id: string }
    const today = { date: '2030-07-12T15:00:00.000Z', hasTime: true }
    const move = update('TASK', chair, (patches) => patches.update('dueAt', today))
    const wait = update('DATE_REMINDER', id, (patches) => patches.update('remindBeforeDuration', 8))
    setClock('2030-07-12T14:55')
    await aiko.send({ ...move, timestamp: '2030-07-12T14:45:00.000Z' })
    setClock('2030-07-12T14:55')
    expect(await getReminders()).toHaveLength(1)
    // By then, the time for this was over.
    await aiko.send({ ...wait, timestamp: '2030-07-12T14:53:00.000Z' })
    setClock('2030-07-12T15:20')
    expect(await getReminders()).toHaveLength(1)
  },
)

test('a whole day that was moved without a network still reminds until it is over', async () => {
  await aiko.send(update('USER', aiko.userId, (p) => p.update('timezone', 'America/New_York')))
  await setDueAt('2030-07-13T00:00:00.000Z', false)
  const sameDay = { remindBeforeDuration: 0, remindBeforeType: 'DAYS', remindBeforeAtTime: '09:00' }
  await aiko.send(remindAiko({ ...sameDay, remindAt: '2030-07-13T13:00:00.000Z' }))
  const today = { date: '2030-07-12T00:00:00.000Z', hasTime: false }
  const move = update('TASK', chair, (patches) => patches.update('dueAt', today))
  // Half past ten in the evening there.
  setClock('2030-07-13T02:30')
  await aiko.send({ ...move, timestamp: '2030-07-12T12:50:00.000Z' })
  setClock('2030-07-13T02:30')
  expect(await getReminders()).toHaveLength(1)
})

test('a reminder that was made without a network, of a date that has gone meanwhile, never comes', async () => {
  await setDueAt(null)
  await aiko.send(remindAiko({ remindAt: inHours(1) }))
  service.running.setClockAhead(2 * HOUR)
  expect(await getReminders()).toEqual([])
})

test.each([
  ['board', 'PROJECT', 'projectId'],
  // Whoever deletes one archives it.
  ['category', 'GROUP', 'groupId'],
] as const)('the tasks of an archived %s remind nobody', async (_, type, attribute) => {
  await setDueAt(inHours(4))
  const owner = { userId: aiko.userId, createdBy: aiko.userId }
  const remindAt = { date: inHours(1), hasTime: true }
  await aiko.send(
    create('REMINDER', { ...owner, taskId: chair, remindAt }),
    remindAiko({ remindAt: inHours(3.8) }),
  )
  const { tasks } = (await ellen.call('GET', `/api/v2/tasks/${chair}`)).body
  const place = tasks.find(({ _id }: EntityRecord) => _id === chair)[attribute]
  const archive = (isArchived: boolean) =>
    ellen.send(update(type, place, (patches) => patches.update('archived', isArchived)))
  await archive(true)
  service.running.setClockAhead(2 * HOUR)
  expect(await getReminders()).toEqual([])
  await archive(false)
  service.running.setClockAhead(5 * HOUR)
  expect(await getReminders()).toMatchObject([{ data: { reminderData: { type: 'TASK_DUE' } } }])
})
