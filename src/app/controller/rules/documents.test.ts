import { RulesClient } from '../../testing/RulesClient'

let client: RulesClient

beforeEach(async () => {
  client = new RulesClient()
  await client.start()
})

afterEach(() => client.end())

const member = (userId: string) => ({ _id: `m-${userId}`, userId, permissionGroup: 'DEFAULT' })
const members = [member('me'), member('ann')]

test('a whiteboard, mind map or chat that the user leaves goes with its content', async () => {
  await client.load({
    USER: { me: {} },
    PROJECT_BOARD: { board: { members } },
    PROJECT_BOARD_ITEM: { note: { type: 'note', projectBoardId: 'board' } },
    PAPER: { map: { members } },
    PAPER_ITEM: { branch: { type: 'node', paperId: 'map' } },
    DISCUSSION: { chat: { members } },
    DISCUSSION_MESSAGE: { message: { discussionId: 'chat' } },
  })
  const types = [
    'PROJECT_BOARD',
    'PROJECT_BOARD_ITEM',
    'PAPER',
    'PAPER_ITEM',
    'DISCUSSION',
    'DISCUSSION_MESSAGE',
  ] as const
  const getAll = () => types.flatMap((type) => client.heldIds(type))
  const setMembers = (left: object[]) => {
    client.change(client.get('PROJECT_BOARD', 'board'), { members: left })
    client.change(client.get('PAPER', 'map'), { members: left })
    client.change(client.get('DISCUSSION', 'chat'), { members: left })
  }
  setMembers([member('me')])
  await client.written()
  expect(getAll()).toHaveLength(6)
  setMembers([])
  await client.written()
  expect(getAll()).toEqual([])
  for (const type of types) expect(await client.storedIds(type)).toEqual([])
})

test("what leaves the user's public documents goes, unless they are a member", async () => {
  const user = {
    publicPapers: ['a', 'b', 'c', 'not held'].map((paperId) => ({ paperId })),
    publicProjects: [{ projectId: 'a' }],
    publicProjectBoards: [{ projectBoardId: 'a' }],
  }
  await client.load({
    USER: { me: user, ann: user },
    PAPER: { a: {}, b: { members }, c: {} },
    PROJECT: { a: {} },
    PROJECT_BOARD: { a: {} },
  })
  const getIds = () => (['PAPER', 'PROJECT', 'PROJECT_BOARD'] as const).map(client.heldIds, client)
  const closed = { publicPapers: [{ paperId: 'c' }], publicProjects: null, publicProjectBoards: [] }
  client.change(client.get('USER', 'ann'), closed)
  expect(getIds()).toEqual([['a', 'b', 'c'], ['a'], ['a']])
  client.change(client.get('USER', 'me'), closed)
  expect(getIds()).toEqual([['b', 'c'], [], []])
})

test('an archived document gets the rights that its owner then has', async () => {
  const states = ['normal', 'archived'] as const
  const kinds = ['Project', 'ProjectWithParentBoard', 'Paper', 'ProjectBoard']
  const names = states.flatMap((state) => kinds.map((kind) => state + kind))
  const defaultPermissions = Object.fromEntries(names.map((name) => [name, { [name]: {} }]))
  const mine = { ownerUserId: 'me' }
  await client.load({
    USER: { me: { defaultPermissions } },
    PROJECT: {
      project: mine,
      ofMap: { ...mine, parentBoardId: 'map' },
      others: { ownerUserId: 'ann' },
    },
    PAPER: { map: mine },
    PROJECT_BOARD: { board: mine },
  })
  const documents = [
    client.get('PROJECT', 'project'),
    client.get('PROJECT', 'others'),
    client.get('PAPER', 'map'),
    client.get('PROJECT_BOARD', 'board'),
  ]
  const ofMap = client.get('PROJECT', 'ofMap')
  for (const state of states.toReversed()) {
    const archived = state === 'archived'
    const archive = {
      archived,
      archivedAt: archived ? '2026-01-01' : null,
      archivedBy: archived ? 'ann' : null,
    }
    for (const document of documents) client.change(document, archive)
    expect(
      [...documents, ofMap].map((each) => Object.keys(each.attributes.permissions ?? {})),
    ).toEqual([
      [`${state}Project`],
      [],
      [`${state}Paper`],
      [`${state}ProjectBoard`],
      [`${state}ProjectWithParentBoard`],
    ])
    expect(ofMap.attributes).toMatchObject(archive)
  }
})

test("a mind map's new fonts reach the stored text of all its branches", async () => {
  const inlineStyleRanges = [{ offset: 0, length: 3, style: 'fontsize-12' }]
  const richText = { blocks: [{ text: 'old', inlineStyleRanges }], entityMap: {} }
  await client.load({
    USER: { me: {} },
    PAPER: { map: {}, empty: {} },
    PAPER_ITEM: {
      centre: { type: 'mainidea', paperId: 'map', richText },
      branch: { type: 'node', paperId: 'map', parentId: 'centre', richText },
      other: { type: 'mainidea', paperId: 'other', richText },
    },
  })
  const setFonts = (id: string, ...sizes: number[]) => {
    const depthSettings = sizes.map((fontSize) => ({ fontSize, fontFamily: 'Lato' }))
    client.change(client.get('PAPER', id), { depthSettings })
  }
  const getSizes = async () =>
    (await client.stored('PAPER_ITEM'))
      .map((item) => `${item._id} ${/fontsize-\d+/.exec(JSON.stringify(item.richText))}`)
      .sort()
  setFonts('empty', 30)
  expect(await getSizes()).toEqual(['branch', 'centre', 'other'].map((id) => `${id} fontsize-12`))
  expect(client.get('PAPER', 'empty').has('lastUpdatedAt')).toBe(false)
  setFonts('map', 40, 20)
  expect(await getSizes()).toEqual([
    'branch fontsize-20',
    'centre fontsize-40',
    'other fontsize-12',
  ])
  const map = client.get('PAPER', 'map')
  expect(map.attributes).toMatchObject({ lastUpdatedBy: 'me', lastUpdatedAt: expect.any(String) })
  // Somebody else's change is theirs.
  client.change(map, { lastUpdatedBy: 'ann', depthSettings: [], version: 2 })
  expect(map.get('lastUpdatedBy')).toBe('ann')
})
