import type { BaseModel } from '../src/entities/BaseModel'
import type { PatchBuilder } from '../src/entities/PatchBuilder'
import type { TaskModel } from '../src/models/tasks/TaskModel'
import type { Chance } from './Chance'
import type { SimulatedClient } from './SimulatedClient'

/** What a client added under an id of its own: it has to be everywhere once, or nowhere. */
export type Trace = { messageId: string; taskId: string; id: string }

/** What the clients have done, for the accounts in the end. */
export type History = { traces: Trace[]; removedTaskIds: Set<string> }

type Edit = {
  client: SimulatedClient
  chance: Chance
  projectId: string
  history: History
  task: BaseModel | undefined
}

const WORDS = ['Plan', 'Draft', 'Review', 'Ship', 'Call', 'Pay', 'Sketch', 'Order']
const TAGS = ['red', 'green', 'blue']

const getTasks = (client: SimulatedClient, projectId: string): BaseModel[] =>
  client.entityManager?.getCollection('TASK')?.where({ projectId, deleted: false }) ?? []

function patch({ client, task }: Edit, build: (patches: PatchBuilder) => void): void {
  const { entityManager } = client
  if (!entityManager || !task) return
  const patches = entityManager.createPatchBuilder()
  build(patches)
  entityManager.updateEntity({ entity: task, patches: patches.getPatches() })
}

const getLastMessageId = (client: SimulatedClient) =>
  client.controller?.outboundMessageManager?.messageQueue.at(-1)?._id ?? ''

function createTask({ client, chance, projectId, history }: Edit): void {
  const { entityManager } = client
  if (!entityManager?.user) return
  const task = entityManager.addEntity({
    entityType: 'TASK',
    attributes: {
      name: `${chance.pick(WORDS)} ${chance.below(100)}`,
      projectId,
      createdBy: entityManager.user.id,
      listPosition: chance.below(10_000),
    },
  })
  const { id } = task
  history.traces.push({ messageId: getLastMessageId(client), taskId: id, id })
}

function comment(edit: Edit): void {
  const { client, task, history } = edit
  const addedBy = client.entityManager?.user?.id
  if (!task || !addedBy) return
  const id = client.newId()
  const record = { _id: id, addedBy, addedAt: client.app.ServerTime.timestamp(), text: 'Noted' }
  patch(edit, (patches) => patches.add('comments', record))
  history.traces.push({ messageId: getLastMessageId(client), taskId: task.id, id })
}

const rename = (edit: Edit) =>
  patch(edit, (patches) =>
    patches.update('name', `${edit.chance.pick(WORDS)} ${edit.chance.below(100)}`),
  )

const reorder = (edit: Edit) =>
  patch(edit, (patches) => patches.update('listPosition', edit.chance.below(10_000)))

/** Two attributes in one message, one of them a list that others change element by element. */
const retag = (edit: Edit) =>
  patch(edit, (patches) => {
    const tags = (edit.task?.get('tags') ?? []) as string[]
    const tag = edit.chance.pick(TAGS)
    if (tags.includes(tag)) patches.removeByValue('tags', tag)
    else patches.add('tags', tag)
    patches.update('importance', edit.chance.pick(['LOW', 'MEDIUM', 'HIGH']))
  })

const addChecklistItem = (edit: Edit) =>
  patch(edit, (patches) =>
    patches.add('subtasks', { _id: edit.client.newId(), name: 'Step', status: 'NOT_STARTED' }),
  )

const changeChecklistItem = (edit: Edit) =>
  patch(edit, (patches) => {
    const items = (edit.task?.get('subtasks') ?? []) as { _id: string }[]
    if (items.length === 0) return
    const { _id } = edit.chance.pick(items)
    if (edit.chance.happens(0.3)) patches.removeByObject('subtasks', { _id })
    else patches.updateByObject('subtasks', { _id }, 'name', edit.chance.pick(WORDS))
  })

/** Through the model, which works out for itself what the service will add. */
const setStatus = (edit: Edit) => {
  const { entityManager } = edit.client
  const task = edit.task as TaskModel | undefined
  if (entityManager) {
    task?.updateStatus(entityManager, edit.chance.pick(['COMPLETED', 'IN_PROGRESS', 'ARCHIVED']))
  }
}

const schedule = (edit: Edit) =>
  patch(edit, (patches) => {
    const day = edit.chance.below(20)
    const dueAt = { date: new Date(Date.UTC(2026, 0, 1 + day)).toISOString(), hasTime: false }
    patches.update('dueAt', dueAt)
    if (edit.chance.happens(0.5)) {
      patches.update('repeats', { type: 'WEEK', frequency: 1, start: dueAt })
    }
  })

const assign = (edit: Edit) =>
  patch(edit, (patches) => {
    const byUserId = edit.client.entityManager?.user?.id
    const board = edit.client.entityManager?.getCollection('PROJECT').get(edit.projectId)
    const userId = edit.chance.pick(board?.get('members') ?? []).userId
    const addedAt = edit.client.app.ServerTime.timestamp()
    if (edit.chance.happens(0.3)) patches.removeByObject('assigned', { userId })
    else patches.add('assigned', { userId, byUserId, addedAt }, { userId })
  })

function dismissNotifications({ client, chance }: Edit): void {
  const { entityManager } = client
  const notifications = entityManager?.getCollection('NOTIFICATION')
  const timestamp = notifications?.getFirstNotificationTimestamp()
  if (!entityManager || !notifications || !timestamp) return
  if (chance.happens(0.5)) {
    notifications.dismissAllNotifications(timestamp)
    entityManager.queueCustomMessage({
      messageType: 'DISMISS_ALL_NOTIFICATIONS',
      data: { timestamp },
    })
    return
  }
  const entity = chance.pick(notifications.filterByNew().models)
  const patches = entityManager.createPatchBuilder().update('dismissed', true).getPatches()
  entityManager.updateEntity({ entity, patches })
}

function remove(edit: Edit): void {
  if (edit.task) edit.history.removedTaskIds.add(edit.task.id)
  patch(edit, (patches) => patches.update('deleted', true))
}

/** Two tasks that change places, in one batch. */
function swap({ client, chance, projectId }: Edit): void {
  const { entityManager } = client
  const tasks = getTasks(client, projectId)
  if (!entityManager || tasks.length < 2) return
  const batchId = entityManager.beginBatch()
  for (const entity of [chance.pick(tasks), chance.pick(tasks)]) {
    const patches = entityManager.createPatchBuilder().update('listPosition', chance.below(10_000))
    entityManager.updateEntity({ entity, patches: patches.getPatches(), batchId })
  }
  entityManager.commitBatch({ batchId })
}

const EDITS = [
  createTask,
  createTask,
  comment,
  comment,
  comment,
  rename,
  rename,
  rename,
  reorder,
  retag,
  retag,
  addChecklistItem,
  changeChecklistItem,
  changeChecklistItem,
  swap,
  remove,
  setStatus,
  schedule,
  assign,
  assign,
  dismissNotifications,
]

/** A random change of the shared board, made as a screen makes it. */
export function edit(
  client: SimulatedClient,
  chance: Chance,
  projectId: string,
  history: History,
): void {
  const tasks = getTasks(client, projectId)
  const task = tasks.length > 0 ? chance.pick(tasks) : undefined
  chance.pick(EDITS)({ client, chance, projectId, history, task })
}
