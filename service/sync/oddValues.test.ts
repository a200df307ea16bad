import type { EntityType } from '../../src/entities/EntityTypes'
import { documentId } from '../demo/documents'
import { taskId } from '../demo/taskId'
import { secondLogin } from '../demoLogin'
import type { EntityRecord } from '../entities/records'
import { mend } from '../entities/shapes'
import { OddValues } from '../testing/OddValues'
import { Replica } from '../testing/Replica'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const TASK = taskId('autumn', 'Sketch the reading chair')

jest.spyOn(console, 'log').mockReturnValue()

const service = testService()

async function open(email?: string): Promise<Replica> {
  const client = await TestClient.signIn(service.running, email)
  const replica = new Replica(client, [documentId('autumn')], [documentId('chair')])
  await replica.load()
  return replica
}

const readName = (name: string) => name.split(' ') as [EntityType, string]

/** The first ones of each type. */
function pickRecords({ records }: Replica, count: number): [EntityType, EntityRecord][] {
  const names = [...records.keys()]
  const types = new Set(names.map((name) => readName(name)[0]))
  return [...types].flatMap((type) =>
    names
      .filter((name) => readName(name)[0] === type)
      .slice(0, count)
      .map((name): [EntityType, EntityRecord] => [type, records.get(name) as EntityRecord]),
  )
}

const ROUNDS = 12
const RECORDS = 5

test('odd values are mended or refused, for everybody alike, and hold up nothing else', async () => {
  const [sender, other] = [await open(), await open(secondLogin.email)]
  const records = pickRecords(sender, RECORDS)
  for (let round = 0; round < ROUNDS; round += 1) {
    const oddValues = new OddValues(round)
    const messages = records.flatMap(([type, record]) => {
      const odd = oddValues.find(type, record)
      const { _id, createdAt, ...given } = record
      return [
        create(type, { ...given, createdBy: sender.client.userId, ...odd }),
        ...Object.entries(odd).map(([name, value]) =>
          update(type, _id, (patches) => patches.update(name, value)),
        ),
      ]
    })
    const rename = update('TASK', TASK, (task) => task.update('name', `Round ${round}`))
    const { results, received } = await sender.client.send(...messages, rename)
    const sent = new Map(messages.map(({ _id, data }) => [_id, data]))
    // As the app does, it goes on with what it has sent, until the service says otherwise.
    const own = received.map((message) =>
      message.type === 'UPDATE_ENTITY' && sent.has(message._id)
        ? { ...message, data: { ...message.data, patches: sent.get(message._id)?.patches } }
        : message,
    )
    await sender.follow(own)
    expect(messages.filter((_, at) => results[at] === 500)).toEqual([])
    expect(results.at(-1)).toBe(200)
  }
  for (const replica of [sender, other]) expect(await replica.findDifferences()).toEqual([])
  const unsound = [...sender.records].filter(
    ([name, record]) => mend(readName(name)[0], { ...record }).length > 0,
  )
  expect(unsound).toEqual([])
})

test('a choice that only newer clients know is kept', async () => {
  const { client } = await open()
  const { results } = await client.send(
    update('TASK', TASK, (task) => task.update('size', 'ENORMOUS')),
  )
  expect(results).toEqual([200])
  const { body } = await client.call('GET', `/api/v2/tasks/${TASK}`)
  expect(body.tasks[0]).toMatchObject({ size: 'ENORMOUS' })
})
