import type { AnyPatchBuilder } from '../../src/entities/PatchBuilder'
import type { CommentRecord } from '../../src/models/attributeTypes'
import { userId } from '../demo/Demo'
import { chatIdOf, documentId } from '../demo/documents'
import { secondLogin } from '../demoLogin'
import type { DocumentRecord } from '../entities/records'
import { service as author } from '../sync/publish'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const BOARD = documentId('window')

const service = testService(({ store }) => {
  const board = store.get('PROJECT_BOARD', BOARD) as DocumentRecord
  const members = board.members.map((member) =>
    member.userId === userId('priya')
      ? { ...member, permissionGroup: 'READ_ONLY' as const }
      : member,
  )
  store.put('PROJECT_BOARD', { ...board, members })
})

const change = (build: (patches: AnyPatchBuilder) => void) =>
  update('PROJECT_BOARD_ITEM', 'note', build)

test('who may only read a whiteboard changes nothing there but their own reactions', async () => {
  const ellen = await TestClient.signIn(service.running)
  const priya = await TestClient.signIn(service.running, secondLogin.email)
  const from = (addedBy: string, emoji: string) => ({ addedBy, emoji, addedAt: '2024-05-01' })
  const [hers, own] = [from(ellen.userId, '👍'), from(priya.userId, '🎉')]
  const comment = { _id: 'said', addedBy: ellen.userId, text: 'Warm?', reactions: [hers] }
  await ellen.send(
    create('PROJECT_BOARD_ITEM', {
      _id: 'note',
      type: 'note',
      projectBoardId: BOARD,
      reactions: [hers],
      comments: [comment],
    }),
    create('DISCUSSION_MESSAGE', { _id: 'hello', discussionId: chatIdOf('window'), text: 'Hello' }),
  )
  const refused = await priya.send(
    create('PROJECT_BOARD_ITEM', { type: 'note', projectBoardId: BOARD }),
    change((patches) => patches.update('position', { x: 1, y: 1 })),
    change((patches) => patches.update('tinymceNotes', 'Mine')),
    change((patches) => patches.update('locked', true)),
    change((patches) => patches.update('deleted', true)),
    change((patches) => patches.add('comments', { _id: 'new', addedBy: priya.userId, text: '' })),
    change((patches) => patches.removeByObject('comments', { _id: 'said' })),
    change((patches) => patches.removeByObject('reactions', hers)),
    change((patches) => patches.add('reactions', from(ellen.userId, '👎'))),
    update('PROJECT_BOARD', BOARD, (patches) => patches.update('name', 'Mine')),
  )
  expect(refused.results).toEqual(Array(10).fill(403))

  // The list that she sends lacks what Ellen has just said, and says something else in her name.
  const react = (...reactions: object[]) =>
    change((patches) => patches.updateByObject('comments', { _id: 'said' }, 'reactions', reactions))
  const given = await priya.send(
    update('DISCUSSION_MESSAGE', 'hello', (patches) => patches.add('reactions', own)),
    change((patches) => patches.add('reactions', own)),
    react(own, from(ellen.userId, '👎')),
  )
  expect(given.results).toEqual([200, 200, 200])
  // Her own copy lacks it too, so she is told.
  const told = given.received.findLast(({ type }) => type === 'UPDATE_ENTITY')
  expect(told).toMatchObject({
    clientId: author().clientId,
    data: { patches: [{ value: [hers, own] }] },
  })
  const read = async () => {
    const { projectBoardItems } = await ellen.getInitialData()
    const note = projectBoardItems.find(({ _id }: { _id: string }) => _id === 'note')
    return [note.reactions, note.comments.map(({ reactions }: CommentRecord) => reactions)]
  }
  expect(await read()).toEqual([[hers, own], [[hers, own]]])
  await priya.send(react())
  expect(await read()).toEqual([[hers, own], [[hers]]])
})

test('everybody may open a task of the service’s own templates, and change nothing of it', async () => {
  const priya = await TestClient.signIn(service.running, secondLogin.email)
  const board = await priya.call('GET', `/api/v2/projects/${documentId('template-launch')}`)
  const [{ _id: id, groupId }] = board.body.tasks
  const { status, body } = await priya.call('GET', `/api/v2/tasks/${id}`)
  expect([status, body.tasks[0]._id, body.groups[0]._id]).toEqual([200, id, groupId])
  const plan = update('TASK', id, (patches) =>
    patches.updateByKey('zones', priya.userId, null, 'NOW'),
  )
  const rename = update('TASK', id, (patches) => patches.update('name', 'Mine'))
  const linkedEntities = [{ entityId: id, entityType: 'TASK' }]
  const link = create('PAPER_ITEM', { paperId: documentId('year'), linkedEntities })
  expect((await priya.send(plan, rename, link)).results).toEqual([403, 403, 403])
})
