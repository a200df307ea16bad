import { documentId } from '../demo/documents'
import { secondLogin } from '../demoLogin'
import type { EntityRecord } from '../entities/records'
import { TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()

test('visitors of a public map need its password, and those of the map never', async () => {
  const ellen = await TestClient.signIn(service.running)
  const priya = await TestClient.signIn(service.running, secondLogin.email)
  const visitor = await TestClient.visit(service.running)
  const id = documentId('year')
  const path = `/api/v2/papers/${id}`
  const setPassword = async (client: TestClient, password: unknown) =>
    (await client.call('POST', `${path}/public-password`, { password })).status
  const enter = (password: string) => visitor.call('POST', `${path}/public-auth`, { password })
  const open = (client: TestClient) => client.call('GET', path)

  await ellen.send(update('PAPER', id, (patches) => patches.update('visibility', 'PUBLIC')))
  expect((await open(visitor)).status).toBe(200)
  await visitor.send(
    update('USER', visitor.userId, (patches) => patches.add('publicPapers', { paperId: id })),
  )

  // Members of the ordinary group may not, and a short one is none.
  expect(await setPassword(priya, 'long enough')).toBe(403)
  expect(await setPassword(ellen, 'seven 7')).toBe(403)
  expect((await open(visitor)).status).toBe(200)

  expect(await setPassword(ellen, 'first one')).toBe(204)
  const refused = await open(visitor)
  expect([refused.status, refused.body.error.results['paper/read'].reason]).toEqual([
    403,
    'PUBLIC_PAPER_PASSWORD_PROTECTED',
  ])
  const { user } = await visitor.getInitialData()
  expect(user.publicPapers).toEqual([])
  const isSet = async () =>
    (await open(priya)).body.papers.find((map: EntityRecord) => map._id === id).publicPasswordSet
  expect(await isSet()).toBe(true)

  expect((await enter('another one')).body.error.code).toBe('AUTHENTICATION_FAILED')
  expect((await enter('first one')).status).toBe(204)
  expect((await open(visitor)).status).toBe(200)

  // A new one shuts out who knew the old one.
  expect(await setPassword(ellen, 'second one')).toBe(204)
  expect((await open(visitor)).status).toBe(403)
  expect(await setPassword(ellen, null)).toBe(204)
  expect([(await open(visitor)).status, await isSet()]).toEqual([200, false])
})
