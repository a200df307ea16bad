import { useMemo } from 'react'
import { getEntityRoute } from '../../app/routes/entityRoutes'
import { useTranslation } from '../../i18n/useTranslation'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { useSteadyPress } from '../../ui/kit/press/useSteadyPress'
import type { ScreenNavigation } from '../../ui/kit/screen/navigation'
import { navigationOnce } from '../navigation/NavigationHelpers'
import { MyPlannerTask } from './MyPlannerTask'
import { toggleCompletion } from './toggleCompletion'

interface MyPlannerTaskListProps {
  tasks: readonly TaskModel[]
  navigation: ScreenNavigation
}

export function MyPlannerTaskList({ tasks, navigation }: MyPlannerTaskListProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const press = useSteadyPress(tasks.map(({ id }) => id))
  const onPressTask = useMemo(
    () => navigationOnce(({ id }: TaskModel) => navigation.navigate(getEntityRoute('Task', id))),
    [navigation],
  )
  return tasks.map((task) => (
    <MyPlannerTask
      key={task.id}
      task={task}
      onPressTask={onPressTask}
      onPressCheckbox={() =>
        press(task.id, () => toggleCompletion(task, { entityManager, navigation, t }))
      }
    />
  ))
}
