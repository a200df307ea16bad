import type { EntityType } from '../../../src/entities/EntityTypes'
import { documentId } from '../../demo/documents'
import { create, TestClient, update } from '../../testing/TestClient'
import { testService } from '../../testing/testService'

const service = testService()

/** More than functions can call each other. */
const MANY = 2000

const inChain = (at: number) => `part-${at - 1}`

test.each<[string, EntityType, string, object, (at: number) => string, object]>([
  [
    'a list goes with its entries',
    'PROJECT_BOARD_ITEM',
    'deleted',
    { projectBoardId: documentId('window'), type: 'list' },
    () => 'part-0',
    { type: 'list_item' },
  ],
  [
    'a category is archived with those in it, one in the other',
    'GROUP',
    'archived',
    { projectId: documentId('next-year'), listPosition: 1 },
    inChain,
    {},
  ],
])('%s, however many there are', async (_, type, attribute, first, getParentId, others) => {
  const ellen = await TestClient.signIn(service.running)
  const parts = Array.from({ length: MANY }, (_part, at) => {
    const more = at > 0 ? { ...others, parentId: getParentId(at) } : {}
    return create(type, { _id: `part-${at}`, name: 'Part', ...first, ...more })
  })
  await ellen.send(...parts)
  await ellen.register()
  const end = update(type, 'part-0', (patches) => patches.update(attribute, true))
  const { results, received } = await ellen.send(end)
  const ended = received.filter(({ data }) =>
    JSON.stringify(data.patches ?? []).includes(`"/${attribute}","value":true`),
  )
  expect([results, ended.length]).toEqual([[200], MANY])
})
