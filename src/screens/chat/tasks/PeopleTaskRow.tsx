import { memo } from 'react'
import { useTranslation } from '../../../i18n/useTranslation'
import type { UserModel } from '../../../models/people/UserModel'
import type { PeopleOptions } from '../../../models/tasks/peopleTasks'
import type { TaskModel } from '../../../models/tasks/TaskModel'
import { useClockValue } from '../../../ui/base/useClockValue'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useForceRender } from '../../../ui/base/useForceRender'
import { TaskRow } from '../../../ui/tasks/TaskRow'
import { getTaskAdditionalDetails, type PeopleTaskView } from './peopleTaskSections'

interface PeopleTaskRowProps {
  task: TaskModel
  view: PeopleTaskView
  /** That of its section: "20240515". */
  day: string
  people: PeopleOptions
  partner: UserModel | undefined
  onPress: (taskId: string) => void
}

/** A task that one has given to the other, with the date where its section doesn't tell it. */
export const PeopleTaskRow = memo(function PeopleTaskRow({
  task,
  view,
  day,
  people,
  partner,
  onPress,
}: PeopleTaskRowProps) {
  const { t } = useTranslation()
  const { user } = useEntityManager()
  useForceRender(task, 'change:assigned change:status change:archivedAt')
  const details = useClockValue(() => getTaskAdditionalDetails(t, task, day, people))
  return (
    <TaskRow
      task={task}
      onPress={onPress}
      showPercentageComplete
      showSpacing
      showBreadcrumb
      showAssigned={task.hasOtherAssignee(partner?.id ?? '')}
      showAssignedByAvatar={view === 'RECEIVED' && partner?.id === user?.id}
      additionalDetails={details ?? undefined}
    />
  )
})
