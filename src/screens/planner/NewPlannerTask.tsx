import { EventBus } from '../../app/eventBus'
import { createTask } from '../../models/tasks/createTask'
import type { TaskZone } from '../../models/tasks/taskAttributes'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { TaskModal, type TaskModalValues } from '../../ui/taskForm/TaskModal'

interface NewPlannerTaskProps {
  /** Where the task will go. The form is open while there is one. */
  zone: TaskZone | null
  onClose: () => void
}

/** The form for a new task of the user's own, which stands last in its zone. */
export function NewPlannerTask({ zone, onClose }: NewPlannerTaskProps) {
  const entityManager = useEntityManager()
  const onCreateTask = (values: TaskModalValues) => {
    createTask(values, entityManager, { zone: zone ?? undefined })
    EventBus.trigger('rateBrisko:addedTasksToActionZone')
  }
  return (
    <TaskModal
      viewType="ADD_TASK_TO_ZONE"
      withKeyboardShift
      isVisible={zone !== null}
      onCloseModal={onClose}
      onSaveChanges={onCreateTask}
    />
  )
}
