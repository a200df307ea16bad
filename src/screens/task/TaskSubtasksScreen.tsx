import { StyleSheet, View } from 'react-native'
import { useTaskPlace } from '../../ui/base/useTaskPlace'
import { TaskSubtasks } from './TaskSubtasks'
import type { TaskTabProps } from './taskTabs'

/** The tab with a task's checklist. */
export function TaskSubtasksScreen({ taskId, navigation }: TaskTabProps) {
  const place = useTaskPlace(taskId)
  if (!place) return null
  return (
    <View style={styles.tab}>
      <TaskSubtasks task={place.task} themeStyle={place.themeStyle} navigation={navigation} />
    </View>
  )
}

const styles = StyleSheet.create({ tab: { flex: 1, backgroundColor: '#fff' } })
