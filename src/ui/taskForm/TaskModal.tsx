import { useTranslation } from '../../i18n/useTranslation'
import type { BaseModalProps } from '../modals/BaseModal'
import { ModalLayer } from '../modals/ModalLayer'
import { TaskForm } from './TaskForm'
import {
  type InitialValues,
  type TaskModalValues,
  type TaskModalView,
  viewSettings,
} from './taskModalForm'
import { useTaskForm } from './useTaskForm'

export type { TaskModalValues, TaskModalView } from './taskModalForm'

export interface TaskModalProps
  extends InitialValues,
    Pick<BaseModalProps, 'modalProps' | 'withKeyboardShift'> {
  isVisible: boolean
  onCloseModal: () => void
  /** The caller creates, duplicates or moves the task. */
  onSaveChanges: (values: TaskModalValues) => void
  /** Keeps the board that the user picks for the next time. */
  saveSelectedProject?: boolean
  /** The name of the task that gets a place, where nothing around the form tells it. */
  placedTask?: string
}

const viewTypes = Object.fromEntries(
  Object.keys(viewSettings).map((viewType) => [viewType, viewType]),
) as { readonly [View in TaskModalView]: View }

/**
 * The form for a new task, or for the place that a task goes to. It takes its initial values when it
 * opens: what the user has entered stays while those of the caller change.
 */
export const TaskModal = Object.assign(
  ({ isVisible, ...open }: TaskModalProps) => (isVisible ? <OpenTaskModal {...open} /> : null),
  { viewTypes },
)

function OpenTaskModal({
  onCloseModal,
  onSaveChanges,
  saveSelectedProject,
  placedTask,
  modalProps,
  withKeyboardShift,
  ...initial
}: Omit<TaskModalProps, 'isVisible'>) {
  const { t } = useTranslation()
  const [form, setForm, forget] = useTaskForm(initial)
  const end = () => {
    forget()
    onCloseModal()
  }
  return (
    <ModalLayer
      isVisible
      // "Back" and a press beside it may be a slip: the name waits for the next time.
      onClose={onCloseModal}
      settings={modalProps}
      place="scrolling"
      withKeyboardShift={withKeyboardShift}
      label={t(viewSettings[initial.viewType].title)}
    >
      <TaskForm
        form={form}
        setForm={setForm}
        viewType={initial.viewType}
        saveSelectedProject={saveSelectedProject}
        placedTask={placedTask}
        onSaveChanges={onSaveChanges}
        onClose={end}
      />
    </ModalLayer>
  )
}
