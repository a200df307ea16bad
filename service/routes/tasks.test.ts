import { documentId } from '../demo/documents'
import type { TaskRecord } from '../entities/records'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()

const day = { date: '2030-03-04T00:00:00.000Z', hasTime: false }

test('lists bring the tasks that are asked for, with all that they lie in', async () => {
  const ellen = await TestClient.signIn(service.running)
  const priya = await TestClient.signIn(service.running, 'priya@tovra.test')
  const byEllen = { byUserId: ellen.userId }
  const [mine, hers] = [ellen, priya].map(({ userId }) => ({ assigned: [{ userId, ...byEllen }] }))
  const board = { projectId: documentId('autumn'), groupId: 'inner' }
  const complete = (id: string, status: string) =>
    update('TASK', id, (patches) => patches.update('status', status))
  await ellen.send(
    create('GROUP', { _id: 'outer', projectId: board.projectId }),
    create('GROUP', { _id: 'inner', projectId: board.projectId, parentId: 'outer' }),
    create('TASK', { _id: 'due', ...board, ...mine, dueAt: day }),
    create('TASK', { _id: 'start', ...board, ...hers, startAt: day }),
    create('TASK', { _id: 'free', ...board, dueAt: day }),
    create('TASK', { _id: 'done', ...board, ...mine, dueAt: day }),
    create('TASK', { _id: 'old', ...board, ...mine, dueAt: day }),
    create('TASK', { _id: 'loose', ...mine, dueAt: day }),
    complete('done', 'COMPLETED'),
    complete('old', 'ARCHIVED'),
  )
  const own = ['due', 'start', 'free', 'done', 'old', 'loose']
  const getTasks = async (client: TestClient, path: string) => {
    const { body } = await client.call('GET', `/api/v2/tasks${path}`)
    const ids = (body.tasks as TaskRecord[]).map(({ _id }) => _id).filter((id) => own.includes(id))
    const groups = (body.groups ?? []) as { _id: string }[]
    return { ids: ids.join(' '), groups: groups.map(({ _id }) => _id) }
  }
  const all = 'includeTasksWithoutProjects=true'
  const [old] = (await ellen.call('GET', '/api/v2/tasks/old')).body.tasks
  const at = old.archivedAt as string
  const later = new Date(Date.parse(at) + 1).toISOString()
  for (const [path, ids] of [
    [`/scheduled?${all}&taskAttribute=dueAt&userId=${ellen.userId}`, 'due done loose'],
    [`/scheduled?taskAttribute=dueAt&userId=${ellen.userId}`, 'due done'],
    [`/scheduled?${all}&taskAttribute=startAt&assignedAnybody=true`, 'start'],
    [`/scheduled?${all}&taskAttribute=dueAt&assignedNobody=true`, 'free'],
    [`/all?${all}&completedTasks=NONE&assignedUserId=${ellen.userId}`, 'due loose'],
    [`/all?${all}&assignedAnybody=true`, 'due start done loose'],
    [`/archived?${all}&gt=${at}&lt=${at}`, 'old'],
    [`/archived?projectId=${board.projectId}&gt=${at}`, 'old'],
    [`/archived?${all}&gt=${later}`, ''],
    ['?taskIds[]=old&taskIds[]=start&taskIds[]=none', 'old start'],
  ] as const) {
    const answer = await getTasks(ellen, path)
    expect([path, answer.ids]).toEqual([path, ids])
    if (ids.includes('d')) expect(answer.groups).toEqual(expect.arrayContaining(['inner', 'outer']))
  }

  // On this board she sees only what she is given.
  const grace = await TestClient.signIn(service.running, 'grace@tovra.test')
  const assigned = { userId: grace.userId, ...byEllen }
  await ellen.send(update('TASK', 'due', (patches) => patches.add('assigned', assigned)))
  expect((await getTasks(grace, `/all?${all}`)).ids).toBe('due')
  expect((await getTasks(grace, '?taskIds[]=due&taskIds[]=free')).ids).toBe('due')
  const stranger = await TestClient.signUp(service.running, 'stranger@tovra.test')
  expect((await getTasks(stranger, `/all?${all}`)).ids).toBe('')
  const foreign = `/api/v2/tasks/archived?projectId=${board.projectId}`
  expect((await stranger.call('GET', foreign)).status).toBe(403)
})

test('a load of all data brings the tasks that it names, also an archived one on no board', async () => {
  const ellen = await TestClient.signIn(service.running)
  await ellen.send(create('TASK', { _id: 'archived', status: 'ARCHIVED' }))
  const load = async (client: TestClient) => {
    const { body } = await client.call('GET', '/api/v2/init?taskIds[]=archived')
    return (body.tasks as TaskRecord[]).some(({ _id }) => _id === 'archived')
  }
  const priya = await TestClient.signIn(service.running, 'priya@tovra.test')
  expect([await load(ellen), await load(priya)]).toEqual([true, false])
})
