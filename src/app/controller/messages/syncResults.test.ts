import { changeDiscussion } from '../../../models/chats/changeDiscussion'
import { alerts } from '../../../platform/alerts/index.node'
import { registerToastShower } from '../../../platform/toasts'
import { addDocumentMembers } from '../../../ui/people/addDocumentMembers'
import { createMemberInvites } from '../../../ui/people/memberInvites'
import { RulesClient } from '../../testing/RulesClient'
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

test('who adds files or people where they no longer may hears that it didn’t work', async () => {
  const client = new RulesClient()
  await client.start()
  await client.load({
    USER: { me: {}, ann: { fullname: 'Ann' } },
    PAPER: { map: { name: 'Mill' } },
    DISCUSSION: { team: { type: 'MULTI_USER', name: 'Team', members: [] } },
  })
  const { controller, entityManager, outbound } = client
  const toasts: string[] = []
  registerToastShower((text) => toasts.push(text))
  const [ann, team] = [client.get('USER', 'ann'), client.get('DISCUSSION', 'team')]
  addDocumentMembers(
    client.get('PAPER', 'map'),
    createMemberInvites(['ann'], ['eve@x.io'], entityManager),
    entityManager,
  )
  const added = { removedUserIds: [], addedPeople: [{ user: ann, isInvitee: false }] }
  changeDiscussion(team, { name: null, ...added }, entityManager)
  const attach = (...names: string[]) => {
    const attachments = names.map((filename) => ({ _id: filename, filename }))
    team.sendMessage(entityManager, {
      text: '',
      notifiedUsers: [],
      attachments: attachments as never,
    })
  }
  attach('oak.pdf', 'ash.png')
  attach('elm.png')
  const answers = outbound.messageQueue.map(({ _id }) => ({ messageId: _id, status: 403 }))
  jest.useFakeTimers()
  acknowledge(controller, answers)
  registerToastShower(null)
  expect(toasts).toEqual(
    ['Mill', 'Team'].map((name) => `The members could not be added to ${name}.`),
  )
  expect(alerts.at(-1)?.message).toMatch(/^oak\.pdf\nash\.png\nelm\.png\n/)
  jest.advanceTimersByTime(1000)
  jest.useRealTimers()
  // What was typed can be copied.
  expect(alerts.at(-1)?.message).toBe('eve@x.io')
  await client.written()
})
