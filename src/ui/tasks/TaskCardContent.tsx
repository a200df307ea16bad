import { StyleSheet, View } from 'react-native'
import { scale } from '../kit/scale'
import { getStyleColors } from '../theme/ThemeRegistry'
import { Text } from '../widgets/Text'
import { TaskAssignedUsersIndicator } from './TaskAssignedUsersIndicator'
import { TaskBreadcrumb } from './TaskBreadcrumb'
import { TaskCoverImage } from './TaskCoverImage'
import { TaskMeta } from './TaskMeta'
import { TaskNameLine } from './TaskNameLine'
import { TaskProgressIndicator } from './TaskProgressIndicator'
import type { TaskRowInputs } from './taskRowInputs'
import type { TaskCompletion } from './useTaskCompletion'

/** What a card shows besides the task itself. */
export interface TaskCardOptions {
  showBreadcrumb?: boolean
  showPercentageComplete?: boolean
  showNotes?: boolean
  showAssigned?: boolean
  searchTerm?: string
  additionalDetails?: string
}

export type TaskCardContentProps = TaskRowInputs & TaskCardOptions & TaskCompletion

/**
 * What stands on the card of a task in lists and on boards. Only its own buttons take touches: a press
 * on the card belongs to the owner, whose button also tells screen readers the task's name.
 */
export function TaskCardContent(props: TaskCardContentProps) {
  const { isCompletedCache, showPercentageComplete = false, showAssigned = true } = props
  const coverUrl = props.taskCoverImage?.largeUrl
  const { footerShadow } = getStyleColors(props.groupStyle).pillTask
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        {showPercentageComplete && (
          <TaskProgressIndicator
            label={props.taskName}
            onPressCheckboxComplete={props.onPressCheckboxComplete}
            isCompleted={props.taskIsCompleted}
            isCompletedCache={isCompletedCache}
            percentComplete={props.taskPercentComplete}
            themeStyle={props.groupStyle}
          />
        )}
        <Texts {...props} />
        {showAssigned && <TaskAssignedUsersIndicator assigned={props.taskAssigned} />}
      </View>
      {coverUrl ? (
        <TaskCoverImage url={coverUrl} />
      ) : (
        <View style={[styles.edge, { borderBottomColor: footerShadow }]} />
      )}
    </View>
  )
}

function Texts(props: TaskCardContentProps) {
  const { taskNotes, isCompletedCache, showNotes, showBreadcrumb, additionalDetails } = props
  const opacity = isCompletedCache ? 0.5 : 1
  return (
    <View style={styles.texts}>
      <TaskNameLine {...props} />
      {showNotes && taskNotes !== '' && (
        <Text numberOfLines={2} style={{ color: `rgba(117, 117, 117, ${opacity})` }}>
          {taskNotes}
        </Text>
      )}
      <TaskMeta
        startAt={props.taskStartAt}
        dueAt={props.taskDueAt}
        isCompletedCache={isCompletedCache}
        attachments={props.taskAttachments}
        subtasks={props.taskSubtasks}
        completedSubtask={props.taskCompletedSubtask}
        tags={props.taskTags}
      />
      {showBreadcrumb && (
        <TaskBreadcrumb
          projectId={props.projectId}
          groupId={props.groupId}
          style={[styles.small, { color: `rgba(171, 176, 174, ${opacity})` }]}
        />
      )}
      {additionalDetails && <Text style={[styles.small, styles.details]}>{additionalDetails}</Text>}
    </View>
  )
}

const CORNER = 10

const styles = StyleSheet.create({
  card: {
    minHeight: scale(56),
    borderBottomLeftRadius: scale(CORNER),
    borderBottomRightRadius: scale(CORNER),
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  row: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(8),
    paddingHorizontal: scale(12),
    paddingVertical: scale(4),
    pointerEvents: 'box-none',
  },
  texts: { flex: 1, gap: scale(2), paddingVertical: scale(4), pointerEvents: 'none' },
  small: { fontSize: scale(11) },
  details: { color: 'rgba(141, 141, 141, 1)' },
  edge: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: scale(CORNER),
    borderBottomWidth: 2,
    borderBottomLeftRadius: scale(CORNER),
    borderBottomRightRadius: scale(CORNER),
    pointerEvents: 'none',
  },
})
