import { useLayoutEffect, useRef } from 'react'
import { useRoomForButton } from '../buttons/useRoomForButton'
import { useNewTask } from '../tasks/newTask'
import type { ColumnItem } from './ColumnItem'
import { LIST_TOP } from './ColumnWindow'
import type { Item } from './Item'

/**
 * Scrolls a column just so far that the card of a new task stands free above the round buttons. It looks
 * again after each drawing until it is there: the heights of the rows on the way are only guessed.
 */
export function useNewCard(column: ColumnItem): void {
  const room = useRoomForButton()
  const newTask = useNewTask()
  const aimed = useRef<number>(undefined)
  const seen = useRef<string>(null)
  useLayoutEffect(() => {
    const item = newTask === null ? undefined : column.item(newTask)
    if (!item || seen.current === newTask) return
    const offset = findOffset(column, item, room)
    if (offset === column.scrollOffset()) seen.current = newTask
    else if (offset !== aimed.current) {
      const { height = 0 } = column.listViewLayout() ?? {}
      const isNear = Math.abs(offset - column.scrollOffset()) < height
      column.listView()?.scrollTo({ y: offset, animated: isNear })
    }
    aimed.current = offset
  })
}

function findOffset(column: ColumnItem, item: Item, room: number): number {
  const offset = column.scrollOffset()
  const [list, card] = [column.listViewLayout(), item.layout()]
  if (!list || !card) return offset
  const top = card.y - list.y
  const lowest = LIST_TOP + top + card.height + room - list.height
  return Math.min(Math.max(0, top), Math.max(lowest, offset))
}
