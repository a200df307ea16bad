import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { appInstance } from '../../app/appInstance'
import type { FilterState } from '../../models/tasks/taskFilterState'
import { KitProvider } from '../kit/KitProvider'
import { Filters, type FiltersProps } from './Filters'

appInstance.controller = { entityManager: { user: { id: 'me' } } } as never

const draw = (props: FiltersProps) => (
  <KitProvider>
    <Filters {...props} />
  </KitProvider>
)

jest.useFakeTimers()

const press = (name: string | RegExp) => {
  // Nobody is so quick that they press again right after a page has closed.
  act(() => jest.advanceTimersByTime(500))
  fireEvent.press(screen.getByRole('button', { name }))
}

test('a screen hears of its filters at first, at each change and when it asks again', () => {
  const states: FilterState[] = []
  const props: FiltersProps = {
    onFiltersChanged: (state) => states.push(state),
    forceRefreshKey: 'workflow',
    showFilterByProjectName: false,
    showFilterByTaskKeywords: false,
    showFilterByTaskAssignees: false,
    showFilterByTaskTags: false,
  }
  const { rerender } = render(draw(props))
  expect(states).toHaveLength(1)
  press('Filters')
  press(/^Urgency/)
  press('High')
  expect(states).toHaveLength(2)
  expect(states[1]?.urgencies).toEqual(['HIGH'])
  press('Close')

  // Another view of the same screen has no such filter, the next one has it again.
  rerender(draw({ ...props, forceRefreshKey: 'urgency', showFilterByTaskUrgency: false }))
  expect(states[2]?.urgencies).toBeUndefined()
  press('Filters')
  expect(screen.queryByRole('button', { name: /^Urgency/ })).toBeNull()
  press('Close')
  rerender(draw(props))
  rerender(draw({ ...props, forceRefreshKey: 'list' }))
  expect(states[3]?.urgencies).toEqual(['HIGH'])
  rerender(draw({ ...props, forceRefreshKey: 'board' }))
  expect(states).toHaveLength(6)
  expect(states[5]).toBe(states[4])

  press('Filters in effect: 1')
  press('Clear Filters')
  expect(states.at(-1)).toEqual(states[0])
  press('Filters')
  press('Clear Filters')
  expect(states).toHaveLength(8)
  expect(states[7]).toBe(states[6])
  expect(screen.queryByText('Clear Filters')).toBeNull()
})
