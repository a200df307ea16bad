import { StyleSheet, View } from 'react-native'
import { FRAME, useTaskPlace } from '../../ui/base/useTaskPlace'
import { useTheme } from '../../ui/kit/useTheme'
import { TaskNotes } from './TaskNotes'
import type { TaskTabProps } from './taskTabs'

/** An editor is costly to draw again. */
const NOTES = {
  ...FRAME,
  task: `${FRAME.task} change:notes change:tinymceNotes change:userIdEditingTinymceNotes change:permissions`,
  project: `${FRAME.project} change:permissions`,
}

export function TaskNotesScreen({ taskId, navigation }: TaskTabProps) {
  const { colors } = useTheme()
  const place = useTaskPlace(taskId, NOTES)
  if (!place) return null
  return (
    <View style={[styles.area, { backgroundColor: colors.surface }]}>
      <TaskNotes key={taskId} task={place.task} navigation={navigation} />
    </View>
  )
}

const styles = StyleSheet.create({ area: { flex: 1 } })
