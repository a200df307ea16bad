import type { EntityType } from '../../src/entities/EntityTypes'
import { documentId } from '../demo/documents'
import { Replica } from '../testing/Replica'
import { create, TestClient, update } from '../testing/TestClient'
import { testService } from '../testing/testService'

const boards = [documentId('autumn'), documentId('shop')]
const map = documentId('chair')
const people = ['demo@tovra.test', 'priya@tovra.test', 'tomas@tovra.test', 'grace@tovra.test']

/** Repeatable chance. */
function createDice(seed: number) {
  let state = seed
  return (sides: number): number => {
    state = (Math.imul(state, 1_103_515_245) + 12_345) & 0x7fffffff
    return (state >>> 8) % sides
  }
}

type Edit = ReturnType<typeof create>

/** One change that someone might make to what they hold; the service may still refuse it. */
function pickEdit({ records, client }: Replica, roll: (sides: number) => number): Edit {
  const pick = <T>(list: T[]): T => list[roll(list.length)] as T
  const find = (type: EntityType) =>
    [...records].flatMap(([name, record]) => (name.startsWith(`${type} `) ? record : []))
  const task = pick(find('TASK'))
  const board = pick(boards)
  const group = pick(find('GROUP').filter(({ projectId }) => projectId === board)) ?? null
  const branch = pick(find('PAPER_ITEM'))?._id ?? ''
  const user = pick(find('USER'))
  const word = `word ${roll(1000)}`
  const now = new Date().toISOString()
  const member = {
    _id: word,
    userId: user._id,
    permissionGroup: pick(['DEFAULT', 'ASSIGNED_TASKS']),
  }

  const edits: (() => Edit)[] = [
    () => create('TASK', { name: word, projectId: board, groupId: group?._id ?? null }),
    () => create('TASK', { name: word, assigned: [{ userId: user._id, byUserId: client.userId }] }),
    () => create('GROUP', { name: word, projectId: board, parentId: group?._id ?? null }),
    () => update('TASK', task._id, (patches) => patches.update('name', word)),
    () => update('TASK', task._id, (patches) => patches.add('tags', word)),
    () => update('TASK', task._id, (patches) => patches.update('deleted', true)),
    () =>
      update('TASK', task._id, (patches) =>
        patches.update('status', pick(['COMPLETED', 'IN_PROGRESS', 'ARCHIVED'])),
      ),
    () =>
      update('TASK', task._id, (patches) =>
        patches.add('assigned', { userId: user._id, addedAt: now }, { userId: user._id }),
      ),
    () =>
      update('TASK', task._id, (patches) =>
        patches.removeByObject('assigned', { userId: user._id }),
      ),
    () =>
      update('TASK', task._id, (patches) =>
        patches.update('groupId', group?._id ?? null).update('projectId', board),
      ),
    () =>
      update('TASK', task._id, (patches) =>
        patches.update('groupId', null).update('projectId', null),
      ),
    () => update('GROUP', group?._id ?? '', (patches) => patches.update('archived', roll(2) === 0)),
    () => update('PROJECT', board, (patches) => patches.update('archived', roll(3) === 0)),
    () =>
      update('PROJECT', board, (patches) =>
        patches.removeByObject('members', { userId: user._id }),
      ),
    () => ({
      ...create('PROJECT', {}),
      type: 'ADD_PROJECT_MEMBERS',
      data: { projectId: board, members: [member] },
    }),
    () => create('DISCUSSION_MESSAGE', { text: word, discussionId: pick(find('DISCUSSION'))._id }),
    () => create('PAPER_ITEM', { type: 'node', text: word, paperId: map, parentId: branch }),
    () => update('PAPER_ITEM', branch, (patches) => patches.update('deleted', true)),
    () => update('USER', client.userId, (patches) => patches.update('fullname', word)),
  ]
  return pick(edits)()
}

const SEEDS = [1, 2, 3, 17, 39, 59]
const ROUNDS = 150

const service = testService()

test.each(SEEDS)(
  'whoever follows the channel ends with what the service has (seed %i)',
  async (seed) => {
    const roll = createDice(seed)
    const replicas: Replica[] = []
    for (const email of people) {
      const client = await TestClient.signIn(service.running, email)
      replicas.push(new Replica(client, boards, [map]))
    }
    for (const replica of replicas) await replica.load()

    for (let round = 1; round <= ROUNDS; round++) {
      const replica = replicas[roll(replicas.length)] as Replica
      const batch = { messages: [pickEdit(replica, roll)] }
      const send = () => replica.client.call('POST', '/api/v2/sync', batch)
      if (roll(6) === 0) {
        service.running.loseAnswers(1)
        await send().catch(() => {})
      }
      await send()
      if (roll(3) === 0) await replica.follow()
      if (round % 50 > 0) continue
      const running = await service.restart()
      for (const { client } of replicas) client.moveTo(running)
    }

    for (const replica of replicas) expect(await replica.findDifferences()).toEqual([])
    expect(service.log.filter((line) => line.includes('Error'))).toEqual([])
  },
)
