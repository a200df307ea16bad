import { StyleSheet, View } from 'react-native'
import { useTranslation } from '../../i18n/useTranslation'
import { TaskModel } from '../../models/tasks/TaskModel'
import type { TaskImportance, TaskUrgency } from '../../models/tasks/taskAttributes'
import { WrapperIcon } from '../icons/WrapperIcon'
import { getStyleColors } from '../theme/ThemeRegistry'
import { Text } from '../widgets/Text'
import { highlightMatches } from './highlightMatches'
import type { TaskRowInputs } from './taskRowInputs'

/** By level, for open tasks and for completed ones. */
const LEVEL_COLOURS: Partial<Record<TaskImportance | TaskUrgency, readonly [string, string]>> = {
  HIGH: ['rgba(255, 162, 42, 1)', 'rgba(255, 162, 42, 0.5)'],
  VHIGH: ['rgba(255, 78, 92, 1)', 'rgba(255, 78, 92, 0.5)'],
}

type NameInputs = Pick<
  TaskRowInputs,
  'taskName' | 'taskIsOnHold' | 'taskImportance' | 'taskUrgency' | 'groupStyle'
>

interface TaskNameLineProps extends NameInputs {
  isCompletedCache: boolean
  searchTerm?: string
  /** The check box says whether the task is completed; without it, this does. */
  showPercentageComplete?: boolean
}

/** The name of a task behind the marks of its state and its levels. */
export function TaskNameLine({
  taskName,
  taskIsOnHold,
  taskImportance,
  taskUrgency,
  groupStyle,
  isCompletedCache,
  searchTerm,
  showPercentageComplete = false,
}: TaskNameLineProps) {
  const { t } = useTranslation()
  const { text, textCompleted, tagLabelTextStrikethrough } = getStyleColors(groupStyle).pillTask
  const color = isCompletedCache ? textCompleted : text
  const getLevelColour = (level: TaskImportance | TaskUrgency) =>
    LEVEL_COLOURS[level]?.[isCompletedCache ? 1 : 0]
  const urgency = getLevelColour(taskUrgency)
  const importance = getLevelColour(taskImportance)
  const hasIcons = taskIsOnHold || Boolean(urgency || importance)
  const marks = [
    isCompletedCache && !showPercentageComplete && t('Completed'),
    taskIsOnHold && t('On Hold'),
    urgency && TaskModel.GetUrgencyLabel(taskUrgency, t),
    importance && TaskModel.GetImportanceLabel(taskImportance, t),
  ].filter(Boolean)
  const name = searchTerm ? highlightMatches(taskName, searchTerm) : taskName
  const nameStyle = [
    { color },
    isCompletedCache && styles.done,
    isCompletedCache && { textDecorationColor: tagLabelTextStrikethrough },
  ]
  // The card itself says the name, also when a finger explores it here.
  const shown = { 'aria-hidden': true, numberOfLines: 2 }
  if (marks.length === 0) {
    return (
      <Text {...shown} style={nameStyle}>
        {name}
      </Text>
    )
  }
  return (
    <View>
      <Text {...shown} style={{ color }}>
        {taskIsOnHold && <WrapperIcon name="task_status_onhold" size={14} color={color} />}
        {urgency && <WrapperIcon name="urgent" size={14} color={urgency} />}
        {importance && <WrapperIcon name="flag" size={14} color={importance} />}
        {hasIcons && ' '}
        <Text style={nameStyle}>{name}</Text>
      </Text>
      <View
        accessible
        role="img"
        aria-label={marks.join(', ')}
        style={[styles.marks, { width: 14 * marks.length }]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  done: { textDecorationLine: 'line-through' },
  // Screen readers know no icons inside of a text, so this lies over them.
  marks: { position: 'absolute', top: 0, start: 0, height: 18 },
})
