import { i18n } from '../../../i18n/i18n'
import { TaskClient } from '../../../models/testing/TaskClient'
import type { ProjectBoardItemAttributes } from '../../../models/whiteboards/whiteboardItemAttributes'
import { alerts } from '../../../platform/alerts/index.node'
import { DropTargets } from './DropTargets'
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
