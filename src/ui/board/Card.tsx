import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { withBoundary } from '../base/Boundary'
import { brokenRow } from '../lists/brokenRow'
import { useTaskRowInputs } from '../tasks/useTaskRowInputs'
import { GroupHeader } from './GroupHeader'
import type { Item } from './Item'
import type { RowInputs } from './RowWrapper'
import { TaskListDraggableItem } from './TaskListDraggableItem'

interface CardProps extends Partial<RowInputs> {
  item: Item
  /** Whether this is the copy that follows the finger. */
  isCopy?: boolean
  showTaskBreadcrumb?: boolean
  showTaskZone?: boolean
}

const readEntity = ({ item }: CardProps) => item.row().task ?? item.row().header?.group

/** A row of a board: the card of a task, or the header of a sub-category. */
export const Card = memo(withBoundary('card', PlainCard, readEntity, brokenRow))

function PlainCard(props: CardProps) {
  const { item, toggleTaskCreate } = props
  const { header, task } = item.row()
  if (task) return <TaskCard {...props} task={task} />
  if (!header) return null
  return (
    <GroupHeader
      group={header.group}
      numberOfParents={header.group.level}
      numberOfTasks={header.rows.length}
      onEdit={(group) => item.row().header?.onEditGroup?.(group)}
      toggleTaskCreate={toggleTaskCreate}
      style={styles.header}
    />
  )
}

function TaskCard({
  item,
  task,
  hidden,
  onPress,
  onLongPress,
  isCopy,
  showTaskBreadcrumb = false,
  showTaskZone,
}: CardProps & { task: TaskModel }) {
  const inputs = useTaskRowInputs(task, 'own')
  return (
    <>
      <TaskListDraggableItem
        {...inputs}
        sectionId={item.row().groupId ?? undefined}
        showBreadcrumb={showTaskBreadcrumb}
        showZoneLabel={showTaskZone}
        showPercentageComplete
        showSpacing
        showDraggable={isCopy}
        onPress={onPress && (() => onPress(item))}
        onLongPress={onLongPress && (() => onLongPress(item))}
      />
      {hidden && <View style={styles.slot} />}
    </>
  )
}

const styles = StyleSheet.create({
  header: { marginHorizontal: 20, marginBottom: 20 },
  slot: {
    position: 'absolute',
    top: 0,
    bottom: 10,
    left: 16,
    right: 16,
    borderRadius: 11,
    backgroundColor: '#e8e8e8',
  },
})
