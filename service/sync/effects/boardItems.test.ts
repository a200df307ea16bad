import { documentId } from '../../demo/documents'
import type { EntityRecord } from '../../entities/records'
import { create, TestClient, update } from '../../testing/TestClient'
import { testService } from '../../testing/testService'

const service = testService()

test('what somebody puts into a deleted section or collection stands on the whiteboard', async () => {
  const ellen = await TestClient.signIn(service.running)
  const projectBoardId = documentId('window')
  const item = (_id: string, type: string, x: number, y: number, parentId: string | null = null) =>
    create('PROJECT_BOARD_ITEM', { _id, type, projectBoardId, position: { x, y }, parentId })
  const remove = (id: string) =>
    update('PROJECT_BOARD_ITEM', id, (patches) => patches.update('deleted', true))
  await ellen.send(
    item('section', 'section', 9000, 500),
    item('notes', 'note', 20, 30, 'section'),
    item('list', 'list', 0, 0),
    // Before the one around them is deleted, and after.
    item('early', 'note', 5, 5, 'notes'),
    item('entry', 'list_item', 0, 0, 'list'),
    ...['notes', 'list'].map(remove),
    item('late', 'note', 7, 7, 'notes'),
    remove('section'),
    item('latest', 'note', 9, 9, 'notes'),
  )
  const { body } = await ellen.call('GET', '/api/v2/init')
  const items = body.projectBoardItems as EntityRecord[]
  const places = ['early', 'late', 'latest', 'entry'].map((id) => {
    const { parentId, position } = items.find(({ _id }) => _id === id) as EntityRecord
    return [id, parentId, position]
  })
  expect(places).toEqual([
    ['early', null, { x: 9020, y: 530 }],
    ['late', null, { x: 9040, y: 550 }],
    ['latest', null, { x: 9060, y: 570 }],
    ['entry', 'list', { x: 0, y: 0 }],
  ])
})
