import type { GroupModel } from '../../models/boards/GroupModel'
import type { TaskModel } from '../../models/tasks/TaskModel'
import type { TaskUrgency, TaskZone } from '../../models/tasks/taskAttributes'
import type { Item } from './Item'

/** What the columns of a board stand for: the field of `BoardColumnData` that holds a column's value. */
export const SORT_TYPES = { GROUP: 'group', URGENCY: 'urgency', ZONE: 'zone' } as const

export type SortType = (typeof SORT_TYPES)[keyof typeof SORT_TYPES]

/** A category as screens hand it to a board: `level` is 0 at the top and one more for each step down. */
export type BoardCategory = GroupModel & { level?: number }

export type RowId = string | number

type EditCategory = (group: BoardCategory) => void

/** A sub-category that is shown inside a column, below a header of its own. */
export interface BoardSubGroup {
  /** No other row of the column may have it. */
  id: number
  name?: string
  rows: readonly BoardRow[]
  group: BoardCategory
  onEditGroup?: EditCategory
}

/** A task's card, or the header of a sub-category. */
export interface BoardRow {
  id: RowId
  task?: TaskModel
  name?: string
  /** The category in which the card is shown; comes back as `srcId`. */
  groupId?: string | null
  zone?: TaskZone
  urgency?: TaskUrgency
  /** Only the board itself makes rows with headers, from `subGroups`. */
  header?: BoardSubGroup
}

export interface BoardColumnData {
  /** The position in the list plus one: 1, 2, 3 … */
  id: number
  rows: readonly BoardRow[]
  /** The title where the column is no category. */
  label?: string
  zone?: TaskZone
  urgency?: TaskUrgency
  /** Null for the column of tasks without a category. */
  group?: BoardCategory | null
  onEditGroup?: EditCategory
  subGroups?: readonly BoardSubGroup[]
  name?: string
}

/** Where a card was dropped. */
export interface BoardDragEndEvent {
  /** The category that the card was shown in. */
  srcId: string | null | undefined
  /** The category, zone or urgency that it was dropped on. Null for no category. */
  targetId: string | null
  /** Its `row()` has the task. */
  draggedItem: Item
  /** The rows just above and below it: tasks, or headers of sub-categories. */
  previousItemId: RowId | undefined
  nextItemId: RowId | undefined
}
