import { findSentTexts, forgetLeftTexts, type SentText } from '../../models/leftTexts'
import type { Controller } from './Controller'
import { findHeldById, hasUserDeleted, loadPlace } from './loadPlace'
import { isUnsettled } from './settling'
import { readAttributes } from './writtenTexts'

type Fate = 'unmissed' | 'refused' | 'gone' | 'unanswered'

/** Where texts are kept that were sent, by what has become of them. Those that nobody misses are forgotten. */
export async function findLostSentTexts(
  controller: Controller,
  userId: string,
): Promise<Record<Fate, string[]>> {
  const found: Record<Fate, string[]> = { unmissed: [], refused: [], gone: [], unanswered: [] }
  for (const [place, sent] of findSentTexts(userId))
    found[await findFate(controller, sent)].push(place)
  forgetLeftTexts(userId, found.unmissed)
  return found
}

async function findFate(controller: Controller, sent: SentText): Promise<Fate> {
  const { entityId, entityType, status } = sent
  if (hasUserDeleted(controller, entityId, entityType)) return 'unmissed'
  if (status !== null && status !== 200) return 'refused'
  const held = findHeldById(controller, entityId, [entityType])
  // The service is being asked already.
  if (held && isUnsettled(entityId)) return 'unanswered'
  const record = held?.attributes ?? (await loadPlace(controller, entityId, [entityType]))
  if (typeof record === 'string') return record
  return status === 200 || isIn(record, sent) ? 'unmissed' : 'refused'
}

/** Where the service's word got lost, only the text itself tells. Others may have written between its lines. */
function isIn(record: object, { entityType, name, text }: SentText): boolean {
  const stored = readAttributes(record, entityType).get(name) ?? ''
  return text.split('\n').every((line) => stored.includes(line))
}
