import { keepDraft, readDraft } from '../../app/drafts'
import type { BaseModel } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import { isDeletedByUser } from '../../entities/pendingChanges'
import { offerText } from '../../models/offerText'
import { textFromHtml } from '../../text/textFromHtml'
import { storeWaiting } from './beforeLeaving'

type Draft = string | { text?: string; html?: string } | readonly unknown[]

const readWords = (draft: Draft | null): string => {
  if (typeof draft === 'string') return draft
  const { text, html } = (draft ?? {}) as { text?: string; html?: string }
  return text ?? textFromHtml(html ?? '')
}

/** Where something on this entity may have been typed. */
function listPlaces({ id, attributes }: BaseModel): string[] {
  const comments = (attributes.comments ?? []) as { _id: string }[]
  const own = ['checklist', 'branch', 'idea', 'notes', 'files'].map((what) => `${what}:${id}`)
  return [id, ...own, ...comments.map(({ _id }) => _id)]
}

/**
 * What the user has typed on something that others have taken away stands nowhere else: it can be copied.
 * Whoever deletes it themself knows what goes.
 */
export function offerLeftTexts(entity: BaseModel, entityManager: EntityManager): void {
  const userId = entityManager.user?.id
  if (!userId) return
  storeWaiting()
  const places = listPlaces(entity)
  const words = places.map((place) => readWords(readDraft<Draft>(userId, place)).trim())
  const text = words.filter(Boolean).join('\n\n')
  const forget = () => {
    for (const place of places) keepDraft(userId, place, null)
  }
  if (!text || isDeletedByUser(entityManager, entity)) {
    forget()
    return
  }
  offerText(text, forget)
}
