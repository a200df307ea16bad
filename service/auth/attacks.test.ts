/*
 * Checks what the service refuses and where its limits lie: names it is reached by, origins that
 * may read answers, guesses at passwords, unconfirmed addresses, pictures from elsewhere, and
 * numbers of mails. Most tests pair a refusal with a neighbouring case that must pass, so that a
 * rule which turned everything down would fail too. Requests go through test clients, through
 * post() where headers matter, or straight to the running service where the caller has to be
 * chosen.
 */
import { request } from 'node:http'
import { documentId } from '../demo/documents'
import { demoLogin, secondLogin } from '../demoLogin'
import type { EntityRecord } from '../entities/records'
import { Call } from '../http/Call'
import { create, NEW_PASSWORD, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()

/** `fetch` lets nobody choose what it says of itself. */
function post(path: string, headers: Record<string, string>, body = {}) {
  const { port } = service.running
  return new Promise<{ status?: number; allowed?: string }>((resolve, reject) => {
    const options = { host: '127.0.0.1', method: 'POST', port, path, headers }
    const call = request(options, (answer) => {
      // The body isn't needed, but Node holds a response open until its data is consumed.
      answer.resume()
      const allowed = answer.headers['access-control-allow-origin']
      resolve({ status: answer.statusCode, allowed })
    })
    call.on('error', reject).end(JSON.stringify(body))
  })
}

test('pages that have a name of their own lead to the service get nothing from it', async () => {
  const names = ['localhost', 'LOCALHOST:80', '192.168.1.5:4400', '[::1]:4400', 'evil.test']
  // The first two start with a name that is accepted, so comparing beginnings wouldn't be enough;
  // the last is no valid host at all. Among the names above, capitals, ports and plain IP
  // addresses pass, and only the fifth is refused.
  const others = ['localhost.evil.test', '127.0.0.1.evil.test:4400', 'a b']
  const calls = [...names, ...others].map((Host) => post('/auth/public', { Host }))
  const statuses = (await Promise.all(calls)).map(({ status }) => status)
  expect(statuses).toEqual([200, 200, 200, 200, 421, 421, 421, 421])
})

test('mailed links lead to the service, whatever the asker calls it', async () => {
  const { port } = service.running
  // Port 1 is not where the service listens, so a link built from this header would show it.
  const headers = { Host: 'localhost:1' }
  await post('/auth/forgotten-password', headers, { email: demoLogin.email })
  const account = { fullname: 'Ann', email: 'ann@tovra.test', password: 'long-enough-1' }
  await post('/auth/signup', headers, account)
  // Lines without a link yield an empty list, which flatMap drops. The length is checked as well,
  // because two empty lists would also be equal.
  const links = service.log.flatMap((line) => /^Mail to .*(http\S+)/.exec(line)?.[1] ?? [])
  expect(links.map((link) => new URL(link).host)).toEqual(links.map(() => `localhost:${port}`))
  expect(links).toHaveLength(2)
})

test('only the app’s own page may read the answers, and the editor of notes that to its pictures', async () => {
  const notes = '/api/public/froala-upload'
  // The accepted origins differ in their ports, and each gets itself back as the allowed one.
  // Browsers send the text null for pages without an origin of their own, such as sandboxed
  // frames; it gets an answer for the notes' path and none for the login.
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
    // Building the call by hand lets the test name the caller, which over a real connection would
    // be the same for both.
    const call = new Call('POST', new URL('http://localhost/auth/login'), {}, content, caller)
    return (await service.running.answer(call))?.status
  }
  for (let guess = 0; guess < 10; guess++) await logIn('stranger', 'a guess')
  // The stranger now gives the right password and is still held off, while the owner gets in with
  // it.
  expect([await logIn('stranger'), await logIn('owner')]).toEqual([429, 200])

  const ellen = await TestClient.signIn(service.running)
  const map = documentId('year')
  const path = `/api/v2/papers/${map}`
  await ellen.send(update('PAPER', map, (patches) => patches.update('visibility', 'PUBLIC')))
  await ellen.call('POST', `${path}/public-password`, { password: 'open sesame' })
  const enter = async (password: string) => {
    // Each guess comes from a new visitor, so the count can't hang on the visitor's session. After
    // ten wrong ones even the right password gives 429.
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
  // Clears what the sign-up may have brought Priya, so that the empty list further down speaks of
  // the four attempts alone.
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
  // The same requests under new ids: what has changed is that the address is confirmed and the
  // client registered again.
  const again = tries.map((each) => ({ ...each, _id: `${each._id} again` }))
  expect((await ceo.send(...again)).results).toEqual(tries.map(() => 200))
})

test('a portrait is a file of the service, whoever looks at it', async () => {
  const ellen = await TestClient.signIn(service.running)
  const file = { filename: 'me.png', filesize: 5, contentType: 'image/png' }
  const { url } = (await ellen.call('POST', '/api/v2/uploads', file)).body
  const { host } = new URL(url)
  // A foreign address, the file's own path on a foreign host, and the right address with a query
  // added. The address has to match as a whole.
  const elsewhere = ['http://evil.test/me.png', url.replace(host, 'evil.test'), `${url}?who`]
  const emoji = `https://${host}/emoji/svg/1f600.svg`
  const chat = create('DISCUSSION', { type: 'MULTI_USER', members: [{ userId: ellen.userId }] })
  const chatId = (chat.data.attributes as { _id: string })._id
  const tries = (type: 'USER' | 'DISCUSSION', id: string) =>
    [...elsewhere, emoji, url, null].map((value) =>
      update(type, id, (patches) => patches.update('avatarUrl', value)),
    )
  // Four refusals for a user: the three above and the emoji. The uploaded file passes, and so does
  // null, which takes the portrait away. A chat, by contrast, may have the emoji; its first 200 is
  // for being created.
  expect((await ellen.send(...tries('USER', ellen.userId))).results).toEqual([
    ...[403, 403, 403, 403],
    ...[200, 200],
  ])
  expect((await ellen.send(chat, ...tries('DISCUSSION', chatId))).results).toEqual([
    ...[200, 403, 403, 403],
    ...[200, 200, 200],
  ])
})

test('nobody floods an address with mails, or writes them', async () => {
  const ellen = await TestClient.signIn(service.running)
  const countMails = (to: string) =>
    service.log.filter((line) => line.startsWith(`Mail to ${to}`)).length
  const fullname =
    ' Your account is locked.\nOpen http://evil.test/x or ask J.R. at a@evil.test now'
  await ellen.call('POST', '/api/v2/update-user-fullname', { fullname })
  const invite = async (name: string, count: number) => {
    const emails = Array.from({ length: count }, (_, at) => `${name}${at}@example.test`)
    return (await ellen.send({ _id: name, type: 'ADD_CONTACTS', data: { emails } })).results[0]
  }
  // The limit is 50 invitations an hour. A request for 51 is refused as a whole, without a single
  // mail, and leaves the count untouched, as the 50 after it still fit.
  expect([await invite('many', 51), countMails('many')]).toEqual([429, 0])
  expect([await invite('some', 50), countMails('some')]).toEqual([200, 50])
  expect(await invite('one', 1)).toBe(429)
  service.running.setClockAhead(3_600_001)
  expect(await invite('late', 1)).toBe(200)
  const mailed = 'Your account is locked. Open http evil test x or ask J.R. at'
  expect(service.findInLog(/^Mail to late0@example.test: (.*) has invited you/)).toBe(mailed)

  const email = 'victim@example.test'
  await TestClient.signUp(service.running, email)
  const signIn = { email, password: NEW_PASSWORD }
  const ask = async (path: string, body: object, times = 8) => {
    const statuses = []
    for (let at = 0; at < times; at++) statuses.push((await ellen.call('POST', path, body)).status)
    return statuses.at(-1)
  }
  // Eight logins bring the address to five mails in all and go on answering 403. Forgotten
  // passwords have a count of their own: five more mails, then 429.
  expect([await ask('/auth/login', signIn), countMails(email)]).toEqual([403, 5])
  expect([await ask('/auth/forgotten-password', { email }), countMails(email)]).toEqual([429, 10])
})
