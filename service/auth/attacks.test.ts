import { request } from 'node:http'
import { documentId } from '../demo/documents'
import { demoLogin, secondLogin } from '../demoLogin'
import type { EntityRecord } from '../entities/records'
import { Call } from '../http/Call'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()

/** `fetch` lets nobody choose what it says of itself. */
function post(path: string, headers: Record<string, string>, body = {}) {
  const { port } = service.running
  return new Promise<{ status?: number; allowed?: string }>((resolve, reject) => {
    const options = { host: '127.0.0.1', method: 'POST', port, path, headers }
    const call = request(options, (answer) => {
      answer.resume()
      const allowed = answer.headers['access-control-allow-origin']
      resolve({ status: answer.statusCode, allowed })
    })
    call.on('error', reject).end(JSON.stringify(body))
  })
}

test('mailed links lead to the service, whatever the asker calls it', async () => {
  const { port } = service.running
  const headers = { Host: 'evil.test' }
  await post('/auth/forgotten-password', headers, { email: demoLogin.email })
  const account = { fullname: 'Ann', email: 'ann@tovra.test', password: 'long-enough-1' }
  await post('/auth/signup', headers, account)
  const links = service.log.flatMap((line) => /^Mail to .*(http\S+)/.exec(line)?.[1] ?? [])
  expect(links.map((link) => new URL(link).host)).toEqual(links.map(() => `localhost:${port}`))
  expect(links).toHaveLength(2)
})

test('only the app’s own page may read the answers, and the editor of notes that to its pictures', async () => {
  const notes = '/api/public/froala-upload'
  const asked = [
    ['http://localhost:4401', '/auth/login'],
    ['http://127.0.0.1:8080', '/auth/login'],
    ['https://evil.test', '/auth/login'],
    ['http://localhost.evil.test', '/auth/login'],
    ['null', '/auth/login'],
    ['null', notes],
  ] as const
  const answers = asked.map(([Origin, path]) => post(path, { Origin }))
  expect((await Promise.all(answers)).map(({ allowed }) => allowed)).toEqual([
    'http://localhost:4401',
    'http://127.0.0.1:8080',
    undefined,
    undefined,
    undefined,
    '*',
  ])
})

test('wrong passwords lock out who gives them, and nobody else', async () => {
  const logIn = async (caller: string, password = demoLogin.password) => {
    const content = Buffer.from(JSON.stringify({ ...demoLogin, password }))
    const call = new Call('POST', new URL('http://localhost/auth/login'), {}, content, caller)
    return (await service.running.answer(call))?.status
  }
  for (let guess = 0; guess < 10; guess++) await logIn('stranger', 'a guess')
  expect([await logIn('stranger'), await logIn('owner')]).toEqual([429, 200])

  const ellen = await TestClient.signIn(service.running)
  const map = documentId('year')
  const path = `/api/v2/papers/${map}`
  await ellen.send(update('PAPER', map, (patches) => patches.update('visibility', 'PUBLIC')))
  await ellen.call('POST', `${path}/public-password`, { password: 'open sesame' })
  const enter = async (password: string) => {
    const visitor = await TestClient.visit(service.running)
    return (await visitor.call('POST', `${path}/public-auth`, { password })).status
  }
  for (let guess = 0; guess < 10; guess++) expect(await enter('a guess')).toBe(403)
  expect(await enter('open sesame')).toBe(429)
})

test('whoever hasn’t confirmed an address reaches nobody under that name', async () => {
  const priya = await TestClient.signIn(service.running, secondLogin.email)
  const email = 'ceo@tovra.test'
  await priya.send({ _id: 'invite', type: 'ADD_CONTACTS', data: { emails: [email] } })
  const ceo = await TestClient.signUp(service.running, email)
  const { users } = await ceo.getInitialData()
  expect(users.map((user: EntityRecord) => user._id)).not.toContain(priya.userId)
  expect((await ceo.call('GET', `/api/v2/users/${priya.userId}`)).status).toBe(403)
  await priya.receive()
  await ceo.send(create('PROJECT', { _id: 'trap', name: 'Trap', ownerUserId: ceo.userId }))
  const member = { _id: 'm', email: demoLogin.email, permissionGroup: 'DEFAULT' }
  const tries = [
    { _id: 'a', type: 'ADD_CONTACTS', data: { emails: [demoLogin.email] } },
    { _id: 'b', type: 'ADD_PROJECT_MEMBERS', data: { projectId: 'trap', members: [member] } },
    create('TASK', { name: 'Pay', assigned: [{ userId: priya.userId, byUserId: ceo.userId }] }),
    update('USER', ceo.userId, (patches) =>
      patches.updateByObject('contacts', { userId: priya.userId }, 'status', 'CURRENT'),
    ),
  ]
  expect((await ceo.send(...tries)).results).toEqual(tries.map(() => 403))
  expect(await priya.receive()).toEqual([])
  await service.confirmAddress()
  await ceo.register()
  const again = tries.map((each) => ({ ...each, _id: `${each._id} again` }))
  expect((await ceo.send(...again)).results).toEqual(tries.map(() => 200))
})

test('a portrait is a file of the service, whoever looks at it', async () => {
  const ellen = await TestClient.signIn(service.running)
  const file = { filename: 'me.png', filesize: 5, contentType: 'image/png' }
  const { url } = (await ellen.call('POST', '/api/v2/uploads', file)).body
  const { host } = new URL(url)
  const elsewhere = ['http://evil.test/me.png', url.replace(host, 'evil.test'), `${url}?who`]
  const emoji = `https://${host}/emoji/svg/1f600.svg`
  const chat = create('DISCUSSION', { type: 'MULTI_USER', members: [{ userId: ellen.userId }] })
  const chatId = (chat.data.attributes as { _id: string })._id
  const tries = (type: 'USER' | 'DISCUSSION', id: string) =>
    [...elsewhere, emoji, url, null].map((value) =>
      update(type, id, (patches) => patches.update('avatarUrl', value)),
    )
  expect((await ellen.send(...tries('USER', ellen.userId))).results).toEqual([
    ...[403, 403, 403, 403],
    ...[200, 200],
  ])
  expect((await ellen.send(chat, ...tries('DISCUSSION', chatId))).results).toEqual([
    ...[200, 403, 403, 403],
    ...[200, 200, 200],
  ])
})
