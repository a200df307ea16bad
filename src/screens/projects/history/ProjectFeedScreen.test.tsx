import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { FlatList } from 'react-native'
import type { Done } from '../../../api/types'
import { appInstance } from '../../../app/appInstance'
import { TaskClient } from '../../../models/testing/TaskClient'
import { KitProvider } from '../../../ui/kit/KitProvider'
import { ProjectFeedScreen } from './ProjectFeedScreen'

test('a short history goes on when its first page only brings what was held', () => {
  const entries = ['9', '8'].map((_id) => ({
    _id,
    taskId: 'task',
    projectId: 'board',
    type: 'UPDATE_NOTES',
  }))
  const client = new TaskClient({
    PROJECT: { board: { name: 'Plan', members: [] } },
    TASK: { task: { projectId: 'board' } },
    TASK_FEED_ITEM: { 9: entries[0] as object, 8: entries[1] as object },
  })
  appInstance.controller = { entityManager: client.entityManager } as never
  const answers: Done[] = []
  jest.spyOn(client.entityManager.getAPI(), 'getTaskFeedItems').mockImplementation((_, done) => {
    answers.push(done)
    return { abort() {} }
  })
  render(
    <KitProvider>
      <ProjectFeedScreen projectId="board" navigation={{} as never} />
    </KitProvider>,
  )
  fireEvent(screen.UNSAFE_getByType(FlatList), 'endReached')
  act(() => answers[0]?.({ status: 200, body: { taskFeedItems: entries, more: true } }))
  expect(answers).toHaveLength(2)
})
