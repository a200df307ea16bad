import { StyleSheet, View } from 'react-native'
import { useTaskPlace } from '../../ui/base/useTaskPlace'
import { useTheme } from '../../ui/kit/useTheme'
import { TaskNotes } from './TaskNotes'
import type { TaskTabProps } from './taskTabs'

/** The notes of a task. */
export function TaskNotesScreen({ taskId, navigation }: TaskTabProps) {
  const { colors } = useTheme()
  const place = useTaskPlace(taskId)
  if (!place) return null
  return (
    <View style={[styles.area, { backgroundColor: colors.surface }]}>
      <TaskNotes key={taskId} task={place.task} navigation={navigation} />
    </View>
  )
}

const styles = StyleSheet.create({ area: { flex: 1 } })
