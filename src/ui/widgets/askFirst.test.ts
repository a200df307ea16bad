import { i18n } from '../../i18n/i18n'
import { TaskClient } from '../../models/testing/TaskClient'
import { alerts, pressAlertButton } from '../../platform/alerts/index.node'
import { askFirst } from './askFirst'

function open() {
  const client = new TaskClient({ TASK: { task: {} } })
  const tasks = client.entityManager.getCollection('TASK')
  const happened: unknown[] = []
  const rights = { isAllowed: true }
  const ask = () =>
    askFirst({
      entityManager: client.entityManager,
      t: i18n.t,
      entity: client.task,
      isAllowed: () => rights.isAllowed,
      ...{ title: 'Sure?', message: '' },
      onConfirm: (held) => happened.push(held),
      other: { answer: 'Partly', onConfirm: () => happened.push('partly') },
      onCancel: () => happened.push('nothing'),
    })
  return { client, tasks, happened, rights, ask }
}

beforeEach(() => {
  alerts.length = 0
})

test('who may not do it is not asked', () => {
  const { rights, ask, happened } = open()
  rights.isAllowed = false
  ask()
  expect([alerts, happened]).toEqual([[], ['nothing']])
})

test.each(['Yes', 'Partly'])(
  '"%s" does nothing once the right or the entity has gone',
  (answer) => {
    const { client, tasks, happened, rights, ask } = open()
    ask()
    rights.isAllowed = false
    pressAlertButton(answer)
    rights.isAllowed = true
    ask()
    tasks.remove(client.task)
    pressAlertButton(answer)
    expect(happened).toEqual(['nothing', 'nothing'])
  },
)

test('the question goes with what it is about, but not when that is only fetched anew', async () => {
  const { client, tasks, happened, ask } = open()
  const { task } = client
  ask()
  tasks.remove(task)
  client.hold({ TASK: { task: {} } })
  await new Promise((done) => setTimeout(done))
  expect([alerts.length, happened]).toEqual([1, []])
  tasks.remove(client.task)
  await new Promise((done) => setTimeout(done))
  expect([alerts.length, happened]).toEqual([0, ['nothing']])
})

test('a yes counts for an entity that was fetched anew meanwhile', () => {
  const { client, tasks, happened, ask } = open()
  ask()
  tasks.remove(client.task)
  client.hold({ TASK: { task: {} } })
  pressAlertButton('Yes')
  expect(happened).toEqual([client.task])
})
