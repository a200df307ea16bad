import type { BaseModel } from '../../../entities/BaseModel'
import type { EntityType } from '../../../entities/EntityTypes'
import type { Patch } from '../../../entities/patchEngine'
import type { ReminderAttributes } from '../../../models/tasks/taskCompanions'
import {
  findCutIds,
  findSentTexts,
  forgetLeftTexts,
  keepSentText,
  type SentText,
} from '../../../models/words/leftTexts'
import { isDeletion, isRestoration, listPatches, type QueuedMessage } from '../../../sync/messages'
import type { OutboundMessageManager } from '../../../sync/OutboundMessageManager'
import { getEntityId } from '../../../sync/PendingChanges'
import type { Controller } from '../Controller'
import { findHeldById } from '../missing/loadPlace'
import { findWrittenTexts, readAttributes } from './findWrittenTexts'
import { lookForLostTexts } from './lostTexts'
import { hasLinesOf, isRefused } from './sentTexts'

/**
 * To be called before a message leaves the queue or counts as delivered, with the service's word on it if that is
 * known. Words that haven't come back among the changes of all may stand nowhere else: they wait among the drafts
 * until they are copied or known to have arrived.
 */
export function keepTexts(
  controller: Controller,
  message: QueuedMessage,
  status: number | null = null,
  queue = controller.outboundMessageManager,
): void {
  if (!queue?.isPending(message)) return
  const before = findTextsBefore(message)
  for (const [name, text] of findLastWords(message, queue)) {
    if (hasLinesOf(before.get(name) ?? '', { text })) continue
    keepText(controller, message, { name, text, status })
  }
}

/** Who has only deleted some of that loses no words. */
function findTextsBefore({ begun, ...message }: QueuedMessage): ReadonlyMap<string, string> {
  if (!begun) return new Map()
  const patches = listPatches(message).map((patch) => ({ ...patch, value: begun.text }))
  return findWrittenTexts({ ...message, data: { ...message.data, patches } })
}

/**
 * To be called when a change has come back among those of all. Where somebody else had deleted the part that it
 * names, such as an item of a checklist, the new words are in nothing that has come.
 */
export function keepTextsOfGoneParts(
  controller: Controller,
  message: QueuedMessage,
  entity: BaseModel,
): void {
  const { outboundMessageManager: queue } = controller
  if (!queue || !listPatches(message).some(changesPart)) return
  const held = readAttributes(entity.attributes, entity.entityType)
  for (const [name, text] of findLastWords(message, queue)) {
    if (name.includes('/') && !held.has(name)) {
      keepText(controller, message, { name, text, status: null })
    }
  }
}

/**
 * To be called before a change counts as come back. The service keeps reminders for their owner, but with a task that
 * somebody else had deleted by then, nobody can open them.
 */
export function keepTextsWithoutTask(controller: Controller, message: QueuedMessage): void {
  if (message.data.type !== 'REMINDER') return
  const reminder = findHeldById(controller, getEntityId(message) ?? '', ['REMINDER'])
  const { taskId = '' } = (reminder?.attributes ?? {}) as Partial<ReminderAttributes>
  if (!findHeldById(controller, taskId, ['TASK'])) keepTexts(controller, message, 200)
}

/** A paste of the user brings it back only after what they had written there, whoever has deleted it before. */
const isRestored = (queue: OutboundMessageManager | null, entityId: string): boolean =>
  queue?.messageQueue.some((each) => isRestoration(each) && getEntityId(each) === entityId) === true

/** Most changes are of whole attributes, or add a part. */
const changesPart = ({ path }: Patch): boolean => path.split('/').length > 3

/** Of several wordings only the last one counts, whose turn comes. */
function findLastWords(
  message: QueuedMessage,
  queue: OutboundMessageManager,
): [name: string, text: string][] {
  const entityId = getEntityId(message)
  if (entityId === null) return []
  // The load of a start looks at them before it names the user.
  const updates = queue.getPendingUpdates(entityId, message.userId)
  const later = updates.slice(updates.indexOf(message) + 1)
  const rewritten = new Set(later.flatMap((each) => [...findWrittenTexts(each).keys()]))
  const texts = [...findWrittenTexts(message)].filter(
    ([name, text]) => text && !rewritten.has(name),
  )
  if (texts.length === 0 || !later.some(isDeletion) || isRestored(queue, entityId)) return texts
  // What the user has cut may come back.
  return findCutIds(message.userId).has(entityId) ? texts : []
}

function keepText(
  controller: Controller,
  message: QueuedMessage,
  sent: Pick<SentText, 'name' | 'text' | 'status'>,
): void {
  const entityId = getEntityId(message) as string
  const entityType = message.data.type as EntityType
  // The service also takes what comes too late for something deleted, and a paste may bring that back without it.
  const isHeld = findHeldById(controller, entityId, [entityType]) !== undefined
  const status =
    sent.status === 200 && (!isHeld || isRestored(controller.outboundMessageManager, entityId))
      ? null
      : sent.status
  // What is written there next may lack the words of a refused text, and must not take its place then.
  const name = isRefused({ status }) ? `${sent.name}:${message._id}` : sent.name
  forgetRefusedWordings(message.userId, entityId, sent)
  keepSentText(message.userId, { ...sent, name, status, entityType, entityId })
  lookForLostTexts(controller)
}

/** Those whose words are all in a later text. */
function forgetRefusedWordings(
  userId: string,
  entityId: string,
  { name, text }: Pick<SentText, 'name' | 'text'>,
): void {
  const outdated = findSentTexts(userId).filter(
    ([, sent]) =>
      sent.entityId === entityId && sent.name.startsWith(`${name}:`) && hasLinesOf(text, sent),
  )
  forgetLeftTexts(
    userId,
    outdated.map(([place]) => place),
  )
}
