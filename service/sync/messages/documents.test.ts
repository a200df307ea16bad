import { documentId } from '../../demo/documents'
import { create, TestClient, update } from '../../testing/TestClient'
import { testService } from '../../testing/testService'

const service = testService()

test('new members are introduced and get the content in one piece; removed ones hear that alone', async () => {
  const ellen = await TestClient.signIn(service.running)
  const aiko = await TestClient.signIn(service.running, 'aiko@tovra.test')
  const shop = documentId('shop')
  const members = [{ _id: 'aiko', userId: aiko.userId, permissionGroup: 'DEFAULT' }]
  await ellen.send({ _id: 'x', type: 'ADD_PROJECT_MEMBERS', data: { projectId: shop, members } })

  const received = await aiko.receive()
  const types = received.map(({ type, data }) => `${type} ${data.type}`)
  expect(types.indexOf('CREATE_ENTITY PROJECT')).toBeGreaterThan(-1)
  expect(types.indexOf('RELOAD_ENTITY PROJECT')).toBeGreaterThan(
    types.indexOf('CREATE_ENTITY PROJECT'),
  )

  const leave = update('PROJECT', shop, (patches) =>
    patches.removeByObject('members', { _id: 'aiko' }),
  )
  expect((await aiko.send(leave)).results).toEqual([200])
  await ellen.send(update('PROJECT', shop, (patches) => patches.update('name', 'Secret')))
  expect(await aiko.receive()).toEqual([])
})

test('a template fills a board before its import is acknowledged', async () => {
  const ellen = await TestClient.signIn(service.running)
  const { userId } = ellen
  const member = { _id: 'm', userId, permissionGroup: 'ADMIN' }
  const project = create('PROJECT', { name: 'Stool', ownerUserId: userId, members: [member] })
  const { _id: id } = project.data.attributes as { _id: string }
  const data = { templateProjectId: documentId('new-product'), destinationProjectId: id }
  const { received } = await ellen.send(project, {
    _id: 'import',
    type: 'IMPORT_TEMPLATE_INTO_PROJECT',
    data,
  })
  expect(received.slice(-2)).toMatchObject([
    { type: 'RELOAD_ENTITY', data: { type: 'PROJECT', id } },
    { type: 'SYNC_RESULTS', data: { results: [{ status: 200 }, { status: 200 }] } },
  ])
  const { body } = await ellen.call('GET', `/api/v2/projects/${id}`)
  const groups = new Map(
    body.groups.map((each: { _id: string; name: string }) => [each._id, each.name]),
  )
  const sketch = body.tasks.find((each: { name: string }) => each.name === 'Sketch')
  expect([body.tasks.length, groups.size, groups.get(sketch.groupId)]).toEqual([7, 3, 'Design'])
})
