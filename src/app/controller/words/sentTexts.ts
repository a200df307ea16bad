import type { ReminderAttributes } from '../../../models/tasks/taskCompanions'
import {
  findCutIds,
  findSentTexts,
  forgetLeftTexts,
  type SentText,
} from '../../../models/words/leftTexts'
import type { Controller } from '../Controller'
import { findHeldById, hasUserDeleted, loadPlace } from '../missing/loadPlace'
import { isPending, isUnsettled } from '../settling'
import { readAttributes } from './findWrittenTexts'

type Fate = 'unmissed' | 'refused' | 'gone' | 'unanswered'

/** Where texts are kept that were sent, by what has become of them. Those that nobody misses are forgotten. */
export async function findLostSentTexts(
  controller: Controller,
  userId: string,
): Promise<Record<Fate, string[]>> {
  const found: Record<Fate, string[]> = { unmissed: [], refused: [], gone: [], unanswered: [] }
  let cutIds: Set<string> | null = null
  for (const [place, sent] of findSentTexts(userId)) {
    cutIds ??= findCutIds(userId)
    const isHeld = findHeldById(controller, sent.entityId, [sent.entityType]) !== undefined
    const isCut = cutIds.has(sent.entityId)
    // What the user has cut may come back, and without this.
    if (isCut && !isHeld) continue
    const isOnItsWay = isCut && isPending(controller, sent.entityId)
    found[isOnItsWay ? 'unanswered' : await findFate(controller, sent)].push(place)
    // More may have been cut while the service was asked.
    if (!isHeld) cutIds = null
  }
  forgetLeftTexts(userId, found.unmissed)
  return found
}

/** By the service's own word. */
export const isRefused = ({ status }: Pick<SentText, 'status'>): boolean =>
  status !== null && status !== 200

/** Where texts are kept that the service has refused by its own word. */
export const listRefusedTexts = (controller: Controller, userId: string): string[] =>
  findSentTexts(userId)
    .filter(([, sent]) => isRefused(sent))
    .filter(([, { entityId, entityType }]) => !hasUserDeleted(controller, entityId, entityType))
    .map(([place]) => place)

async function findFate(controller: Controller, sent: SentText): Promise<Fate> {
  const { entityId, entityType, status } = sent
  if (hasUserDeleted(controller, entityId, entityType)) return 'unmissed'
  if (isRefused(sent)) return 'refused'
  const held = findHeldById(controller, entityId, [entityType])
  // The service is being asked already.
  if (held && isUnsettled(entityId)) return 'unanswered'
  const record = held?.attributes ?? (await loadPlace(controller, entityId, [entityType]))
  if (typeof record === 'string') return record
  if (status !== 200 && !isIn(record, sent)) return 'refused'
  return entityType === 'REMINDER' ? findTaskFate(controller, record) : 'unmissed'
}

/** A reminder stays where its task has gone, but nobody can open it any more. */
async function findTaskFate(controller: Controller, reminder: object): Promise<Fate> {
  const { taskId = '' } = reminder as ReminderAttributes
  if (hasUserDeleted(controller, taskId, 'TASK') || findHeldById(controller, taskId, ['TASK'])) {
    return 'unmissed'
  }
  const task = await loadPlace(controller, taskId, ['TASK'])
  return typeof task === 'string' ? task : 'unmissed'
}

/** Where the service's word got lost, only the text itself tells. */
const isIn = (record: object, sent: SentText): boolean =>
  hasLinesOf(readAttributes(record, sent.entityType).get(sent.name) ?? '', sent)

/** Others may have written between them. */
export const hasLinesOf = (whole: string, { text }: Pick<SentText, 'text'>): boolean =>
  text.split('\n').every((line) => whole.includes(line))
