import { act, fireEvent, render, screen } from '@testing-library/react-native'
import type { Done } from '../../../api/types'
import { appInstance } from '../../../app/appInstance'
import { TaskClient } from '../../../models/testing/TaskClient'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { UrgencyList } from './UrgencyList'

test('nobody is said to have no tasks before the answer, and another choice asks again', async () => {
  const contacts = [{ userId: 'ann', status: 'CURRENT' }]
  const client = new TaskClient({ USER: { me: { contacts }, ann: { fullname: 'Ann' } } })
  appInstance.controller = { entityManager: client.entityManager } as never
  const answers: Done[] = []
  jest.spyOn(client.entityManager.getAPI(), 'getAllTasks').mockImplementation((_, done) => {
    answers.push(done)
    return { abort() {} }
  })
  render(
    <KitProvider>
      <UrgencyList navigation={{} as never} filterState={{}} showUserPicker />
    </KitProvider>,
  )
  const isSaid = () => screen.queryAllByText(/^(No Tasks|0)$/).length > 0
  const chooseAnn = () => {
    fireEvent.press(screen.getByRole('combobox'))
    fireEvent.press(screen.getByRole('option', { name: 'Ann' }))
  }
  const answer = () => act(async () => answers.at(-1)?.({ status: 200, body: { tasks: [] } }))
  // The last column comes a picture later.
  await act(() => new Promise<void>((done) => setTimeout(done, 50)))
  // The device holds the user's own.
  expect(isSaid()).toBe(true)
  await answer()
  chooseAnn()
  expect([isSaid(), answers.length]).toEqual([false, 2])
  await answer()
  expect(isSaid()).toBe(true)
  chooseAnn()
  expect([isSaid(), answers.length]).toEqual([false, 3])
})
