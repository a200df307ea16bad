/*
 * Renders chosen sample tasks as rows with separators, each example varying the ids and the row
 * options. Tasks come from the store by id. Presses and drags have no screen to lead to, so they
 * write to the address hash, where a test can read what was reported.
 */
import { useState } from 'react'
import { View } from 'react-native'
import type { TaskDragStart } from '../../../src/ui/tasks/TaskListItem'
import { TaskListItemSeparator } from '../../../src/ui/tasks/TaskListItemSeparator'
import { TaskRow, type TaskRowProps } from '../../../src/ui/tasks/TaskRow'
import { type ExampleId, store } from './store'

/**
 * Partial, because Rows fills in the task and some defaults; options that an example passes are
 * spread last and win over those defaults.
 */
interface RowsProps extends Partial<TaskRowProps> {
  ids: readonly ExampleId[]
}

/** As lists show them. */
function Rows({ ids, ...options }: RowsProps) {
  return (
    <View>
      {ids.map((id) => {
        // The lookup may find nothing, and such an id is then skipped along with its separator.
        const task = store.getCollection('TASK').get(id)
        return (
          task && (
            <View key={id}>
              <TaskRow
                task={task}
                showPercentageComplete
                onPress={open}
                onLongPress={drag}
                {...options}
              />
              <TaskListItemSeparator />
            </View>
          )
        )
      })}
    </View>
  )
}

/** What a test can see of a press on a card. */
function open(taskId: string): void {
  window.location.hash = taskId
}

function drag({ activeItemId, draggableXOffset, draggableYOffset }: TaskDragStart): void {
  // Offsets may be fractions; rounding gives a stable text. Math.round ignores the index that map
  // passes as well.
  const place = [draggableXOffset, draggableYOffset].map(Math.round)
  // The array joins itself with commas, so "plain" at 12.4 and 30.6 gives "plain,12,31".
  window.location.hash = `${activeItemId},${place}`
}

export const Plain = () => <Rows ids={['plain', 'dates', 'high', 'urgent', 'held', 'half']} />
export const Done = () => <Rows ids={['done', 'archived']} showBreadcrumb />
export const Full = () => <Rows ids={['all']} showNotes showBreadcrumb additionalDetails="3 days" />
export const Covers = () => <Rows ids={['cover']} />
export const Planned = () => <Rows ids={['now', 'next', 'later']} />
export const LongNames = () => <Rows ids={['japanese', 'german']} showBreadcrumb />
export const Locked = () => <Rows ids={['plain', 'cover']} dragEnabled={false} />
export const Assigned = () => <Rows ids={['now', 'plain']} showAssignedByAvatar />
/**
 * Each part of the search term occurs in one of the names: "colour" in "colours", "win" in
 * "windows", and the Japanese part in the Japanese name.
 */
export const Found = () => (
  <Rows
    ids={['all', 'japanese', 'done']}
    searchTerm="colour win 送って"
    showPercentageComplete={false}
  />
)
export const Dragged = () => <Rows ids={['now', 'plain']} showDraggable />

export function Selectable() {
  // These are the selected ids, not the rows shown: "high" starts out ticked among three rows.
  const [ids, setIds] = useState<readonly string[]>(['high'])
  // Pressing "plain" first gives high and plain; pressing "high" after that leaves plain alone.
  const toggle = (_: unknown, taskId: string) =>
    setIds(ids.includes(taskId) ? ids.filter((id) => id !== taskId) : [...ids, taskId])
  return (
    <Rows
      ids={['plain', 'high', 'now']}
      enableMultiSelect
      selectedItemIds={ids}
      onPressSelect={toggle}
      showPercentageComplete={false}
    />
  )
}
