import { secondLogin } from '../demoLogin'
import type { Contact, EntityRecord, TaskRecord } from '../entities/records'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()

const HOUR = 3_600_000

let ellen: TestClient

beforeEach(async () => {
  ellen = await TestClient.signIn(service.running)
})

test('an invitation brings the new contact before its result, and goes out again once an hour', async () => {
  const emails = [' New@Example.test', 'new@example.test', 'nobody']
  const { received } = await ellen.send({ _id: 'invite', type: 'ADD_CONTACTS', data: { emails } })
  const at = (type: string) => received.findLastIndex((each) => JSON.stringify(each).includes(type))
  expect(at('/contacts/_p0')).toBeLessThan(at('SYNC_RESULTS'))
  const { user, users } = await ellen.getInitialData()
  const person = users.find(({ email }: { email: string }) => email === 'new@example.test')
  expect(received.findIndex(({ type }) => type === 'CREATE_ENTITY')).toBeLessThan(
    at('/contacts/_p0'),
  )
  const states = (user.contacts as Contact[]).filter(({ userId }) => userId === person._id)
  expect(states).toEqual([{ userId: person._id, status: 'INVITE_SENT' }])

  const resend = async (userId: string) =>
    (await ellen.call('POST', '/api/v2/resend-invite', { userId })).status
  const mails = () =>
    service.log.filter((line) => line.startsWith('Mail to new@example.test')).length
  expect([await resend(person._id), await resend(person._id), mails()]).toEqual([204, 429, 2])
  // Nobody gets round the hour.
  const forget = update('USER', ellen.userId, (patches) =>
    patches.updateByObject('contacts', { userId: person._id }, 'resentInviteAt', null),
  )
  expect((await ellen.send(forget)).results).toEqual([403])
  service.running.setClockAhead(HOUR)
  expect([await resend(person._id), mails()]).toEqual([204, 3])
  const priya = await TestClient.signIn(service.running, secondLogin.email)
  expect(await resend(priya.userId)).toBe(404)
})

test('the outside address book opens for who has asked for it', async () => {
  const getContacts = async () => (await ellen.call('GET', '/google/get-google-contacts')).body
  const { authorizeUrl } = await getContacts()
  const getCode = async () =>
    /button value="([^"]+)"/.exec(await (await fetch(authorizeUrl)).text())?.[1] ?? ''
  const allow = async (userId: string, code: string) => {
    const state = encodeURIComponent(JSON.stringify({ userId }))
    const path = `/auth/google-contacts-callback?state=${state}&code=${code}`
    return (await ellen.call('GET', path)).status
  }
  expect(await allow('somebody else', await getCode())).toBe(403)
  expect(await allow(ellen.userId, 'invented')).toBe(403)
  expect(await getContacts()).toEqual({ authorizeUrl })
  expect(await allow(ellen.userId, await getCode())).toBe(200)
  const { contacts } = await getContacts()
  expect(contacts).toContainEqual({ email: 'carl@example.test' })
})

/** Some archive with a tick, others what they have ticked before. */
const finish = (id: string, at: number) =>
  (at % 2 === 0 ? ['ARCHIVED'] : ['COMPLETED', 'ARCHIVED']).map((status) =>
    update('TASK', id, (patches) => patches.update('status', status)),
  )

test('tasks that people have given each other come by side, the archived ones in pages', async () => {
  const priya = await TestClient.signIn(service.running, secondLogin.email)
  const give = (_id: string, by: TestClient, to: TestClient) => {
    const assigned = [
      { userId: to.userId, byUserId: by.userId, addedAt: '2020-01-01T00:00:00.000Z' },
    ]
    return create('TASK', { _id, name: _id, assigned })
  }
  const own = ['sent', 'received', 'note', 'mine']
  const ids = (tasks: TaskRecord[]) => tasks.map(({ _id }) => _id).filter((id) => own.includes(id))
  await priya.send(give('received', priya, ellen))
  await ellen.send(
    give('sent', ellen, priya),
    give('mine', ellen, ellen),
    create('TASK', { _id: 'note', name: 'note' }),
  )
  const open = async (query = '') =>
    ids((await ellen.call('GET', `/api/v2/tasks/people${query}`)).body.tasks).sort()
  expect(await open()).toEqual(['mine', 'note', 'received', 'sent'])
  expect(await open(`?userId=${priya.userId}`)).toEqual(['received', 'sent'])

  await ellen.send(...own.flatMap(finish))
  const load = async (
    userId: string,
    type: string,
    lt = new Date(Date.now() + HOUR).toISOString(),
  ) => {
    const query = `lt=${lt}&userId=${userId}&type=${type}`
    return (await ellen.call('GET', `/api/v2/tasks/people-archived?${query}`)).body
  }
  expect(await open()).toEqual([])
  for (const [userId, type, expected] of [
    [priya.userId, 'SENT', ['sent']],
    [priya.userId, 'RECEIVED', ['received']],
    [ellen.userId, 'SENT', ['note', 'sent']],
    [ellen.userId, 'RECEIVED', ['received']],
  ] as const) {
    expect([type, ids((await load(userId, type)).tasks).sort()]).toEqual([type, expected])
  }

  const more = Array.from({ length: 70 }, (_, at) => give(`t${at}`, ellen, priya))
  await ellen.send(
    ...more,
    ...more.flatMap(({ data }, at) => finish((data.attributes as EntityRecord)._id, at)),
  )
  const getDoneAt = (task?: TaskRecord) => String(task?.completedAt ?? task?.archivedAt)
  const seen: TaskRecord[] = []
  for (let page = await load(priya.userId, 'SENT'); ; ) {
    seen.push(...page.tasks)
    if (!page.more) break
    page = await load(priya.userId, 'SENT', getDoneAt(seen.at(-1)))
  }
  const found = seen.filter(({ _id }) => /^t\d/.test(_id))
  expect([found.length, new Set(found.map(({ _id }) => _id)).size]).toEqual([70, 70])
  const times = seen.map(getDoneAt)
  expect(times).toEqual([...times].sort().reverse())
})
