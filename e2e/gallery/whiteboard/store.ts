/*
 * Seeds a store for a whiteboard gallery with one user, two boards and a set of items. Small
 * helpers return fragments of attributes, which item completes with a board and a creation time
 * before createStore takes them all. Every item lies on the board "wall", and parentId ties the
 * members of a list or a collection to the item that holds them. The board "read" has no items
 * here and differs from "wall" only in the permission group of its member. Two plain objects are
 * attached to the finished store at the end.
 */
import { textToDraft } from '../../../src/text/richText/rteToDraft'
import { createStore } from '../page/createStore'

const permissions = { projectBoard: { value: 'YES' } }
const member = (userId: string, permissionGroup: string) => ({
  _id: userId,
  userId,
  permissionGroup,
})

/**
 * Meant to be spread into an item, since position is nested while width and height stand beside
 * it.
 */
const place = (x: number, y: number, width: number, height: number) => ({
  position: { x, y },
  width,
  height,
})

/**
 * The markup has to be encoded because a bare # of a colour would start the fragment of the URL
 * and cut the image off there.
 */
const drawing = (colour: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 3"><path fill="${colour}" d="M0 0h4v3H0z"/><path fill="#fff" d="M0 3L2 1l2 2z"/></svg>`,
  )}`

/**
 * The colour serves as the id of the attachment too, so two pictures need different colours to
 * have different ids.
 */
const picture = (colour: string) => ({
  ...{ type: 'image', ...place(0, 0, 90, 70) },
  attachments: [{ _id: colour, type: 'UNSPLASH', filename: 'Woods', url: drawing(colour) }],
})

/**
 * Shared by all calls of item, so the order in which the calls run decides the creation times. The
 * list entries below are built first and get 00:01 to 00:04; the section follows with 00:05.
 */
let minute = 0

const item = (attributes: object) => {
  minute += 1
  // The attributes are spread last and win over the board and the time given here.
  return {
    projectBoardId: 'wall',
    createdAt: new Date(Date.UTC(2024, 0, 1, 0, minute)).toISOString(),
    ...attributes,
  }
}

const ENTRIES = ['Oak from the sawmill', 'Letters for the door', 'ドアの文字', 'Lamps']

/**
 * Pairs of id and item, ready for Object.fromEntries. Ids count from 0 and positions from 1:
 * "Lamps" is entry3 at listPosition 4.
 */
const entries = ENTRIES.map((name, index) => [
  `entry${index}`,
  item({ type: 'list_item', parentId: 'list', name, listPosition: index + 1 }),
])

/**
 * Object.assign writes the two extra members onto the store that createStore returned, not onto a
 * copy. The queue methods do nothing, so messages queued through them go nowhere. The cast hides
 * both extras, and importers see the plain type of a store.
 */
export const store = Object.assign(
  createStore({
    USER: { me: { fullname: 'Mia Berg' } },
    PROJECT_BOARD: {
      wall: { name: 'Shop', permissions, members: [member('me', 'ADMIN')] },
      read: { name: 'Shop', permissions, members: [member('me', 'READ_ONLY')] },
    },
    PROJECT_BOARD_ITEM: {
      section: item({
        ...{ type: 'section', text: textToDraft('Opening party'), ...place(20, 20, 300, 120) },
        ...{
          fill: '#FFFFFF',
          stroke: '#A1D6FF',
          description: 'All that has to be there on the day',
        },
      }),
      note: item({
        ...{ type: 'note', text: textToDraft('Paint the door'), stroke: '#B2FE90' },
        ...{ ...place(20, 160, 150, 90), reactions: [{ emoji: '👍', addedBy: 'me' }] },
      }),
      list: item({
        ...{ type: 'list', text: textToDraft('To buy'), fill: '#FEE990', stroke: '#F0D359' },
        ...place(190, 160, 150, 90),
      }),
      text: item({
        type: 'text',
        text: textToDraft('Harbour Street 5'),
        ...place(20, 270, 150, 50),
      }),
      locked: item({
        ...{ type: 'note', text: textToDraft('Locked'), stroke: '#FF9A99', locked: true },
        ...place(20, 330, 150, 50),
      }),
      notes: item({
        ...{ type: 'note', group: true, text: textToDraft('Ideas'), stroke: '#FBE199' },
        ...place(20, 400, 70, 50),
      }),
      pictures: item({
        ...{ type: 'image', group: true, text: textToDraft('Woods') },
        ...place(100, 400, 70, 50),
      }),
      link: item({ type: 'link', data: { url: 'https://tovra.test' }, ...place(190, 400, 70, 50) }),
      shape: item({ type: 'shape', ...place(270, 400, 70, 50) }),
      a: item({
        ...place(0, 0, 90, 60),
        type: 'note',
        parentId: 'notes',
        text: textToDraft('Free bread'),
        stroke: '#FEBA90',
      }),
      b: item({
        ...place(0, 0, 90, 60),
        type: 'note',
        parentId: 'notes',
        text: textToDraft('A band'),
        stroke: '#99F3FF',
      }),
      c: item({
        ...place(0, 0, 90, 60),
        type: 'note',
        parentId: 'notes',
        text: textToDraft('Flags'),
        stroke: '#F89AFF',
      }),
      files: item({
        ...{ type: 'attachment', group: true, text: textToDraft('Plans') },
        ...place(20, 460, 70, 50),
      }),
      plan: item({
        ...{ type: 'attachment', parentId: 'files', ...place(0, 0, 146, 198) },
        attachments: [{ _id: 'plan', type: 'UPLOAD', filename: 'Plan of the shop.pdf' }],
      }),
      site: item({
        ...{ type: 'link', parentId: 'files', ...place(0, 0, 146, 198) },
        data: { url: 'https://tovra.test/woods', title: 'Woods' },
      }),
      oak: item({ parentId: 'pictures', ...picture('#8fbf5a') }),
      pine: item({ parentId: 'pictures', ...picture('#4a7ba6') }),
      ...Object.fromEntries(entries),
    },
  }),
  {
    service: { getClientId: () => 'gallery' },
    outboundMessageManager: { queueMessage() {}, queueMessages() {} },
  },
) as unknown as ReturnType<typeof createStore>
