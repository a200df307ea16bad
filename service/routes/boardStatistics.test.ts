import { documentId } from '../demo/documents'
import { TestClient } from '../testing/TestClient'
import { testService } from '../testing/testService'

const service = testService()

test('the tasks of a board are counted for its members alone', async () => {
  const path = `/api/v2/project-stats/${documentId('fair')}`
  const ellen = await TestClient.signIn(service.running)
  expect(await ellen.call('GET', path)).toEqual({
    status: 200,
    body: { tasks: 2, tasksByStatus: { COMPLETED: 2 } },
  })
  const aiko = await TestClient.signIn(service.running, 'aiko@tovra.test')
  expect((await aiko.call('GET', path)).status).toBe(403)
})
