import { useTranslation } from '../../i18n/useTranslation'
import type { TaskModel } from '../../models/tasks/TaskModel'
import { markBoardUpdated } from '../../models/tasks/taskBoard'
import { useEntityManager } from '../../ui/base/useEntityManager'
import type { Navigation } from '../../ui/kit/screen/navigation'
import { EntityNotes } from '../../ui/notes/EntityNotes'
import { hasTaskRight, mayEditTask } from '../../ui/rights/taskRights'

interface TaskNotesProps {
  /** Whoever draws this follows it. */
  task: TaskModel
  navigation: Pick<Navigation, 'navigate'>
}

/** The notes of a task, to read and to edit. */
export function TaskNotes({ task, navigation }: TaskNotesProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  return (
    <EntityNotes
      entity={task}
      hasRight={() => hasTaskRight(task, 'update/notes', entityManager)}
      askForRight={() => mayEditTask(task, 'update/notes', { entityManager, navigation, t })}
      onWrite={() => markBoardUpdated(task, entityManager)}
    />
  )
}
