import { isEqual } from '../src/app/isEqual'
import type { BaseModel, EntityAttributes } from '../src/entities/BaseModel'
import type { EntityType } from '../src/entities/EntityTypes'
import type { History, Trace } from './edits'
import type { SimulatedClient } from './SimulatedClient'

const COMPARED: Partial<Record<EntityType, string>> = {
  PROJECT: 'projects',
  GROUP: 'groups',
  TASK: 'tasks',
  USER: 'users',
  DISCUSSION: 'discussions',
  NOTIFICATION: 'notifications',
  TASK_FEED_ITEM: 'taskFeedItems',
}

/** What a new start wouldn't bring: it came with a notification that is dismissed by now. */
const isLeftOver = (type: EntityType, { attributes }: BaseModel, projectId: string) =>
  type === 'TASK_FEED_ITEM' ||
  attributes.dismissed === true ||
  ((type === 'TASK' || type === 'GROUP') && attributes.projectId !== projectId)

/** Clients keep these for themselves as well, and may be ahead until they load anew. */
const ESTIMATED = new Set([
  'lastUpdatedBy',
  'lastUpdatedAt',
  'completedTasksAchievementCurrentCount',
  'completedTasksAchievementCurrentChangeTaskId',
])

const isAlive = ({ deleted }: { deleted: boolean }) => !deleted

/** How a client's copy differs from what the service would give the same user now. */
export async function compareCopies(client: SimulatedClient, projectId: string): Promise<string[]> {
  const data = await client.getServerData([projectId])
  return Object.entries(COMPARED).flatMap(([type, key]) =>
    compareType(client, type as EntityType, (data[key] ?? []).filter(isAlive), projectId),
  )
}

function compareType(
  client: SimulatedClient,
  type: EntityType,
  records: EntityAttributes[],
  projectId: string,
): string[] {
  const collection = client.entityManager?.getCollection(type)
  const ids = new Set(records.map(({ _id }) => _id))
  const held: readonly BaseModel[] = collection?.models ?? []
  const extra = held.filter((entity) => !ids.has(entity.id) && !isLeftOver(type, entity, projectId))
  return [
    ...extra.map(({ id }) => `${client.name} holds ${type} ${id}, which the service lacks`),
    ...records.flatMap((record) => compareRecord(client, type, record)),
  ]
}

function compareRecord(
  client: SimulatedClient,
  type: EntityType,
  record: EntityAttributes,
): string[] {
  const held = client.entityManager?.getCollection(type)?.get(record._id)
  if (!held) return [`${client.name} lacks ${type} ${record._id}`]
  return Object.entries(record)
    .filter(
      ([name, value]) => !ESTIMATED.has(name) && !isEqual(held.get(name) ?? null, value ?? null),
    )
    .map(([name, value]) => {
      const values = `${JSON.stringify(held.get(name))}, not ${JSON.stringify(value)}`
      return `${client.name} has ${type} ${record._id} ${name} ${values}`
    })
}

/** Every task and comment that is not known to be lost with a process is there exactly once. */
export async function compareTraces(
  client: SimulatedClient,
  projectId: string,
  { traces, removedTaskIds }: History,
  lostMessageIds: ReadonlySet<string>,
): Promise<string[]> {
  const { tasks = [] } = await client.getServerData([projectId])
  const comments = tasks.flatMap((task) => (task.comments ?? []) as { _id: string }[])
  const counts = new Map<string, number>()
  for (const { _id } of [...tasks, ...comments]) counts.set(_id, (counts.get(_id) ?? 0) + 1)
  // What was said about a task whose making is lost is lost with it.
  const isLost = (trace: Trace) => lostMessageIds.has(trace.messageId)
  const lostTaskIds = new Set(traces.filter(isLost).map(({ id }) => id))
  return traces.flatMap((trace) => {
    const { id, taskId, messageId } = trace
    const count = counts.get(id) ?? 0
    if (count > 1) return [`${id} is there ${count} times`]
    const isExcused = removedTaskIds.has(taskId) || lostTaskIds.has(taskId) || isLost(trace)
    const isMissed = count === 0 && !isExcused
    return isMissed ? [`${id} is lost, message ${messageId}`] : []
  })
}
