import { act, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../../app/appInstance'
import { TaskClient } from '../../../models/testing/TaskClient'
import { type CanvasNode, createLayout } from '../../../models/whiteboards/createLayout'
import { textToDraft } from '../../../text/richText/rteToDraft'
import { setNavigation } from '../../../ui/kit/screen/navigation'
import { UploadManager } from '../../../ui/upload/UploadManager'
import { UploadManagerContext } from '../../../ui/upload/UploadManagerContext'
import { DropTargets } from '../canvas/DropTargets'
import { WhiteboardContext } from '../canvas/WhiteboardContext'
import { WhiteboardLayout } from '../canvas/WhiteboardLayout'
import { ActionButton } from './ActionButton'
import { BoardItemFactory } from './BoardItemFactory'
import { ImagePreview } from './ImagePreview'

const note = { type: 'note', width: 200, height: 200, name: 'A note' }

/** Draws the first of these items, by id. */
function show(items: Record<string, object>) {
  const [id = ''] = Object.keys(items)
  const client = new TaskClient({
    PROJECT_BOARD_ITEM: Object.fromEntries(
      Object.entries(items).map(([each, item], at) => [
        each,
        { projectBoardId: 'board', createdAt: `2024-01-0${at + 1}`, ...item },
      ]),
    ),
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  const { models } = client.entityManager.getCollection('PROJECT_BOARD_ITEM')
  const node = createLayout(models, client.entityManager).find((each) => each.id === id)
  if (!node) throw new Error(`${id} isn't laid out`)
  const drops = new DropTargets()
  const draw = (drawn: CanvasNode) => (
    <WhiteboardContext value={{ drops } as never}>
      <BoardItemFactory node={drawn} />
    </WhiteboardContext>
  )
  const view = render(draw(node))
  const redraw = (moved: CanvasNode) => view.rerender(draw(moved))
  return { client, drops, redraw, item: client.get('PROJECT_BOARD_ITEM', id) }
}

const file = (filename: string | null) => ({
  attachments: [{ _id: 'file', type: 'LINK', filename, url: 'https://a.b/c' }],
})
const count = (type: string) => screen.UNSAFE_queryAllByType(type as never).length

test.each<[string, object, string[]]>([
  [
    'a file',
    { type: 'attachment', ...file('plan.v2.pdf') },
    ['PDF', 'plan.v2.pdf', 'PDF Document'],
  ],
  ['a file without an ending', { type: 'attachment', ...file('plan') }, ['UKN', 'UKN Document']],
  ['a file that a colleague is still sending', { type: 'attachment' }, ['Uploading']],
  ['a bare link', { type: 'link', data: { url: 'https://a.b' } }, ['https://a.b', 'Hyperlink']],
  ['a strange link', { type: 'link', data: { url: {}, title: [] } }, ['Hyperlink']],
  ['a sketch', { type: 'sketch' }, ['Unsupported sketch']],
  [
    'a pile that was renamed offline',
    { ...note, group: true, plainText: 'Old', text: textToDraft('Ideas') },
    ['Ideas'],
  ],
  [
    'a card whose board is gone',
    { type: 'project', name: 'Gone', referencedEntityId: 'x' },
    ['Gone'],
  ],
])('the words on %s', async (_, item, words) => {
  show({ item })
  // Until the icons have their font.
  await act(async () => {})
  for (const word of words) expect(screen.getByText(word)).toBeTruthy()
})

test('a list and a pile follow what they hold, whoever changes it', () => {
  const { client } = show({
    list: { type: 'list', name: 'To buy' },
    second: { type: 'list_item', parentId: 'list', name: 'Lamp', listPosition: 2 },
    first: {
      type: 'list_item',
      parentId: 'list',
      name: 'Chair',
      plainText: 'Before it was renamed',
      listPosition: 1,
    },
  })
  const read = () => screen.getAllByText(/^\d\.$/).length
  expect([read(), screen.queryAllByText(/Lamp|Chair/).length]).toEqual([2, 2])
  act(() => {
    client.get('PROJECT_BOARD_ITEM', 'second').set('parentId', 'other')
    client.hold({
      PROJECT_BOARD_ITEM: {
        third: { type: 'list_item', projectBoardId: 'board', parentId: 'list', name: 'Desk' },
      },
    })
  })
  expect([read(), screen.queryByText('Lamp'), !!screen.getByText('Desk')]).toEqual([2, null, true])

  const pile = show({
    pile: { ...note, group: true, plainText: 'Ideas' },
    a: { ...note, parentId: 'pile' },
  })
  expect(screen.getByText('1')).toBeTruthy()
  act(() => {
    pile.client.hold({
      PROJECT_BOARD_ITEM: { b: { ...note, projectBoardId: 'board', parentId: 'pile' } },
    })
  })
  expect(screen.getByText('2')).toBeTruthy()
})

test('an arrow turns with the section around one of its ends, and goes with its items', () => {
  const { client, redraw } = show({
    arrow: { type: 'arrow', data: { start: 'a', end: 'b' } },
    section: { type: 'section', width: 300, height: 300, position: { x: 0, y: 0 } },
    a: { ...note, parentId: 'section', position: { x: 0, y: 0 } },
    b: { ...note, position: { x: 400, y: 10 } },
  })
  const layout = new WhiteboardLayout('board', client.entityManager)
  const getNode = (id: string) => layout.getNode(id) as CanvasNode
  const getStart = () => {
    redraw(layout.getFollowing(getNode('arrow')))
    return screen.UNSAFE_getByType('RNSVGLine' as never).props.x1
  }
  expect(getStart()).toBe(10)
  // A finger moves it there, and back.
  layout.follow({ ...getNode('section'), x: 800 })
  expect(getStart()).toBe(190)
  layout.follow(getNode('section'))
  expect(getStart()).toBe(10)
  // Somebody else does.
  client.get('PROJECT_BOARD_ITEM', 'section').set('position', { x: 800, y: 0 })
  layout.hold(false)
  expect(getStart()).toBe(190)
  layout.close()

  show({ arrow: { type: 'arrow', data: { start: 'a', end: 'gone' } }, a: note })
  expect(count('RNSVGLine')).toBe(0)
})

test('a picture shows that it is on its way, and takes nobody else’s listeners along', () => {
  const { client } = show({ item: { type: 'image', ...file('a.png') } })
  client.entityManager.getAPI = () => ({ getUploadLocation: () => ({ abort() {} }) }) as never
  const manager = new UploadManager({ entityManager: client.entityManager })
  const attach = jest.fn()
  const batch = { type: 'UPLOAD', entityId: 'item' } as const
  manager.addListener('UPLOAD', 'item', 'BATCH_DONE', attach)
  const view = render(
    <UploadManagerContext value={manager}>
      <ImagePreview item={client.get('PROJECT_BOARD_ITEM', 'item')} />
    </UploadManagerContext>,
  )
  const isWaiting = () => count('Image') === 0
  const upload = { name: 'b.png', uri: 'b', size: 1 }
  const addFile = () =>
    manager.queueAttachmentUpload({
      entityId: 'item',
      entityType: 'PROJECT_BOARD_ITEM',
      file: upload,
    })
  const cancelFile = () => manager.cancelUpload(manager.getLinkedUploadIds(batch)[0] ?? '')
  expect(isWaiting()).toBe(false)
  act(addFile)
  expect(isWaiting()).toBe(true)
  act(cancelFile)
  expect(isWaiting()).toBe(false)

  act(addFile)
  view.unmount()
  attach.mockClear()
  cancelFile()
  expect(attach).toHaveBeenCalledTimes(1)
})

test('chips show what there is, and lead to it', () => {
  const navigate = jest.fn()
  setNavigation({ navigate } as never)
  const { item } = show({ item: note })
  expect(screen.UNSAFE_queryAllByType(ActionButton)).toEqual([])
  act(() => {
    item.set('comments', [{ _id: 'one' }, { _id: 'two' }] as never)
    item.set('description', 'From an older client')
    item.set('reactions', [{ addedBy: 'ann', emoji: '\u{1F44D}', addedAt: '' }])
  })
  const getChips = () => screen.UNSAFE_getAllByType(ActionButton).map(({ props }) => props)
  const press = (label: string) =>
    act(() =>
      getChips()
        .find((chip) => chip.label === label)
        ?.onPress(),
    )
  press('Comments: 2')
  press('Notes')
  expect(navigate.mock.calls.map(([to]) => to)).toEqual([
    { routeName: 'WhiteboardComments', params: { id: 'board', itemId: 'item' } },
    { routeName: 'WhiteboardNotes', params: { boardId: 'board', itemId: 'item' } },
  ])
  press('Likes: 1')
  press('Likes: 2')
  expect(getChips().map(({ label }) => label)).toEqual(['Likes: 1', 'Notes', 'Comments: 2'])
  setNavigation(null)
})

test('only what would make a collection says so', () => {
  const { drops } = show({ item: note })
  act(() => drops.setOver('item'))
  expect(screen.getByText('Create a collection')).toBeTruthy()
  act(() => drops.setOver('other'))
  expect(screen.queryByText('Create a collection')).toBeNull()
  const pile = show({ item: { ...note, group: true } })
  act(() => pile.drops.setOver('item'))
  expect(screen.queryByText('Create a collection')).toBeNull()
})
