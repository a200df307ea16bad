import type { Context } from '../context'
import { addWhiteboard } from '../demo/createWhiteboard'
import { Demo } from '../demo/Demo'

/** Between the left edges of two items, and between their upper ones. */
const STEP = 300

const KINDS = ['note', 'note', 'text', 'note', 'list'] as const

export const getLargeWhiteboardName = (count: number): string => `Board of ${count}`

const countColumns = (count: number): number => Math.ceil(Math.sqrt(2 * count))

/** The name of the item that the view has in its middle at first. */
export function getMiddleItem(count: number): string {
  const columns = countColumns(count)
  const rows = Math.ceil(count / columns)
  return `Item ${Math.floor(rows / 2) * columns + Math.floor(columns / 2) + 1}`
}

/**
 * A whiteboard of the demo user with that many items, for tests and benchmarks of what they cost. They
 * are called "Item 1" and so on, and stand in rows, twice as many in a row as there are rows.
 */
export function addLargeWhiteboard(context: Context, count: number): void {
  const columns = countColumns(count)
  const name = getLargeWhiteboardName(count)
  addWhiteboard(new Demo(context, ''), {
    key: name,
    name,
    members: ['ellen', 'priya'],
    created: 1,
    items: Array.from({ length: count }, (_, at) => ({
      key: `${at + 1}`,
      type: KINDS[at % KINDS.length] ?? 'note',
      text: `Item ${at + 1}`,
      x: (at % columns) * STEP,
      y: Math.floor(at / columns) * STEP,
    })),
  })
}
