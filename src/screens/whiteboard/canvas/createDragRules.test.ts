import { i18n } from '../../../i18n/i18n'
import { TaskClient } from '../../../models/testing/TaskClient'
import type { ProjectBoardItemAttributes } from '../../../models/whiteboards/whiteboardItemAttributes'
import { alerts } from '../../../platform/alerts/index.node'
import { createDragRules } from './createDragRules'
import { DropTargets } from './DropTargets'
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
  const drops = new DropTargets()
  const rules = createDragRules({ entityManager: client.entityManager, layout, drops, t: i18n.t })
  const node = rules.getNode('note')
  client.get('PROJECT_BOARD_ITEM', 'note').set(change)
  client.get('PROJECT_BOARD', 'wall').set({ members: getMembers(permissionGroup) } as never)
  client.takeSent()
  alerts.length = 0
  if (node) rules.onDrop({ node, isCorner: false }, { x: 50, y: 0 })
  expect(client.takeSent()).toHaveLength(count)
  expect(alerts.map(({ title }) => title)).toEqual(titles)
  layout.close()
})
