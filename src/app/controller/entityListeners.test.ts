import { getNotesHolder } from '../../models/notes/notesHolder'
import { RulesClient } from '../testing/RulesClient'

let client: RulesClient

beforeEach(async () => {
  client = new RulesClient()
  await client.start()
  await client.load({
    USER: { me: {} },
    GROUP: { top: {}, sub: { parentId: 'top' }, deep: { parentId: 'sub' }, other: {} },
  })
})

const getAll = (name: 'style' | 'archivedBy') =>
  client.entityManager.getCollection('GROUP').pluck(name)

test('sub-categories of every level follow their category, here and on disk', async () => {
  client.change(client.get('GROUP', 'sub'), { style: 'STYLE_4' })
  expect(getAll('style')).toEqual(['STYLE_1', 'STYLE_4', 'STYLE_4', 'STYLE_1'])
  client.change(client.get('GROUP', 'top'), {
    archived: true,
    archivedAt: 'today',
    archivedBy: 'me',
  })
  expect((await client.stored('GROUP')).filter(({ archived }) => archived)).toHaveLength(3)
  expect(getAll('archivedBy')).toEqual(['me', 'me', 'me', null])
  client.change(client.get('GROUP', 'top'), { archived: false, archivedAt: null, archivedBy: null })
  expect(getAll('archivedBy')).toEqual([null, null, null, null])
  await client.end()
})

test('what is archived along, and comes back along, tells who did it and when', async () => {
  await client.load({ PAPER: { map: {} }, PROJECT: { ofMap: { parentBoardId: 'map' } } })
  const pairs = [
    [client.get('PAPER', 'map'), client.get('PROJECT', 'ofMap')],
    [client.get('GROUP', 'top'), client.get('GROUP', 'deep')],
  ] as const
  for (const [first, along] of pairs) {
    for (const archived of [true, false]) {
      first.updateArchived(client.entityManager, archived)
      const { archivedAt, archivedBy } = first.attributes
      expect(archivedBy).toBe(archived ? 'me' : null)
      expect(along.attributes).toMatchObject({ archived, archivedAt, archivedBy })
    }
  }
  await client.written()
})

test('notes that somebody leaves open are free after half an hour, though nobody has looked at them', async () => {
  await client.load({
    TASK: { task: {} },
    PAPER_ITEM: { branch: { type: 'node', paperId: 'map' } },
    PROJECT_BOARD_ITEM: { item: { type: 'text', projectBoardId: 'wall' } },
  })
  const owners = [
    client.get('TASK', 'task'),
    client.get('PAPER_ITEM', 'branch'),
    client.get('PROJECT_BOARD_ITEM', 'item'),
  ]
  for (const owner of owners) client.change(owner, { userIdEditingTinymceNotes: 'bo' })
  const getHolders = () => owners.map((owner) => getNotesHolder(owner, client.entityManager))
  expect(getHolders()).toEqual(['bo', 'bo', 'bo'])
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 30 * 60_000)
  expect(getHolders()).toEqual([null, null, null])
  now.mockRestore()
  await client.end()
})

test('no rule runs any more when the listening has ended', async () => {
  client.controller.cleanupEntityEventListeners()
  client.change(client.get('GROUP', 'top'), { style: 'STYLE_4' })
  expect(getAll('style')).toEqual(['STYLE_4', 'STYLE_1', 'STYLE_1', 'STYLE_1'])
  await client.end()
})

test('a rule that fails does not take the change along', async () => {
  jest.spyOn(client.entityManager, 'getCollection').mockImplementation(() => {
    throw new Error('broken')
  })
  client.entityManager.updateEntity({
    entity: client.entityManager.collections.GROUP?.get('top') as never,
    patches: [{ op: 'UPDATE', path: '/style', value: 'STYLE_4' }],
  })
  expect(client.errors).toHaveBeenCalledTimes(1)
  expect(client.messages).toHaveLength(1)
  await client.written()
})
