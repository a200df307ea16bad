/*
 * Plays through the life of an account against a running service: signing in and up, confirming an
 * address, replacing a password, deleting the account, and what others still see of it. Test
 * clients act as demo users and collect their news with receive(), which gives what has come since
 * the last call. Codes and links that are mailed get read from the service's log. Steps within a
 * test build on each other, so the same request can rightly be answered differently later on.
 */
import { generateDiscussionUuid } from '../../src/models/chats/DiscussionUuid'
import { listPatches } from '../../src/sync/messages'
import { userId } from '../demo/Demo'
import { documentId } from '../demo/documents'
import { consentLogin, demoLogin, secondLogin } from '../demoLogin'
import { Journal } from '../store/journal'
import { create, NEW_PASSWORD, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()

/**
 * The port is looked up at each call, because a constant would be worked out while the file loads,
 * before a test has begun.
 */
const address = (path: string) => `http://localhost:${service.running.port}${path}`

/** What the page of the stand-in gives for one of its people. */
async function getAccessToken(provider: string, name: string): Promise<string> {
  const answer = await fetch(address(`/auth/stand-in/${provider}`))
  // The token is the value that stands right before the name: if Grace Okafor follows the value
  // abc, asking for Grace gives abc. A first name is enough, since the pattern ends there.
  const token = new RegExp(`value="([^"]+)">\\s*${name}`).exec(await answer.text())?.[1]
  return token ?? ''
}

test('other services’ accounts sign in, sign up once, or say why not', async () => {
  const client = await TestClient.signIn(service.running)
  const ask = async (provider: string, way: 'login' | 'signup', name: string) => {
    // A token is good for one sign-in, so each attempt fetches the page again for a new one.
    const access_token = await getAccessToken(provider, name)
    const { status, body } = await client.call('POST', `/auth/native-${provider}${way}`, {
      access_token,
      language: 'fr',
    })
    // Brings success and failure into one form: the error's code if there is one, otherwise the
    // first key of the body. A 200 with an authToken in front becomes [200, 'authToken'].
    return [status, body?.error?.code ?? Object.keys(body ?? {})[0]]
  }
  expect(await ask('google', 'login', 'Grace')).toEqual([200, 'authToken'])
  expect(await ask('google', 'login', 'Jonas')).toEqual([200, 'twoFactorAuthFactor'])
  expect(await ask('google', 'login', 'Aiko')).toEqual([400, 'GOOGLE_MARKETPLACE_FAILED'])
  expect(await ask('facebook', 'login', 'Sam')).toEqual([400, 'FACEBOOK_USER_NOT_FOUND'])
  expect(await ask('apple', 'login', 'Sam')).toEqual([
    401,
    'NO_BRISKO_ACCOUNT_REGISTERED_FOR_APPLE_ACCOUNT',
  ])
  // Grace is linked to Google already, so she can't sign up again. Sam's sign-up has to stay
  // between the two Facebook logins: before it they find no user, after it they meet an address
  // that is taken.
  expect(await ask('google', 'signup', 'Grace')).toEqual([400, 'PROVIDER_ID_ALREADY_REGISTERED'])
  expect(await ask('google', 'signup', 'Sam')).toEqual([200, 'authToken'])
  expect(await ask('google', 'login', 'Sam')).toEqual([200, 'authToken'])
  expect(await ask('facebook', 'login', 'Sam')).toEqual([400, 'EMAIL_ALREADY_REGISTERED'])
  const password = { email: 'sam@example.test', password: 'anything-1' }
  expect((await client.call('POST', '/auth/login', password)).body.error.code).toBe(
    'ACCOUNT_AUTH_TYPE_IS_GOOGLE',
  )
})

test.each([0, 1, 2, 3])(
  'who signs up while the disk has room for %s more writes can do it again, and lacks nothing',
  async (room) => {
    // The real method is kept before the spy replaces it, or the mock would end up calling itself.
    // Spying on the prototype also reaches the journal that the running service already holds.
    const { append } = Journal.prototype
    let left = room
    const disk = jest.spyOn(Journal.prototype, 'append').mockImplementation(function (
      this: Journal,
      changes,
    ) {
      // With room for 2, two appends get through and the third throws; with room for 0, the very
      // first one does.
      if (left === 0) throw new Error('No space left on device')
      left -= 1
      append.call(this, changes)
    })
    const account = { fullname: 'Ann', email: 'ann@example.test', password: NEW_PASSWORD }
    const signUp = () =>
      fetch(address('/auth/signup'), { method: 'POST', body: JSON.stringify(account) })
    // Whether this attempt succeeds depends on the room, so its answer isn't looked at. Nor is
    // that of the second, which may find the account already there. What counts is the state after
    // both: the sign-in works and the inbox exists, so a sign-up broken off halfway has been made
    // whole.
    await signUp()
    disk.mockRestore()
    await signUp()
    const ann = await TestClient.signIn(service.running, account.email, account.password)
    expect((await ann.getInitialData()).projects).toContainEqual(
      expect.objectContaining({ type: 'INBOX', ownerUserId: ann.userId }),
    )
  },
)

test('a partner’s user accepts the terms, confirms the address, and is done', async () => {
  const user = await TestClient.signUp(service.running, 'ann@pellwick.test')
  // Reduces each message to the value of its first patch, which here is the step of the sign-up
  // that comes next; null means that none is left.
  const steps = async () => (await user.receive()).map((message) => listPatches(message)[0]?.value)
  expect((await user.call('POST', '/auth/signup/accept-partner-terms')).status).toBe(200)
  expect(await steps()).toEqual(['EMAIL_CONFIRMATION'])
  await service.confirmAddress()
  expect(await steps()).toEqual([null])
})

test('a forgotten password is replaced through the mailed link, once', async () => {
  const send = (path: string, fields: Record<string, string>) =>
    fetch(path, { method: 'POST', body: new URLSearchParams(fields) })
  // Counts the mails, so that the request for an unknown address can be shown to send none.
  const mails = () => service.log.filter((line) => line.includes('choose a new password')).length
  await send(address('/auth/forgotten-password'), { email: 'nobody@tovra.test' })
  expect(mails()).toBe(0)
  // Whoever asks twice may open either mail.
  const ask = async () => {
    await send(address('/auth/forgotten-password'), { email: demoLogin.email })
    return service.findInLog(/choose a new password: (\S+)/)
  }
  const [link, other] = [await ask(), await ask()]
  const reset = async (password: string, by = link) => (await send(by, { password })).text()
  // A password that is too short doesn't use up the link, as the next line succeeds with the same
  // one. That success then ends both links, the one used and the other mailed for the same
  // account.
  expect(await reset('short')).toContain('ten characters')
  expect(await reset('brand-new-2')).toContain('is changed')
  expect(await reset('another-one-3')).toContain('expired')
  expect(await reset('another-one-3', other)).toContain('expired')

  // Somebody else's client carries these logins, so that the calls don't depend on the account
  // whose password has just changed.
  const client = await TestClient.signIn(service.running, consentLogin.email)
  const logIn = async (password: string) =>
    (await client.call('POST', '/auth/login', { email: demoLogin.email, password })).status
  expect([await logIn(demoLogin.password), await logIn('brand-new-2')]).toEqual([400, 200])
})

test('a deleted account is gone for its owner, with all boards, and nameless for others', async () => {
  const ellen = await TestClient.signIn(service.running)
  const grace = await TestClient.signIn(service.running, consentLogin.email)
  const board = create('PROJECT', { _id: 'market', name: 'Market', ownerUserId: grace.userId })
  const invite = { projectId: 'market', members: [{ _id: 'm', userId: ellen.userId }] }
  // Grace alone. The task starts with Ellen assigned as well and is cut back to this list later,
  // which leaves Ellen with a history of a task that she is no longer assigned to.
  const assigned = [{ userId: grace.userId, byUserId: grace.userId }]
  const branch = create('PAPER_ITEM', { _id: 'branch', paperId: 'map' })
  const comment = { _id: 'hello', addedBy: grace.userId, addedByObject: {}, text: 'Hello' }
  // The map and Grace's place on it must come first, because her comment on the branch is sent
  // right afterwards.
  await ellen.send(create('PAPER', { _id: 'map', ownerUserId: ellen.userId }), branch, {
    _id: 'y',
    type: 'ADD_PAPER_MEMBERS',
    data: { paperId: 'map', members: [{ _id: 'g', userId: grace.userId }] },
  })
  await grace.send(
    board,
    { _id: 'x', type: 'ADD_PROJECT_MEMBERS', data: invite },
    create('TASK', {
      _id: 'shared',
      assigned: [...assigned, { ...assigned[0], userId: ellen.userId }],
    }),
    update('PAPER_ITEM', 'branch', (patches) => patches.add('comments', comment)),
  )
  await ellen.send(update('TASK', 'shared', (patches) => patches.update('status', 'COMPLETED')))
  await grace.send(
    update('TASK', 'shared', (patches) => patches.add('congrats', { userId: grace.userId })),
    // What names them by the earlier one goes, too.
    update('USER', grace.userId, (patches) => patches.update('fullname', 'Grace Obi')),
  )
  await ellen.send(update('TASK', 'shared', (patches) => patches.update('assigned', assigned)))
  // Gathers the three places where a name may linger as text: the task's history, the comments on
  // the map, and Ellen's notifications.
  const read = async () => {
    const history = await ellen.call('GET', '/api/v2/task-feed-items?taskId=shared')
    const map = await ellen.call('GET', '/api/v2/papers/map')
    const { notifications } = await ellen.getInitialData()
    return JSON.stringify([history.body.taskFeedItems, map.body.paperItems, notifications])
  }
  // Shows that the name really is there before the deletion; otherwise its absence at the end
  // would prove nothing. It is the earlier name, although Grace has changed hers by now.
  expect(await read()).toContain('Grace Okafor')
  expect(await read()).not.toContain(consentLogin.email)
  expect((await ellen.call('GET', '/api/v2/projects/market')).status).toBe(200)
  const both = [ellen.userId, grace.userId]
  const discussionId = generateDiscussionUuid(both)
  const members = both.map((userId) => ({ userId }))
  await ellen.send(create('DISCUSSION', { _id: discussionId, type: 'ONE_TO_ONE', members }))
  const write = async () =>
    (await ellen.send(create('DISCUSSION_MESSAGE', { discussionId, text: 'Are you there?' })))
      .results
  expect(await write()).toEqual([200])
  await grace.call('POST', '/api/v2/request-delete-account')
  const token = service.findInLog(/enter the code (\d+)/)
  const deleteWith = async (code: string, more = {}) =>
    (await grace.call('POST', '/api/v2/delete-account', { token: code, ...more })).status
  expect(await deleteWith('wrong')).toBe(400)
  // A reason that isn't accepted is refused without using up the code, since the next call
  // succeeds with the same one.
  expect(await deleteWith(token, { reason: 'dont_like_it' })).toBe(400)
  expect(await deleteWith(token, { reason: 'dont_use_it' })).toBe(204)
  expect((await grace.call('GET', '/api/v2/init')).status).toBe(401)
  const told = (await ellen.receive()).flatMap(listPatches)
  expect(told).toContainEqual(expect.objectContaining({ path: '/fullname', value: 'Deleted user' }))
  // Who wrote before they heard of it gets their words back.
  expect(await write()).toEqual([403])
  const { projects } = await ellen.getInitialData()
  const names = projects.map(({ name }: { name: string }) => name)
  // The pattern covers both names that Grace has had, Okafor and Obi. Of the boards, hers is gone
  // while Ellen's list still holds the other one.
  expect(await read()).not.toMatch(/Grace O(kafor|bi)/)
  expect([names.includes('Market'), names.includes('Autumn Collection')]).toEqual([false, true])
})

test('who was put out of a chat doesn’t learn from a deleted account who has come since', async () => {
  const ellen = await TestClient.signIn(service.running)
  const priya = await TestClient.signIn(service.running, secondLogin.email)
  const grace = await TestClient.signIn(service.running, consentLogin.email)
  const members = [ellen, grace, priya].map(({ userId }) => ({ userId }))
  // The order carries the test: Priya is removed while Ellen and Grace are left, and only then
  // does Jonas come in and Ellen change her name. A text put together again from the present chat
  // would show both changes.
  await ellen.send(
    create('DISCUSSION', { _id: 'chat', type: 'MULTI_USER', members }),
    update('DISCUSSION', 'chat', (patches) =>
      patches.removeByObject('members', { userId: priya.userId }),
    ),
    {
      _id: 'late',
      type: 'ADD_DISCUSSION_MEMBERS',
      data: { discussionId: 'chat', members: [{ _id: 'j', userId: userId('jonas') }] },
    },
    update('USER', ellen.userId, (patches) => patches.update('fullname', 'Ellen Hill')),
  )
  await grace.call('POST', '/api/v2/request-delete-account')
  const token = service.findInLog(/enter the code (\d+)/)
  await grace.call('POST', '/api/v2/delete-account', { token, reason: 'dont_use_it' })
  const { notifications } = await priya.getInitialData()
  // Both of the chat's may be of the same moment, and stand in either order.
  const texts = notifications.map(({ text }: { text: string }) => text)
  // The angle brackets fix the whole text between them, so an added Jonas would break the match.
  // Ellen keeps the name she had at the time, and only Grace's is replaced.
  expect(texts).toContainEqual(
    expect.stringMatching(/removed you from .*>Ellen Marsh and Deleted user</),
  )
})

test('a status ends at its time', async () => {
  const ellen = await TestClient.signIn(service.running)
  const end = new Date(Date.now() + 3_600_000).toISOString()
  const busy = update('USER', ellen.userId, (patches) =>
    patches.update('presenceStatusType', 'BUSY').update('presenceStatusClearAt', end),
  )
  await ellen.send(busy)
  // Takes in the news of the status being set, so that what is received later comes from its end.
  await ellen.receive()
  // The status ends after 3,600 seconds and the clock goes ahead by 3,700, which is 100 past the
  // end.
  service.running.setClockAhead(3_700_000)
  // Within that hour, a reminder may fall due as well.
  const patches = (await ellen.receive()).flatMap(listPatches)
  expect(patches).toContainEqual(
    expect.objectContaining({ path: '/presenceStatusType', value: 'ONLINE' }),
  )
})

test('a visitor can ask whether a map is public, and then open that one', async () => {
  const ask = async (key: string) =>
    (await fetch(address(`/api/public/papers/${documentId(key)}/public-visibility`))).json()
  // An unknown map gives the same false as a private one, so the answer doesn't tell whether it
  // exists.
  expect([await ask('woods'), await ask('year'), await ask('unknown')]).toEqual([
    true,
    false,
    false,
  ])
  const visitor = await TestClient.visit(service.running)
  const open = async (key: string) =>
    (await visitor.call('GET', `/api/v2/papers/${documentId(key)}`)).status
  expect([await open('woods'), await open('year')]).toEqual([200, 403])
})
