import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../app/appInstance'
import { TaskClient } from '../../models/testing/TaskClient'
import { alerts } from '../../platform/alerts/index.node'
import { KitProvider } from '../kit/KitProvider'
import { Backdrop } from '../kit/layers/Backdrop'
import type { MembersModalProps } from '../people/MembersModal'
import type { ProjectMembersModalProps } from '../people/ProjectMembersModal'
import { TaskModal, type TaskModalProps } from './TaskModal'

let chooser: MembersModalProps
let boardMembers: ProjectMembersModalProps
jest.mock('../people/MembersModal', () => ({
  MembersModal(props: MembersModalProps) {
    chooser = props
    return null
  },
}))
jest.mock('../people/ProjectMembersModal', () => ({
  ProjectMembersModal(props: ProjectMembersModalProps) {
    boardMembers = props
    return null
  },
}))

const members = (...userIds: string[]) => userIds.map((userId) => ({ _id: userId, userId }))
const onSaveChanges = jest.fn()
let client: TaskClient

beforeEach(() => {
  jest.useFakeTimers()
  onSaveChanges.mockClear()
  client = new TaskClient({
    USER: {
      me: { contacts: [{ userId: 'bo', status: 'CURRENT' }] },
      ann: { fullname: 'Ann Lee' },
      bo: { fullname: 'Bo Ek' },
    },
    PROJECT: {
      board: {
        ownerUserId: 'me',
        members: members('me', 'ann'),
        permissions: { project: { value: 'YES' } },
      },
    },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
})
afterEach(() => jest.useRealTimers())

const draw = (props: Partial<TaskModalProps>) => (
  <KitProvider>
    <TaskModal
      viewType="ADD_TASK_TO_PROJECT"
      initialProjectId="board"
      isVisible
      onCloseModal={() => {}}
      onSaveChanges={onSaveChanges}
      {...props}
    />
  </KitProvider>
)

const press = (name: string) => {
  fireEvent.press(screen.getByText(name))
  act(() => void jest.advanceTimersByTime(600))
}

test('people who join the board while the form is open can get the task', () => {
  render(draw({}))
  fireEvent.changeText(screen.getByPlaceholderText('Task name'), 'Rest')
  // The words do what the button beside them does.
  fireEvent.press(screen.getByText('Add assignees'))
  expect(chooser).toMatchObject({ isVisible: true, selectableUserIds: ['me', 'ann'] })
  act(() => chooser.onPressAddMembersToProject?.())
  expect([chooser.isVisible, boardMembers.isVisible]).toEqual([false, true])
  expect(boardMembers.selectableUserIds).toEqual(['bo'])
  act(() => boardMembers.onCloseModal())
  act(() => void client.get('PROJECT', 'board').set('members', members('me', 'ann', 'bo') as never))
  expect(chooser).toMatchObject({ isVisible: true, selectableUserIds: ['me', 'ann', 'bo'] })
  act(() => {
    chooser.onSaveChanges(['bo'], [])
    chooser.onCloseModal()
  })
  press('Assign me by default')
  expect(client.takeSent()).toEqual([['me', ['/settings/alwaysAssignUserToTask', true]]])
  press('ADD')
  const [{ taskName, assignments }] = onSaveChanges.mock.calls[0]
  expect(taskName).toBe('Rest')
  expect(assignments.map(({ userId }: { userId: string }) => userId)).toEqual(['me', 'bo'])
})

test('what is typed stays while the caller draws anew, until the user gives it up', () => {
  const day = () => ({ date: new Date(2027, 2, 10), hasTime: false })
  const calendar = { viewType: 'ADD_TASK_TO_CALENDAR_DUE' } as const
  const getName = () => screen.getByPlaceholderText('Task name').props.value
  const { rerender } = render(draw({ ...calendar, initialDueAt: day() }))
  fireEvent.changeText(screen.getByPlaceholderText('Task name'), 'Rest')
  rerender(draw({ ...calendar, initialDueAt: day() }))
  expect(getName()).toBe('Rest')
  press('CANCEL')
  rerender(draw({ ...calendar, isVisible: false }))
  rerender(draw({ ...calendar, initialDueAt: day() }))
  expect(getName()).toBe('')
  press('ADD')
  expect(screen.getByText('Please enter a name')).toBeTruthy()
  expect(onSaveChanges).not.toHaveBeenCalled()
  fireEvent.changeText(screen.getByPlaceholderText('Task name'), 'Rest')
  expect(screen.queryByText('Please enter a name')).toBeNull()
})

test('the name of a task waits for the next form, which begins anew with all else, until the user cancels it', () => {
  client.hold({
    GROUP: {
      art: { projectId: 'board', name: 'Art', listPosition: 0, style: 'STYLE_1' },
      toys: { projectId: 'board', name: 'Toys', listPosition: 1, style: 'STYLE_2' },
    },
  })
  const open = () => {
    screen.unmount()
    render(draw({ initialGroupId: 'toys' }))
    return screen.getByPlaceholderText('Task name').props.value
  }
  const fill = () => {
    fireEvent.changeText(screen.getByPlaceholderText('Task name'), 'Rest')
    act(() => chooser.onSaveChanges(['ann'], []))
    fireEvent.press(screen.getByRole('combobox', { name: 'Category' }))
    fireEvent.press(screen.getByText('Art'))
  }
  render(draw({ initialGroupId: 'toys' }))
  fill()
  act(() => screen.UNSAFE_getAllByType(Backdrop).at(-1)?.props.onPress())
  expect(open()).toBe('Rest')
  press('ADD')
  expect(onSaveChanges.mock.calls).toMatchObject([
    [{ taskName: 'Rest', groupId: 'toys', assignments: [] }],
  ])
  expect(open()).toBe('')
  fill()
  expect(open()).toBe('Rest')
  press('CANCEL')
  expect(open()).toBe('')
})

test('a form that was left shows the setting for one’s own tasks as it is by then', () => {
  const name = 'Assign me by default'
  render(draw({}))
  fireEvent.changeText(screen.getByPlaceholderText('Task name'), 'Rest')
  press(name)
  screen.getByRole('checkbox', { name, checked: true })
  screen.unmount()
  client.get('USER', 'me').set('settings', { alwaysAssignUserToTask: false } as never)
  render(draw({}))
  expect(screen.getByDisplayValue('Rest')).toBeTruthy()
  screen.getByRole('checkbox', { name, checked: false })
})

test('a press beside the form right after "ADD" leaves the task added', () => {
  const onCloseModal = () => screen.rerender(draw({ isVisible: false }))
  render(draw({ onCloseModal }))
  fireEvent.changeText(screen.getByPlaceholderText('Task name'), 'Rest')
  fireEvent.press(screen.getByText('ADD'))
  act(() => screen.UNSAFE_getAllByType(Backdrop).at(-1)?.props.onPress())
  act(() => void jest.advanceTimersByTime(600))
  expect(onSaveChanges).toHaveBeenCalledTimes(1)
  screen.rerender(draw({}))
  expect(screen.getByPlaceholderText('Task name').props.value).toBe('')
})

test('a form that is open since yesterday offers today', () => {
  jest.setSystemTime(new Date(2027, 2, 10, 22))
  render(draw({ viewType: 'ADD_TASK_TO_CALENDAR_DUE' }))
  jest.setSystemTime(new Date(2027, 2, 11, 8))
  press('Set due date')
  press('OK')
  expect(screen.getByText('Due Thursday 11th March 2027')).toBeTruthy()
})

test('what the user may not add to the board stays in the form', () => {
  client.get('PROJECT', 'board').set('permissions', { project: { value: 'NO' } })
  render(draw({}))
  fireEvent.changeText(screen.getByPlaceholderText('Task name'), 'Rest')
  press('ADD')
  expect(alerts.pop()?.title).toBe('Sorry')
  expect(onSaveChanges).not.toHaveBeenCalled()
  expect(screen.getByDisplayValue('Rest')).toBeTruthy()
})

test('a task leaves the inbox only for a board that the user may add to', () => {
  const board = client.get('PROJECT', 'board')
  board.set('permissions', { project: { value: 'NO' } })
  render(draw({ viewType: 'MOVE_TASK_FROM_INBOX' }))
  press('MOVE TASK')
  expect(alerts.pop()?.title).toBe('Sorry')
  expect(onSaveChanges).not.toHaveBeenCalled()
  act(() => void board.set('permissions', { project: { value: 'YES' } }))
  press('MOVE TASK')
  expect(onSaveChanges).toHaveBeenCalledWith({ projectId: 'board', groupId: null })
})

test('who loses the board while typing chooses another one', () => {
  client.hold({ PROJECT: { garden: { name: 'Garden' } } })
  render(draw({}))
  fireEvent.changeText(screen.getByPlaceholderText('Task name'), 'Rest')
  act(() => void client.get('PROJECT', 'board').set('archived', true))
  press('ADD')
  expect(screen.getByText('Please choose a Task Board')).toBeTruthy()
  fireEvent.press(screen.getByRole('combobox', { name: 'Task Board' }))
  fireEvent.press(screen.getByText('Garden'))
  press('ADD')
  expect(onSaveChanges.mock.calls).toMatchObject([[{ taskName: 'Rest', projectId: 'garden' }]])
})
