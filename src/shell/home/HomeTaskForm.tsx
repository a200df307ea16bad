import { EventBus } from '../../app/eventBus'
import { getEntityRoute } from '../../app/routes/entityRoutes'
import { useTranslation } from '../../i18n/useTranslation'
import { createTask, type NewTaskOptions } from '../../models/tasks/createTask'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { showSnackbar } from '../../ui/kit/messages/snackbar'
import { getNavigation } from '../../ui/kit/screen/navigation'
import { TaskModal, type TaskModalProps, type TaskModalValues } from '../../ui/taskForm/TaskModal'

interface HomeTaskFormProps
  extends Pick<TaskModalProps, 'viewType' | 'initialProjectId' | 'saveSelectedProject'> {
  onClose: () => void
  /** What the new task has beside that which the user enters. */
  options?: NewTaskOptions
}

/** The form for a new task. The home screen rarely shows what it makes, so a message does. */
export function HomeTaskForm({ onClose, options, ...form }: HomeTaskFormProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const onSaveChanges = (values: TaskModalValues) => {
    const { id } = createTask(values, entityManager, options)
    if (options?.zone) EventBus.trigger('rateBrisko:addedTasksToActionZone')
    const open = () => getNavigation()?.navigate(getEntityRoute('Task', id))
    showSnackbar({
      text: t('{{count}} task created', { count: 1 }),
      action: { label: t('VIEW'), onPress: open },
    })
  }
  return (
    <TaskModal
      {...form}
      withKeyboardShift
      isVisible
      onCloseModal={onClose}
      onSaveChanges={onSaveChanges}
    />
  )
}
