import { useTranslation } from '../../i18n/useTranslation'
import { getPreSelectedBoard } from '../../models/boards/getPreSelectedBoard'
import { createTask } from '../../models/tasks/createTask'
import type { ScheduleAttribute } from '../../models/tasks/orderedTasks'
import type { FilterState } from '../../models/tasks/taskFilterState'
import { useEntityManager } from '../../ui/base/useEntityManager'
import { FloatingActionButton } from '../../ui/buttons/FloatingActionButton'
import { pointOutNewTask, tellOfNewTask } from '../../ui/taskFilters/pointOutNewTask'
import { askForBoard } from '../../ui/taskForm/askForBoard'
import { TaskModal, type TaskModalValues } from '../../ui/taskForm/TaskModal'
import { pointOut } from '../../ui/tasks/newTask'
import { parseDay } from '../../ui/weeks/weeks'

interface NewCalendarTaskProps {
  viewBy: ScheduleAttribute
  /** The day for which the form is open, as "2024-05-15". */
  day: string | null
  /** The day that the button proposes. */
  firstDay: string
  /** Whether the calendar shows the user's own tasks. That of others has no button. */
  isOwn: boolean
  filterState: FilterState
  onChangeDay: (day: string | null) => void
}

/** The button and the form for new tasks of the calendar's user. */
export function NewCalendarTask({
  viewBy,
  day,
  firstDay,
  isOwn,
  filterState,
  onChangeDay,
}: NewCalendarTaskProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const initialDate = { date: parseDay(day ?? firstDay).toDate(), hasTime: false }
  const onSaveChanges = (values: TaskModalValues) => {
    const task = createTask(values, entityManager, { isAlwaysMine: true })
    if (isOwn) {
      pointOutNewTask(task, filterState)
      return
    }
    // It is the user's own: that of everybody shows it, that of somebody else doesn't.
    pointOut(task.id)
    tellOfNewTask(task, t('{{count}} task created', { count: 1 }))
  }
  const open = () => {
    if (getPreSelectedBoard(entityManager)) onChangeDay(firstDay)
    else askForBoard(t)
  }
  return (
    <>
      {isOwn && (
        <FloatingActionButton
          label={t('New Task')}
          icon="wb-plus"
          bottom={30}
          right={30}
          onPress={open}
        />
      )}
      <TaskModal
        viewType={viewBy === 'startAt' ? 'ADD_TASK_TO_CALENDAR_START' : 'ADD_TASK_TO_CALENDAR_DUE'}
        initialProjectId={getPreSelectedBoard(entityManager)?.id}
        initialStartAt={viewBy === 'startAt' ? initialDate : null}
        initialDueAt={viewBy === 'dueAt' ? initialDate : null}
        saveSelectedProject
        withKeyboardShift
        isVisible={day !== null}
        onCloseModal={() => onChangeDay(null)}
        onSaveChanges={onSaveChanges}
      />
    </>
  )
}
