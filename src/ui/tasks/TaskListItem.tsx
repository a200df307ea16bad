import type { GestureResponderEvent, LayoutChangeEvent } from 'react-native'
import { StyleSheet, View } from 'react-native'
import { elevation } from '../kit/motion/elevation'
import { useMouseLift } from '../kit/press/lifting'
import type { OnLift } from '../kit/press/types'
import { Touchable } from '../kit/Touchable'
import { TaskAssigner } from './TaskAssigner'
import { TaskCardContent, type TaskCardOptions } from './TaskCardContent'
import { TaskSelectBox } from './TaskSelectBox'
import { getZoneFrameColour, TaskZoneLabel } from './TaskZoneLabel'
import type { TaskRowInputs } from './taskRowInputs'
import { useTaskCompletion } from './useTaskCompletion'

/** What a row says when it was held long enough to be dragged. */
export interface TaskDragStart {
  activeItemId: string
  activeSectionId?: string
  /** The touch on the screen, and in the row. */
  draggableX: number
  draggableY: number
  draggableXOffset: number
  draggableYOffset: number
  /** For the lists of `ui/sortable/`. */
  event: GestureResponderEvent
}

export interface TaskListItemOptions extends TaskCardOptions {
  /** Keeps the row off the sides of its list. */
  showSpacing?: boolean
  /** This is the copy that follows the finger. */
  showDraggable?: boolean
  /** The task that is dragged: its own row gives up its place. */
  activeItemId?: string | null
  dragEnabled?: boolean
  showZoneLabel?: boolean
  showAssignedByAvatar?: boolean
  enableMultiSelect?: boolean
  selectedItemIds?: readonly string[]
  /** Where in its list the row stands; comes back with its events. */
  sectionId?: string
  onPress: (taskId: string) => void
  onLongPress?: (start: TaskDragStart) => void
  onPressOut?: (event: GestureResponderEvent) => void
  onLayout?: (event: LayoutChangeEvent, taskId: string, sectionId?: string) => void
  onPressSelect?: (event: unknown, taskId: string) => void
}

type TaskListItemProps = TaskRowInputs & TaskListItemOptions

/** A task in a list. */
export function TaskListItem(props: TaskListItemProps) {
  const completion = useTaskCompletion(props)
  const { taskId, taskZone, showZoneLabel = true, showDraggable = false } = props
  const { sectionId, onLayout } = props
  const zone = showZoneLabel ? taskZone : null
  const isPlaceholder = props.activeItemId === taskId && !showDraggable
  const startDrag = findDragStart(props)
  return (
    <View
      // Browsers take their time to measure, so only what somebody asks for is measured.
      onLayout={
        onLayout && !isPlaceholder ? (event) => onLayout(event, taskId, sectionId) : undefined
      }
      aria-hidden={isPlaceholder}
      style={[
        styles.row,
        props.showSpacing && styles.spaced,
        showDraggable && styles.dragged,
        isPlaceholder && styles.placeholder,
      ]}
    >
      {props.showAssignedByAvatar && (
        <TaskAssigner assigned={props.taskAssigned} style={styles.assigner} />
      )}
      <View
        style={[styles.frame, zone && [styles.zone, { backgroundColor: getZoneFrameColour(zone) }]]}
      >
        {props.enableMultiSelect && !showDraggable && <TaskSelectBox {...props} />}
        <View style={styles.column}>
          <View
            {...useMouseLift(startDrag)}
            style={[
              styles.card,
              elevation(showDraggable ? 4 : 1),
              props.dragEnabled === false && styles.locked,
            ]}
          >
            <CardTouchable {...props} startDrag={startDrag} />
            <TaskCardContent {...props} {...completion} />
          </View>
          {zone && <TaskZoneLabel zone={zone} />}
        </View>
      </View>
    </View>
  )
}

/** None where the row can't be dragged. */
function findDragStart(props: TaskListItemProps): OnLift | undefined {
  const { taskId, sectionId, dragEnabled = true, onLongPress } = props
  if (!dragEnabled || !onLongPress) return undefined
  return (event) => {
    const { pageX, pageY, locationX, locationY } = event.nativeEvent
    onLongPress({
      activeItemId: taskId,
      activeSectionId: sectionId,
      draggableX: pageX,
      draggableY: pageY,
      draggableXOffset: locationX,
      draggableYOffset: locationY,
      event,
    })
  }
}

/** Lies under what the card shows, so that the card's own buttons aren't inside of another one. */
function CardTouchable({
  taskId,
  taskName,
  onPress,
  onPressOut,
  startDrag,
}: TaskListItemProps & { startDrag: OnLift | undefined }) {
  return (
    <Touchable
      label={taskName}
      onPress={() => onPress(taskId)}
      onLift={startDrag}
      onPressOut={onPressOut}
      style={styles.touchable}
    />
  )
}

const CORNER = 10

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  spaced: { marginHorizontal: 12 },
  dragged: { marginHorizontal: -5, paddingVertical: 10 },
  placeholder: { height: 0, overflow: 'hidden' },
  assigner: { marginHorizontal: 10 },
  frame: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  zone: { padding: 2, borderRadius: CORNER + 2 },
  column: { flex: 1 },
  card: { borderRadius: CORNER, backgroundColor: '#fff' },
  locked: { opacity: 0.66 },
  touchable: { ...StyleSheet.absoluteFill, borderRadius: CORNER },
})
