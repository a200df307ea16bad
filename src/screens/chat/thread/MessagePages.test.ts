import type { Api } from '../../../api/Api'
import type { Done } from '../../../api/types'
import { TaskClient } from '../../../models/testing/TaskClient'
import { MessagePages } from './MessagePages'

const at = (day: number) => `2024-05-${day}T12:00:00.000Z`

const write = (...days: number[]) =>
  days.map((day) => ({ _id: `m${day}`, discussionId: 'chat', createdAt: at(day), version: 1 }))

test('a page that a load of all data overtakes follows on what that has brought', async () => {
  const client = new TaskClient({ DISCUSSION: { chat: {} } })
  const { entityManager } = client
  const requests: { lt?: string; done: Done }[] = []
  const getDiscussionMessages = ({ lt }: { lt?: string }, done: Done) => {
    requests.push({ lt, done })
    return { abort() {} }
  }
  entityManager.getAPI = () => ({ getDiscussionMessages }) as unknown as Api
  entityManager.loadEntities({ data: { discussionMessages: write(12, 13) } })
  const pages = new MessagePages(entityManager, client.get('DISCUSSION', 'chat'))
  const answer = (...days: number[]) =>
    requests.at(-1)?.done({ status: 200, body: { discussionMessages: write(...days), more: true } })

  pages.fetchOlder()
  const discussions = [{ _id: 'chat', version: 1 }]
  entityManager.updateEntities({ data: { discussions, discussionMessages: write(19, 20) } })
  answer(10, 11)
  // It begins where the page before the load did.
  answer(12, 13, 14)
  pages.fetchOlder()
  expect(requests.map(({ lt }) => lt)).toEqual([at(12), at(19), at(12)])
  // Until the answers are stored.
  await new Promise(setImmediate)
})
