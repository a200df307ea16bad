import { useRef, useState } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import { createTask } from '../../../models/tasks/createTask'
import type { TaskUrgency } from '../../../models/tasks/taskAttributes'
import type { FilterState } from '../../../models/tasks/taskFilterState'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import type { BoardHandle } from '../../../ui/board/Board'
import { FloatingActionButton } from '../../../ui/buttons/FloatingActionButton'
import type { ScreenNavigation } from '../../../ui/kit/screen/navigation'
import { useBoardRight } from '../../../ui/rights/useBoardRight'
import { TaskModal, type TaskModalValues } from '../../../ui/taskForm/TaskModal'
import { showNewTask } from '../showNewTask'
import { UrgencyList } from './UrgencyList'
import { toUrgency } from './urgencyColumns'

interface ProjectUrgencyListsScreenProps {
  navigation: ScreenNavigation
  projectId: string
  filterState: FilterState
}

/** The open tasks of a board by their urgency. */
export function ProjectUrgencyListsScreen({
  navigation,
  projectId,
  filterState,
}: ProjectUrgencyListsScreenProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  /** That of the column in view, once it is known. */
  const urgencyInView = useRef<TaskUrgency>(undefined)
  const board = useRef<BoardHandle>(null)
  /** What a new task gets while its form is open. */
  const [newTask, setNewTask] = useState<{ urgency?: TaskUrgency } | null>(null)
  const project = entityManager.getCollection('PROJECT').get(projectId)
  const canCreate = useBoardRight(project, 'task/create')
  const onCreateTask = (values: TaskModalValues) => {
    const task = createTask(values, entityManager, newTask?.urgency && { urgency: newTask.urgency })
    showNewTask(navigation, task, { projectId, filterState })
  }
  return (
    <>
      <UrgencyList
        board={board}
        navigation={navigation}
        projectId={projectId}
        filterState={filterState}
        allowSorting
        toggleTaskCreate={
          canCreate ? (urgency) => setNewTask({ urgency: toUrgency(urgency) }) : undefined
        }
        onUpdateUrgency={(urgency) => {
          urgencyInView.current = urgency
        }}
      />
      {canCreate && (
        <FloatingActionButton
          label={t('New Task')}
          icon="wb-plus"
          bottom={30}
          right={30}
          onPress={() =>
            setNewTask({ urgency: board.current?.getFirstSeen()?.urgency ?? urgencyInView.current })
          }
        />
      )}
      <TaskModal
        viewType="ADD_TASK_TO_PROJECT"
        withKeyboardShift
        initialProjectId={projectId}
        isVisible={newTask !== null}
        onCloseModal={() => setNewTask(null)}
        onSaveChanges={onCreateTask}
      />
    </>
  )
}
