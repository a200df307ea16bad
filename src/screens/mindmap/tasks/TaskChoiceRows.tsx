import { useRef, useState } from 'react'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { updateUserSetting } from '../../../models/people/userSettings'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { useForceRender } from '../../../ui/base/useForceRender'
import { FormRow } from '../../../ui/fields/FormRow'
import type { DropdownHandle } from '../../../ui/kit/Dropdown'
import { TaskAssignmentPicker } from '../../../ui/taskForm/TaskAssignmentPicker'
import { TaskGroupPicker } from '../../../ui/taskForm/TaskGroupPicker'
import { TaskPlannerPicker } from '../../../ui/taskForm/TaskPlannerPicker'
import { TaskProjectPicker } from '../../../ui/taskForm/TaskProjectPicker'
import {
  listTaskChoices,
  settleChoices,
  startChoices,
  type TaskChoiceLists,
  type TaskChoices,
} from './taskChoices'

interface TaskChoosing {
  choices: TaskChoices
  lists: TaskChoiceLists
  /** Unset for users who have never been asked. */
  alwaysAssignMe: boolean | null
  change: (changes: Partial<TaskChoices>) => void
}

/** What the user chooses for new tasks of a mind map. It follows what others do with the boards. */
export function useTaskChoices(paper: PaperModel): TaskChoosing {
  const entityManager = useEntityManager()
  const { user } = entityManager
  const userId = user?.id ?? null
  const alwaysAssignMe = useEntityValue(user, 'change:settings', () => {
    const setting = user?.getSetting('alwaysAssignUserToTask')
    return typeof setting === 'boolean' ? setting : null
  })
  useForceRender(paper, 'change:members')
  useForceRender(entityManager.getCollection('PROJECT'), 'add remove change')
  useForceRender(entityManager.getCollection('GROUP'), 'add remove change')
  useForceRender(entityManager.getCollection('USER'), 'add remove change')

  const [chosen, setChosen] = useState(() => startChoices(alwaysAssignMe ? userId : null))
  const choices = settleChoices(chosen, paper, entityManager)
  const change = (changes: Partial<TaskChoices>) => setChosen({ ...choices, ...changes })
  const [wasAlwaysMe, setWasAlwaysMe] = useState(alwaysAssignMe)
  if (alwaysAssignMe !== wasAlwaysMe) {
    setWasAlwaysMe(alwaysAssignMe)
    if (alwaysAssignMe && !choices.assignmentUserId) change({ assignmentUserId: userId })
  }
  return { choices, lists: listTaskChoices(choices, paper, entityManager), alwaysAssignMe, change }
}

/** Who gets new tasks, and where they go. */
export function TaskChoiceRows({ choices, lists, alwaysAssignMe, change }: TaskChoosing) {
  const entityManager = useEntityManager()
  const people = useRef<DropdownHandle>(null)
  const { assignmentUserId, zone, projectId, groupId } = choices
  return (
    <>
      <FormRow icon="add_user">
        <TaskAssignmentPicker
          ref={people}
          users={lists.users}
          value={assignmentUserId}
          onChangeValue={(id) => change({ assignmentUserId: id })}
          alwaysAssignMe={alwaysAssignMe}
          onChangeAlwaysAssignMe={(isOn) => {
            people.current?.close()
            updateUserSetting('alwaysAssignUserToTask', isOn, entityManager)
          }}
        />
      </FormRow>
      {assignmentUserId !== null && assignmentUserId === entityManager.user?.id && (
        <FormRow icon="action_zone">
          <TaskPlannerPicker value={zone} onChangeValue={(value) => change({ zone: value })} />
        </FormRow>
      )}
      <FormRow icon="sidebar_task_board">
        <TaskProjectPicker
          projects={lists.projects}
          value={projectId}
          onChangeValue={(id) => change({ projectId: id })}
        />
      </FormRow>
      {projectId !== null && (
        <FormRow icon="feed_group">
          <TaskGroupPicker
            groups={lists.groups}
            projectId={projectId}
            value={groupId}
            onChangeValue={(id) => change({ groupId: id })}
          />
        </FormRow>
      )}
    </>
  )
}
