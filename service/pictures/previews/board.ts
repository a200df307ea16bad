import { indexes } from '../../store/indexes'
import type { Store } from '../../store/Store'
import type { Box } from './fitBoxes'

const COLUMN = 220
const CARD = 56
const GAP = 14

/** So many cards of a column are seen. */
const CARDS = 6

const colors = ['#4dc9ff', '#7bda42', '#f5b500', '#fb8e00', '#f24e54', '#d26ac4', '#b088f6']

/** A task board as its columns with their cards. */
export function arrangeBoard(store: Store, id: string): Box[] {
  const columns = store
    .find(indexes.groupsOfProject, id)
    .filter(({ deleted, archived, parentId }) => !deleted && !archived && !parentId)
  return columns.flatMap(({ _id, style }, at) => {
    const x = at * (COLUMN + GAP)
    const color = colors[Number(style?.replace('STYLE_', '')) % colors.length] ?? '#4dc9ff'
    const groups = new Set([_id])
    for (const group of groups) {
      for (const inner of store.find(indexes.groupsOfGroup, group)) {
        if (!inner.deleted && !inner.archived) groups.add(inner._id)
      }
    }
    const tasks = [...groups]
      .flatMap((group) => store.find(indexes.tasksOfGroup, group))
      .filter(({ deleted, status }) => !deleted && status !== 'ARCHIVED')
      .slice(0, CARDS)
    return [
      { x, y: 0, width: COLUMN, height: 24, radius: 10, color },
      ...tasks.flatMap((_task, row): Box[] => {
        const y = 24 + GAP + row * (CARD + GAP)
        return [
          { x, y, width: COLUMN, height: CARD, radius: 10, color: '#ffffff' },
          { x: x + 16, y: y + 16, width: 110 + ((row * 37) % 70), height: 8, color: '#c3ccd4' },
          { x: x + 16, y: y + 34, width: 60, height: 8, color: '#dfe5ea' },
        ]
      }),
    ]
  })
}
