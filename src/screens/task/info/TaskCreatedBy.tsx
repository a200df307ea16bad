import type { TaskModel } from '../../../models/tasks/TaskModel'
import type { Navigation } from '../../../ui/kit/screen/navigation'
import { CreatedBy } from '../../../ui/people/CreatedBy'

interface TaskCreatedByProps {
  task: TaskModel
  navigation: Pick<Navigation, 'navigate'>
}

/** Who made a task, and when. */
export const TaskCreatedBy = ({ task, navigation }: TaskCreatedByProps) => (
  <CreatedBy
    createdBy={task.get('createdBy')}
    createdAt={task.get('createdAt')}
    navigation={navigation}
  />
)
