import type { EntityType } from '../../../src/entities/EntityTypes'
import type { Context } from '../../context'
import { documentId } from '../../demo/documents'
import type { BranchRecord, DocumentRecord, DocumentType } from '../../entities/records'
import { create, TestClient, update } from '../../testing/TestClient'
import { testService } from '../../testing/testService'
import { drawPreview } from '.'

let context: Context

const service = testService((given) => {
  context = given
})

const [board, map, whiteboard] = ['shop', 'year', 'window'].map(documentId)
const findGroup = () => context.store.all('GROUP').find(({ projectId }) => projectId === board)
const findBranch = () =>
  context.store.all('PAPER_ITEM').find((each) => each.paperId === map && each.type === 'mainidea')

const draw = (type: DocumentType, id: string | undefined) =>
  drawPreview(context.store, type, context.store.get(type, id) as DocumentRecord).toString('base64')

const far = { x: 3000, y: 3000 }

test.each<[DocumentType, string | undefined, EntityType, () => object]>([
  ['PROJECT', board, 'TASK', () => ({ projectId: board, groupId: findGroup()?._id })],
  [
    'PAPER',
    map,
    'PAPER_ITEM',
    () => ({ paperId: map, parentId: findBranch()?._id, relative: far }),
  ],
  [
    'PROJECT_BOARD',
    whiteboard,
    'PROJECT_BOARD_ITEM',
    () => ({ projectBoardId: whiteboard, position: far }),
  ],
])('the small picture of a %s shows nothing that was deleted', async (type, id, part, describe) => {
  const ellen = await TestClient.signIn(service.running)
  const before = draw(type, id)
  const creation = create(part, { ...describe() })
  await ellen.send(creation)
  expect(draw(type, id)).not.toBe(before)
  const { _id } = creation.data.attributes as { _id: string }
  await ellen.send(update(part, _id, (patches) => patches.update('deleted', true)))
  expect(draw(type, id)).toBe(before)
})

test('the small picture of a board shows the tasks of all categories in a column, but of deleted ones', async () => {
  const ellen = await TestClient.signIn(service.running)
  const before = draw('PROJECT', board)
  const add = (_id: string, parentId: string | undefined) =>
    create('GROUP', { _id, name: _id, projectId: board, parentId })
  await ellen.send(
    ...[add('oak', findGroup()?._id), add('oak-chairs', 'oak')],
    create('TASK', { projectId: board, groupId: 'oak-chairs', createdBy: ellen.userId }),
  )
  expect(draw('PROJECT', board)).not.toBe(before)
  await ellen.send(update('GROUP', 'oak-chairs', (patches) => patches.update('deleted', true)))
  expect(draw('PROJECT', board)).toBe(before)
})

test('a map whose branches hang on each other by the thousand has a small picture', () => {
  const { store } = context
  const first = findBranch() as BranchRecord
  const before = draw('PAPER', map)
  for (let at = 0; at < 5000; at += 1) {
    const parentId = at > 0 ? `chain${at - 1}` : first._id
    store.put('PAPER_ITEM', { ...first, _id: `chain${at}`, type: 'node', parentId, relative: far })
  }
  expect(draw('PAPER', map)).not.toBe(before)
})
