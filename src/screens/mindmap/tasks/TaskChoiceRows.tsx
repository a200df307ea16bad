import { useRef } from 'react'
import { updateUserSetting } from '../../../models/people/userSettings'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { FormRow } from '../../../ui/fields/FormRow'
import type { DropdownHandle } from '../../../ui/kit/Dropdown'
import { TaskAssignmentPicker } from '../../../ui/taskForm/TaskAssignmentPicker'
import { TaskGroupPicker } from '../../../ui/taskForm/TaskGroupPicker'
import { TaskPlannerPicker } from '../../../ui/taskForm/TaskPlannerPicker'
import { TaskProjectPicker } from '../../../ui/taskForm/TaskProjectPicker'
import type { TaskChoosing } from './useTaskChoices'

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
            value={groupId}
            onChangeValue={(id) => change({ groupId: id })}
          />
        </FormRow>
      )}
    </>
  )
}
