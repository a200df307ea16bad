import type { ChatMessageRecord, EntityRecord, UserRecord } from '../entities/records'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()

let ellen: TestClient
let priya: TestClient

beforeEach(async () => {
  ellen = await TestClient.signIn(service.running)
  priya = await TestClient.signIn(service.running, 'priya@tovra.test')
  const members = [ellen, priya].map(({ userId }) => ({ userId }))
  await ellen.send(create('DISCUSSION', { _id: 'group', type: 'MULTI_USER', members }))
})

const say = (_id: string, createdAt?: string) =>
  create('DISCUSSION_MESSAGE', { _id, discussionId: 'group', text: _id, createdAt })

const getPage = async (client: TestClient, lt = '') =>
  (await client.call('GET', `/api/v2/discussions/group/discussion-messages?lt=${lt}`)).body

test('older messages come in pages that lose none, also of those written at one moment', async () => {
  const minute = (at: number) => new Date(Date.UTC(2020, 0, 1, 0, at)).toISOString()
  // The first page would end among those of minute 20.
  const messages = Array.from({ length: 60 }, (_, at) =>
    say(`m${at}`, minute(at > 35 && at < 44 ? 20 : at)),
  )
  await ellen.send(...messages)
  const { body } = await ellen.call('GET', '/api/v2/discussions/group')
  const seen: ChatMessageRecord[] = body.discussionMessages
  expect(seen.length).toBeGreaterThan(19)
  const pages = [seen.length]
  for (let more = true; more; ) {
    const page = await getPage(priya, seen.at(-1)?.createdAt)
    seen.push(...page.discussionMessages)
    pages.push(page.discussionMessages.length)
    more = page.more
  }
  expect(pages.slice(0, -1).every((length) => length >= 20)).toBe(true)
  // With the notice that the group has begun.
  expect(new Set(seen.map(({ _id }) => _id)).size).toBe(61)
  expect(seen).toHaveLength(61)
  const stranger = await TestClient.signUp(service.running, 'stranger@tovra.test')
  const path = '/api/v2/discussions/group/discussion-messages'
  expect((await stranger.call('GET', path)).status).toBe(403)
})

test('writers change their own words, whoever added a file takes it out, a group goes by its maker', async () => {
  const file = { _id: 'file', type: 'UPLOAD', filename: 'a.pdf', addedBy: ellen.userId }
  const { results } = await ellen.send(
    say('hers'),
    update('DISCUSSION', 'group', (patches) => patches.add('attachments', file)),
  )
  expect(results).toEqual([200, 200])
  const notice = (await getPage(priya)).discussionMessages.find(
    ({ type }: ChatMessageRecord) => type === 'NOTICE',
  )
  const set = (
    type: 'DISCUSSION' | 'DISCUSSION_MESSAGE',
    id: string,
    name: string,
    value: unknown,
  ) => update(type, id, (patches) => patches.update(name, value))
  const refused = [
    set('DISCUSSION_MESSAGE', 'hers', 'text', 'Mine'),
    set('DISCUSSION_MESSAGE', 'hers', 'deleted', true),
    set('DISCUSSION', 'group', 'deleted', true),
    update('DISCUSSION', 'group', (patches) =>
      patches.removeByObject('attachments', { _id: 'file' }),
    ),
    update('DISCUSSION', 'group', (patches) => patches.add('attachments', { ...file, _id: 'b' })),
    create('DISCUSSION', { type: 'ONE_TO_ONE', members: [{ userId: priya.userId }] }),
  ]
  expect((await priya.send(...refused)).results).toEqual(refused.map(() => 403))
  expect((await ellen.send(set('DISCUSSION_MESSAGE', notice._id, 'text', 'No'))).results).toEqual([
    403,
  ])

  const leave = update('DISCUSSION', 'group', (patches) =>
    patches.removeByObject('members', { userId: priya.userId }),
  )
  const { results: open } = await priya.send(
    set('DISCUSSION', 'group', 'name', 'Both'),
    update('DISCUSSION_MESSAGE', 'hers', (patches) =>
      patches.add('reactions', { addedBy: priya.userId, emoji: '👍' }),
    ),
    leave,
    say('late'),
  )
  expect(open).toEqual([200, 200, 200, 404])
  expect((await ellen.send(set('DISCUSSION', 'group', 'deleted', true))).results).toEqual([200])
})

test('a device that has read less than another takes nothing back', async () => {
  const read = (at: string) =>
    update('USER', ellen.userId, (patches) =>
      patches.updateByKey('discussions', 'group', 'lastSeenDiscussionMessageCreatedAt', at),
    )
  const [early, late] = ['2020-01-01T00:00:00.000Z', '2020-01-02T00:00:00.000Z']
  const { received } = await ellen.send(read(late), read(early))
  // Of hundreds of marks, everybody hears of the one that has moved.
  const marks = received.filter(({ data }) => data.type === 'DISCUSSION')
  expect(marks.map(({ data }) => data.patches)).toEqual([
    [expect.objectContaining({ _p0: { matchKey: ellen.userId }, value: late })],
  ])
  const { user, discussions } = await ellen.getInitialData()
  const group = discussions.find(({ _id }: EntityRecord) => _id === 'group')
  expect(user.discussions.group.lastSeenDiscussionMessageCreatedAt).toBe(late)
  expect(group.lastSeenDiscussionMessageCreatedAts).toEqual({ [ellen.userId]: late })
})

test('who is invited by address finds the chats when they sign up, with all that was said', async () => {
  const email = 'late@tovra.test'
  const invite = (discussionId: string) => ({
    _id: `invite to ${discussionId}`,
    type: 'ADD_DISCUSSION_MEMBERS',
    data: { discussionId, members: [{ email: ' Late@Tovra.test', fullname: 'Late' }] },
  })
  const members = [{ userId: ellen.userId }]
  await ellen.send(say('early'), invite('group'))
  const late = await TestClient.signUp(service.running, email)
  // Their address is not confirmed yet.
  await ellen.send(
    create('DISCUSSION', { _id: 'second', type: 'MULTI_USER', members }),
    invite('second'),
  )
  expect((await late.getInitialData()).discussions).toEqual([])
  await service.confirmAddress()
  await late.register()
  const { user, discussions, discussionMessages } = await late.getInitialData()
  expect(discussions.map(({ _id }: EntityRecord) => _id).sort()).toEqual(['group', 'second'])
  expect(Object.keys((user as UserRecord).discussions).sort()).toEqual(['group', 'second'])
  expect(discussionMessages).toContainEqual(expect.objectContaining({ text: 'early' }))
  expect((await late.send(say('hello'))).results).toEqual([200])
})
