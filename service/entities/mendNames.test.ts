import { userId } from '../demo/Demo'
import { taskId } from '../demo/taskId'
import { TestClient } from '../testing/TestClient'
import { testService } from '../testing/testService'

/** As earlier versions have stored them. */
const service = testService(({ store }) => {
  for (const item of store.all('TASK_FEED_ITEM')) {
    const user = { ...(item.user as object), email: 'somebody@tovra.test' }
    store.put('TASK_FEED_ITEM', { ...item, user })
  }
  const lucia = store.get('USER', userId('lucia'))
  if (lucia) store.put('USER', { ...lucia, fullname: 'That photographer' })
})

test('histories lose the addresses, and the invited the names that others gave them', async () => {
  await service.restart()
  const ellen = await TestClient.signIn(service.running)
  const chair = taskId('autumn', 'Sketch the reading chair')
  const history = await ellen.call('GET', `/api/v2/task-feed-items?taskId=${chair}`)
  const { users } = await ellen.getInitialData()
  const texts = [history.body.taskFeedItems, users].map((each) => JSON.stringify(each))
  const count = (pattern: RegExp) => texts.map((text) => text.match(pattern)?.length ?? 0)
  expect(count(/Ellen Marsh/)).toEqual([1, 1])
  expect(count(/somebody@tovra.test|That photographer/)).toEqual([0, 0])
})
