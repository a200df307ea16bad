/*
 * Shows the four pickers of the task form on their own, each controlled by local state. One flag
 * switches between sample data with preset choices and empty lists with nothing chosen, and
 * another disables all four. Choices stay in the component and are not written to the store.
 */
import { useRef, useState } from 'react'
import { View } from 'react-native'
import type { TaskZone } from '../../../src/models/tasks/taskAttributes'
import type { DropdownHandle } from '../../../src/ui/kit/Dropdown'
import { TaskAssignmentPicker } from '../../../src/ui/taskForm/TaskAssignmentPicker'
import { TaskGroupPicker } from '../../../src/ui/taskForm/TaskGroupPicker'
import { TaskPlannerPicker } from '../../../src/ui/taskForm/TaskPlannerPicker'
import { TaskProjectPicker } from '../../../src/ui/taskForm/TaskProjectPicker'
import { store } from './store'

interface ExampleProps {
  isFull?: boolean
  disabled?: boolean
}

function TaskPickers({ isFull = false, disabled }: ExampleProps) {
  // Gives access to the open assignment dropdown, so that the switch inside it can close it.
  const dropdown = useRef<DropdownHandle>(null)
  // isFull sets the starting values at mount; after that the state belongs to the pickers. The ids
  // must match entries of the store.
  const [userId, setUserId] = useState<string | null>(isFull ? 'max' : null)
  const [zone, setZone] = useState<TaskZone | null>(isFull ? 'LATER' : null)
  const [projectId, setProjectId] = useState<string | null>(isFull ? 'festival' : null)
  // The group list below is passed unfiltered, so "photos" is among the choices although its
  // project is "board" and not the chosen "festival".
  const [groupId, setGroupId] = useState<string | null>(isFull ? 'photos' : null)
  const [alwaysAssignMe, setAlwaysAssignMe] = useState(false)
  return (
    <View style={{ gap: 16 }}>
      <TaskAssignmentPicker
        ref={dropdown}
        users={isFull ? store.getCollection('USER').models : []}
        value={userId}
        onChangeValue={setUserId}
        alwaysAssignMe={isFull ? alwaysAssignMe : null}
        onChangeAlwaysAssignMe={(isOn) => {
          // The dropdown is closed explicitly, since changing this setting picks no user. The
          // optional call covers the time when no handle is attached.
          dropdown.current?.close()
          setAlwaysAssignMe(isOn)
        }}
        disabled={disabled}
      />
      <TaskPlannerPicker value={zone} onChangeValue={setZone} disabled={disabled} />
      <TaskProjectPicker
        projects={isFull ? store.getCollection('PROJECT').models : []}
        value={projectId}
        onChangeValue={setProjectId}
        disabled={disabled}
      />
      <TaskGroupPicker
        groups={isFull ? store.getCollection('GROUP').models : []}
        value={groupId}
        onChangeValue={setGroupId}
        disabled={disabled}
      />
    </View>
  )
}

export const FullTaskPickers = () => <TaskPickers isFull />
export const FewTaskPickers = () => <TaskPickers />
export const LockedTaskPickers = () => <TaskPickers isFull disabled />
