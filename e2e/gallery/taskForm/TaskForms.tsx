/*
 * Opens the task form in each of its view types with fitting initial values. One shared wrapper
 * owns the visibility and collects what is saved, and the exported examples differ just in the
 * props they pass to it. Saved values are printed as JSON, where a test can read them.
 */
import { useState } from 'react'
import { Text, View } from 'react-native'
import { Button } from '../../../src/ui/kit/Button'
import { TaskModal, type TaskModalProps } from '../../../src/ui/taskForm/TaskModal'

/**
 * Leaves out the three props that FormExample sets itself, so an example can't pass them.
 */
type Initial = Omit<TaskModalProps, 'isVisible' | 'onCloseModal' | 'onSaveChanges'>

const board = { initialProjectId: 'board', initialGroupId: 'photos' }
/**
 * Months count from zero, so 2 is March: this is 10 March 2027 at local midnight, with hasTime
 * telling that the hour has no meaning.
 */
const day = { date: new Date(2027, 2, 10), hasTime: false }
const time = { date: new Date(2027, 2, 10, 17, 30), hasTime: true }

/** Shows what the form hands over. */
function FormExample(initial: Initial) {
  // Starts open, so the form is there at once; the button brings it back after closing.
  const [isVisible, setIsVisible] = useState(true)
  // Each save appends to the list, so a form that saves twice shows two entries. Dates appear in
  // the JSON as UTC strings.
  const [values, setValues] = useState<unknown[]>([])
  return (
    <View style={{ padding: 16, gap: 16 }}>
      <Button label="Open" kind="outlined" onPress={() => setIsVisible(true)} />
      <Text testID="values">{JSON.stringify(values)}</Text>
      <TaskModal
        {...initial}
        withKeyboardShift
        isVisible={isVisible}
        onCloseModal={() => setIsVisible(false)}
        onSaveChanges={(saved) => setValues([...values, saved])}
      />
    </View>
  )
}

export const OnBoard = () => <FormExample viewType="ADD_TASK_TO_PROJECT" {...board} />
export const OnTemplate = () => (
  <FormExample viewType="ADD_TASK_TO_PROJECT" initialProjectId="template" />
)
export const OnDay = () => (
  <FormExample
    viewType="ADD_TASK_TO_CALENDAR_START"
    initialProjectId="festival"
    initialStartAt={day}
  />
)
export const WithDueTime = () => (
  <FormExample viewType="ADD_TASK_TO_CALENDAR_DUE" {...board} initialDueAt={time} />
)
export const InPlanner = () => <FormExample viewType="ADD_TASK_TO_ZONE" />
export const Duplicated = () => <FormExample viewType="DUPLICATE_TASK" {...board} />
export const Moved = () => <FormExample viewType="MOVE_TASK" {...board} />
export const FromInbox = () => <FormExample viewType="MOVE_TASK_FROM_INBOX" />
