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
}

const viewTypes = Object.fromEntries(
  Object.keys(viewSettings).map((viewType) => [viewType, viewType]),
) as { readonly [View in TaskModalView]: View }

/**
 * The form for a new task, or for the place that a task goes to. It takes its initial values when it
 * opens: what the user has entered stays while those of the caller change.
 */
export const TaskModal = Object.assign(
  ({ isVisible, onCloseModal, modalProps, withKeyboardShift, ...form }: TaskModalProps) => {
    const { t } = useTranslation()
    return (
      <ModalLayer
        isVisible={isVisible}
        onClose={onCloseModal}
        settings={modalProps}
        place="scrolling"
        withKeyboardShift={withKeyboardShift}
        label={t(viewSettings[form.viewType].title)}
      >
        {isVisible && <TaskForm {...form} onClose={onCloseModal} />}
      </ModalLayer>
    )
  },
  { viewTypes },
)
