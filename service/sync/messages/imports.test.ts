import type { Context } from '../../context'
import { documentId } from '../../demo/documents'
import type { EntityRecord, TaskRecord } from '../../entities/records'
import { create, TestClient } from '../../testing/TestClient'
import { testService } from '../../testing/testService'

let context: Context
const service = testService((given) => {
  context = given
})

const takeIn = (kind: 'Project' | 'Paper', from: string, into: string) => ({
  _id: `${from} into ${into} ${Math.random()}`,
  type: `IMPORT_TEMPLATE_INTO_${kind.toUpperCase()}`,
  data: { [`template${kind}Id`]: from, [`destination${kind}Id`]: into },
})

test('a board takes in neither itself nor thousands of tasks, unless it is empty', async () => {
  const ellen = await TestClient.signIn(service.running)
  const addBoard = (_id: string) => create('PROJECT', { _id, name: _id, ownerUserId: ellen.userId })
  await ellen.send(
    ...['long', 'longer', 'empty', 'archive'].map(addBoard),
    create('TASK', { _id: 'task', projectId: 'long' }),
  )
  const task = context.store.get('TASK', 'task') as TaskRecord
  const fill = (projectId: string, status: TaskRecord['status'], count = 2600) =>
    context.store.transaction(() => {
      for (let at = 0; at < count; at += 1) {
        context.store.put('TASK', { ...task, _id: `${projectId} ${at}`, projectId, status })
      }
    })
  fill('long', 'NOT_STARTED')
  fill('longer', 'NOT_STARTED', 5001)
  fill('archive', 'ARCHIVED')
  const { results } = await ellen.send(
    takeIn('Project', 'empty', 'empty'),
    takeIn('Project', 'long', 'empty'),
    takeIn('Project', 'long', 'empty'),
    // With its archive it would have twice as much as others may have.
    takeIn('Project', 'longer', 'archive'),
    takeIn('Project', 'long', 'archive'),
    takeIn('Project', documentId('new-product'), 'long'),
  )
  expect(results).toEqual([403, 200, 403, 403, 200, 200])
})

test('a map keeps its central idea, with what comes from templates; visitors bring none', async () => {
  const ellen = await TestClient.signIn(service.running)
  const visitor = await TestClient.visit(service.running)
  // Visitors may add branches to this one.
  const id = documentId('care')
  const template = documentId('template-decision')
  const getBranches = async (): Promise<EntityRecord[]> =>
    (await ellen.call('GET', `/api/v2/papers/${id}`)).body.paperItems
  const before = await getBranches()
  expect((await visitor.send(takeIn('Paper', template, id))).results).toEqual([403])
  expect((await ellen.send(takeIn('Paper', id, id))).results).toEqual([403])
  expect((await ellen.send(takeIn('Paper', template, id))).results).toEqual([200])
  const after = await getBranches()
  const [centre, ...others] = after.filter(({ type }) => type === 'mainidea')
  expect([centre?._id, others]).toEqual([before.find(({ type }) => type === 'mainidea')?._id, []])
  const added = after.filter(({ _id }) => !before.some((each) => each._id === _id))
  expect(added.some(({ parentId }) => parentId === centre?._id)).toBe(true)
  expect(added.filter(({ parentId }) => !parentId)).toEqual([])
})
