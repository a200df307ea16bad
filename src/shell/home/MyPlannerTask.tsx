import { StyleSheet, View } from 'react-native'
import completePicture from '../../../assets/checkboxes/blue-complete.png'
import incompletePicture from '../../../assets/checkboxes/blue-incomplete.png'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { withBoundary } from '../../ui/base/Boundary'
import { useForceRender } from '../../ui/base/useForceRender'
import { AppPicture } from '../../ui/kit/AppPicture'
import { Touchable } from '../../ui/kit/Touchable'
import { typography } from '../../ui/kit/typography'
import { brokenRow } from '../../ui/lists/brokenRow'
import { Text } from '../../ui/widgets/Text'

interface MyPlannerTaskProps {
  task: TaskModel
  onPressTask: (task: TaskModel) => void
  onPressCheckbox: (task: TaskModel) => void
}

/** A planned task on the home screen. */
export const MyPlannerTask = withBoundary(
  'planned task',
  PlainMyPlannerTask,
  ({ task }) => task,
  brokenRow,
)

function PlainMyPlannerTask({ task, onPressTask, onPressCheckbox }: MyPlannerTaskProps) {
  useForceRender(task, 'change:name change:status')
  const name = task.get('name')
  const isCompleted = task.isCompleted()
  const picture = isCompleted ? completePicture : incompletePicture
  return (
    <View style={styles.row}>
      <Touchable
        role="checkbox"
        aria-checked={isCompleted}
        label={name}
        isBorderless
        onPress={() => onPressCheckbox(task)}
        style={styles.checkbox}
      >
        <AppPicture source={picture} style={styles.picture} />
      </Touchable>
      <Touchable onPress={() => onPressTask(task)} style={styles.task}>
        <Text
          numberOfLines={2}
          style={[
            typography.subtitle2,
            styles.name,
            (isCompleted || task.isArchived()) && styles.done,
          ]}
        >
          {name}
        </Text>
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  checkbox: {
    width: 44,
    height: 44,
    marginLeft: 6,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { width: 24, height: 24 },
  task: {
    flex: 1,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 6,
    paddingVertical: 4,
    borderRadius: 8,
  },
  name: { fontWeight: '700' },
  done: { textDecorationLine: 'line-through', opacity: 0.6 },
})
