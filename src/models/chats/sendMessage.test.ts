import { TaskClient } from '../testing/TaskClient'

const ann = { userId: 'ann', addedBy: 'me', addedAt: '' }
const file = (id: string) => ({
  _id: id,
  type: 'UPLOAD',
  filename: `${id}.png`,
  url: `at:${id}`,
  thumbnailUrl: null,
})
const mention = '<entity type="USER" id="ann" mention="true">@Ann</entity>'

test.each([
  ['a text', `${mention} &amp; you`, []],
  ['files alone', '', ['a', 'b']],
  ['both, the files first', 'look', ['a']],
])('sends %s', (_, text, ids) => {
  const members = [{ ...ann, userId: 'me' }, ann]
  const client = new TaskClient({
    USER: { me: { contacts: [{ userId: 'ann', status: 'CURRENT' }] }, ann: {} },
    DISCUSSION: { chat: { type: 'ONE_TO_ONE', members } },
  })
  const chat = client.get('DISCUSSION', 'chat')
  const notifiedUsers = [{ userId: 'ann' }]
  const stored = chat.sendMessage(client.entityManager, {
    text,
    notifiedUsers,
    attachments: ids.map(file),
  })

  const discussionMessageId = stored.message?.id
  const files = ids.map((id) => ({
    ...file(id),
    mediumUrl: `at:${id}`,
    ...(text && { discussionMessageId }),
  }))
  expect(stored.files).toEqual(files)
  expect(chat.get('attachments')).toEqual(files)
  const added = ['chat', ...files.map((each) => ['/attachments/_p0', each])]
  const message = expect.objectContaining({
    _id: discussionMessageId,
    createdBy: 'me',
    type: 'USER',
    discussionId: 'chat',
    reactions: [],
    notifiedUsers,
    text,
    cleanText: text === 'look' ? text : '@Ann & you',
    data: { attachmentIds: ids },
  })
  expect(client.takeSent()).toEqual([
    ...(ids.length > 0 ? [added] : []),
    ...(text ? [['DISCUSSION_MESSAGE', message]] : []),
  ])
  expect(client.entityManager.user?.getContact('ann')?.lastInteractedAt).toBeTruthy()
})
