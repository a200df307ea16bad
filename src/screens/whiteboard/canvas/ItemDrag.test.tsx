import { i18n } from '../../../i18n/i18n'
import { TaskClient } from '../../../models/testing/TaskClient'
import type { ProjectBoardItemAttributes } from '../../../models/whiteboards/whiteboardItemAttributes'
import { alerts } from '../../../platform/alerts/index.node'
import { DropTargets } from './DropTargets'
import { ItemCarrier } from './ItemCarrier'
import { ItemDrag } from './ItemDrag'
import { listItemGrips } from './listBoardItems'
import { WhiteboardLayout } from './WhiteboardLayout'

const getMembers = (permissionGroup: string) => [{ _id: 'm', userId: 'me', permissionGroup }]

test.each<[string, Partial<ProjectBoardItemAttributes>, string, number, string[]]>([
  ['it is dropped', {}, 'DEFAULT', 1, []],
  ['somebody locks it', { locked: true }, 'DEFAULT', 0, []],
  ['somebody takes the right away', {}, 'READ_ONLY', 0, ['Sorry']],
])('an item is held, and then %s', (_, change, permissionGroup, count, titles) => {
  const item = { type: 'note', projectBoardId: 'wall', position: { x: 0, y: 0 } }
  const client = new TaskClient({
    PROJECT_BOARD: { wall: { members: getMembers('DEFAULT') } },
    PROJECT_BOARD_ITEM: { note: item },
  })
  const layout = new WhiteboardLayout('wall', client.entityManager)
  const drag = new ItemDrag(client.entityManager, layout, new DropTargets(), i18n.t)
  for (const grip of listItemGrips(layout.nodes, null)) drag.lift(grip, { x: 10, y: 10 })
  client.get('PROJECT_BOARD_ITEM', 'note').set(change)
  client.get('PROJECT_BOARD', 'wall').set({ members: getMembers(permissionGroup) } as never)
  client.takeSent()
  alerts.length = 0
  drag.drop({ x: 50, y: 0 })
  expect(client.takeSent()).toHaveLength(count)
  expect(alerts.map(({ title }) => title)).toEqual(titles)
  layout.close()
})

test.each<Partial<ProjectBoardItemAttributes>>([{ locked: true }, { parentId: 'theirs' }])(
  'an item that can no longer join what it is held over hides nothing there: %j',
  async (change) => {
    const note = { type: 'note', projectBoardId: 'wall', width: 100, height: 100 }
    const client = new TaskClient({
      PROJECT_BOARD: { wall: { members: getMembers('DEFAULT') } },
      PROJECT_BOARD_ITEM: {
        a: { ...note, position: { x: 0, y: 0 } },
        b: { ...note, position: { x: 2000, y: 0 } },
      },
    })
    const layout = new WhiteboardLayout('wall', client.entityManager)
    const drops = new DropTargets()
    const drag = new ItemDrag(client.entityManager, layout, drops, i18n.t)
    drag.grips.value = listItemGrips(layout.nodes, null)
    const carrier = new ItemCarrier(drag, layout)
    for (const x of [10, 1980]) {
      carrier.step('a', { x, y: 0 })
      await new Promise(setImmediate)
    }
    expect(drops.overId).toBe('b')
    client.get('PROJECT_BOARD_ITEM', 'b').set(change)
    client.takeSent()
    carrier.putDown()
    expect(client.takeSent()).toEqual([])
    layout.close()
  },
)

test('by keys an item goes over others, and is dropped once', () => {
  const note = { type: 'note', projectBoardId: 'wall', width: 100, height: 100 }
  const client = new TaskClient({
    PROJECT_BOARD: { wall: { members: getMembers('DEFAULT') } },
    PROJECT_BOARD_ITEM: {
      a: { ...note, position: { x: 0, y: 0 } },
      b: { ...note, position: { x: 110, y: 0 } },
      fixed: { ...note, position: { x: 0, y: 500 }, pinned: true },
    },
  })
  const layout = new WhiteboardLayout('wall', client.entityManager)
  const drag = new ItemDrag(client.entityManager, layout, new DropTargets(), i18n.t)
  drag.grips.value = listItemGrips(layout.nodes, null)
  const carrier = new ItemCarrier(drag, layout)
  client.takeSent()
  expect(carrier.step('fixed', { x: 20, y: 0 })).toBeNull()
  for (let step = 0; step < 12; step += 1) carrier.step('a', { x: 20, y: 0 })
  expect(client.takeSent()).toEqual([])
  carrier.putDown()
  carrier.putDown()
  // Somebody else may be putting it into a section, from which its place would count.
  const free = ['/parentId', null]
  expect(client.takeSent()).toEqual([['a', ['/position', { x: 240, y: 0 }], free]])
  expect(layout.isBusy()).toBe(false)
  layout.close()
})
