import { i18n } from '../../../i18n/i18n'
import { TaskClient } from '../../../models/testing/TaskClient'
import { alerts, pressAlertButton } from '../../../platform/alerts/index.node'
import { registerToastShower } from '../../../platform/toasts'
import { convertToCategory, deleteTask, duplicateTask, mayConvert } from './taskActions'

const board = (value: 'YES' | 'NO') => ({
  PROJECT: { board: { type: 'NORMAL', permissions: { project: { value } } } },
})

test.each([
  ['Delete Task?', deleteTask],
  ['Convert task to category?', convertToCategory],
])('the answer to "%s" counts only while the task and the right are there', (title, act) => {
  const client = new TaskClient({ ...board('YES'), TASK: { task: { projectId: 'board' } } })
  const { entityManager, task } = client
  const answer = () => {
    act(task, { entityManager, navigation: { navigate() {} }, t: i18n.t })
    expect(alerts.at(-1)?.title).toBe(title)
    return () => pressAlertButton('OK')
  }
  const withoutRight = answer()
  client.get('PROJECT', 'board').set('permissions', board('NO').PROJECT.board.permissions)
  withoutRight()
  expect(alerts.pop()?.title).toBe('Sorry')
  client.get('PROJECT', 'board').set('permissions', board('YES').PROJECT.board.permissions)

  const withoutTask = answer()
  entityManager.getCollection('TASK').remove(task)
  withoutTask()
  expect(client.takeSent()).toEqual([])
  entityManager.getCollection('TASK').add(task)
  answer()()
  expect(client.takeSent()).toHaveLength(1)
  expect(alerts).toEqual([])
})

test('who may delete only their own makes categories of those alone', () => {
  const permissions = {
    project: { value: 'YES' },
    'project/task/update/deleted': { value: 'CREATED_BY' },
  }
  const { entityManager, task } = new TaskClient({
    PROJECT: { board: { type: 'NORMAL', permissions } },
    TASK: { task: { projectId: 'board', createdBy: 'ann' } },
  })
  expect(mayConvert(task, entityManager)).toBe(false)
  task.set({ createdBy: 'me' })
  expect(mayConvert(task, entityManager)).toBe(true)
})

test('whoever copies a task hears of the copy when it is there', () => {
  const { entityManager, task } = new TaskClient({ ...board('YES'), TASK: { task: {} } })
  const queue = jest.spyOn(entityManager, 'queueCustomMessage').mockReturnValue()
  const toast = jest.fn()
  registerToastShower(toast)
  duplicateTask(
    task,
    { projectId: 'board' },
    { entityManager, navigation: { navigate() {} }, t: i18n.t },
  )
  const answer = queue.mock.calls[0]?.[0].processedCallback
  answer?.(403)
  expect(toast).not.toHaveBeenCalled()
  answer?.(200)
  expect(toast).toHaveBeenCalledWith('1 task created', 'short')
})
