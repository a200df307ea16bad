import { alerts } from '../../platform/alerts/index.node'
import { RulesClient } from '../testing/RulesClient'
import { acknowledge } from './syncResults'

test('who copies a task to a board that has gone hears that there is no copy', async () => {
  const client = new RulesClient()
  await client.start()
  await client.load({ USER: { me: {} }, TASK: { task: {} } })
  const answer = (taskId: string, status: number) => {
    const message = { _id: 'copy', type: 'DUPLICATE_TASK', timestamp: '', clientId: 'own' }
    client.outbound.queueMessage({ ...message, data: { taskId, projectId: 'board' } })
    acknowledge(client.controller, [{ messageId: 'copy', status }])
  }
  answer('task', 200)
  expect(alerts).toEqual([])
  answer('task', 404)
  answer('gone', 404)
  expect(alerts.map(({ message }) => message)).toEqual([
    expect.stringContaining('The requested Task Board could not be retrieved.'),
    expect.stringContaining('The requested task could not be retrieved.'),
  ])
  await client.written()
})
