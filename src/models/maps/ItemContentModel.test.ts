import { MapClient } from '../testing/MapClient'

let client: MapClient

afterEach(() => client.written())

test.each([
  ['<p></p>', 'old', '<p></p>'],
  ['', 'old', ''],
  [null, null, ''],
  [null, 'one <b>two</b>\n&lt;img onerror=x&gt;', 'one two<br>&lt;img onerror=x&gt;'],
])('notes %j before the description %j', async (tinymceNotes, description, expected) => {
  client = await MapClient.start({ a: { tinymceNotes, description } })
  expect(client.get('a').getHtmlNotes()).toBe(expected)
})

test('a vote is given once and taken back in every skin tone', async () => {
  const other = { addedBy: 'other', emoji: '\u{1F44D}', addedAt: '2026-01-01' }
  const own = { ...other, addedBy: 'me', emoji: '\u{1F44D}\u{1F3FD}' }
  client = await MapClient.start({ a: { reactions: [other, own] } })
  const item = client.get('a')
  item.toggleVote(client.entityManager)
  expect(item.getReactions()).toEqual([other])
  item.toggleVote(client.entityManager)
  expect(item.getReactions()).toMatchObject([other, { addedBy: 'me', emoji: '\u{1F44D}' }])
  expect(client.takeSent()).toHaveLength(2)
})

test('hiding the text leaves the picture where and as it is', async () => {
  const coverImage = { largeUrl: 'a.png', imageAlign: 'left', rotation: 15 } as const
  client = await MapClient.start({ a: { coverImage }, b: {} })
  client.get('a').updateHideText(client.entityManager, true)
  client.get('b').updateHideText(client.entityManager, true)
  expect(client.takeSent()).toEqual([['a', ['/coverImage', { ...coverImage, hideText: true }]]])
  expect(client.entityManager.getCollection('PAPER').get('map')?.get('lastUpdatedBy')).toBe('me')
})

test('which attachments are pictures', async () => {
  client = await MapClient.start({
    a: {
      attachments: [
        { _id: 'photo', type: 'UNSPLASH', filename: 'a cat' },
        { _id: 'file', type: 'UPLOAD', filename: 'a.b.PNG' },
        { _id: 'text', type: 'UPLOAD', filename: 'png' },
      ],
    },
  })
  const item = client.get('a')
  const ids = (strict: boolean) => item.getImageAttachments(strict).map(({ _id }) => _id)
  expect([ids(false), ids(true)]).toEqual([['photo', 'file'], ['file']])
})

test('tasks and members are added and removed once each, all in one update', async () => {
  client = await MapClient.start({
    a: { linkedEntities: [{ entityId: '1', entityType: 'TASK' }] },
    group: { type: 'category', categoryMembers: ['a'] },
  })
  const { entityManager } = client
  const item = client.get('a')
  item.addTasks(entityManager, ['1'])
  item.addLinkedEntity(entityManager, '2', 'USER' as never)
  expect(client.takeRefusals()).toEqual([['type must be valid LinkedEntityTypes']])
  item.addTasks(entityManager, ['1', '2', '3'])
  item.removeTasks(entityManager, ['1', '4'])
  expect(item.getLinkedTaskIds()).toEqual(['2', '3'])
  const group = client.get('group')
  group.addCategoryMembers(entityManager, ['a', 'b', 'c'])
  group.removeCategoryMembers(entityManager, ['b', 'c'])
  expect(client.takeSent()).toHaveLength(4)
  item.cleanUpRemovedPaperItem(entityManager)
  expect(client.takeSent()).toEqual([
    ['group', ['/categoryMembers/_p0', undefined]],
    ['group', ['/deleted', true]],
  ])
})

test('while ideas are captured, members see their own and admins all', async () => {
  const items = { own: { createdBy: 'me' }, other: { createdBy: 'other' } }
  const canView = async (paper: object) => {
    client = await MapClient.start(items, paper)
    return ['own', 'other'].map((id) => client.get(id).canEditInCaptureMode(client.entityManager))
  }
  const members = [{ userId: 'me', permissionGroup: 'ADMIN' }]
  expect(await canView({ captureMode: false })).toEqual([true, true])
  expect(await canView({ captureMode: true })).toEqual([true, false])
  expect(await canView({ captureMode: true, members })).toEqual([true, true])
})
