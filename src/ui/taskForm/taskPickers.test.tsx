import { fireEvent, render, screen, within } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { ProjectModel } from '../../models/boards/ProjectModel'
import { KitProvider } from '../kit/KitProvider'
import { TaskGroupPicker } from './TaskGroupPicker'
import { TaskPlannerPicker } from './TaskPlannerPicker'
import { TaskProjectPicker } from './TaskProjectPicker'

const projects = [new ProjectModel({ _id: 'board', name: 'Garden' })]

test.each([
  ['no zone', TaskPlannerPicker, { value: null }, 'Plan this', 'Not set', null],
  ['the last zone', TaskPlannerPicker, { value: 'NOW' }, 'Now', 'Soon', 'LATER'],
  ['a board', TaskProjectPicker, { value: null, projects }, 'No Task Board', 'Garden', 'board'],
  ['none', TaskGroupPicker, { value: 'gone', groups: [] }, 'No category', 'No category', null],
])('chooses %s', (_name, TaskPicker, props, shown, picked, value) => {
  const Picker = TaskPicker as ComponentType<object>
  const onChangeValue = jest.fn()
  const draw = (more: object) => (
    <KitProvider>
      <Picker {...{ ...props, ...more, onChangeValue }} />
    </KitProvider>
  )
  const { rerender } = render(draw({}))
  const row = screen.getByRole('combobox')
  expect(within(row).getByText(shown)).toBeTruthy()
  fireEvent.press(row)
  fireEvent.press(screen.getByRole('option', { name: picked }))
  expect(onChangeValue).toHaveBeenLastCalledWith(value)
  rerender(draw({ loading: true }))
  expect(screen.queryByRole('combobox')).toBeNull()
})
