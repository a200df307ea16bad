import { keepDraft, listDrafts, readDraft } from '../app/drafts'
import { EventBus } from '../app/eventBus'
import { textFromHtml } from '../text/textFromHtml'
import { offerText } from './offerText'

type Draft = string | { text?: string; html?: string } | readonly unknown[]

/** What was cut from a mind map waits there for its paste, with all that was typed on it. */
const CUT = 'cut:'

type Cut = { branches: readonly (readonly { _id: string }[])[] }

/** The places that are being offered right now. */
const offered = new Set<string>()

// Whoever signs in again is asked again.
EventBus.on('loggingOut', () => offered.clear())

/** "notes:ID", "answer:ID:COMMENT", or the id alone. */
const getEntityId = (place: string): string => /^(?:[a-z]+:)?([^:]+)/.exec(place)?.[1] ?? place

/** Where this person has left something that isn't being offered to them, by the id of the entity. */
export function findLeftTexts(userId: string): Map<string, string[]> {
  const found = new Map<string, string[]>()
  const cutIds: string[] = []
  for (const place of listDrafts(userId)) {
    const id = getEntityId(place)
    if (place.startsWith(CUT)) {
      const { branches } = readDraft<Cut>(userId, place) ?? { branches: [] }
      cutIds.push(...branches.flat().map(({ _id }) => _id))
    } else if (!offered.has(place)) found.set(id, [...(found.get(id) ?? []), place])
  }
  for (const id of cutIds) found.delete(id)
  return found
}

export function forgetLeftTexts(userId: string, places: readonly string[]): void {
  for (const place of places) {
    offered.delete(place)
    keepDraft(userId, place, null)
  }
}

/** Offers once what was typed in places that have gone. Without a word there is nothing to copy. */
export function offerLeftTexts(userId: string, places: readonly string[], title?: string): void {
  const waiting = places.filter((place) => !offered.has(place))
  const words = waiting.map((place) => readWords(readDraft<Draft>(userId, place)).trim())
  const text = words.filter(Boolean).join('\n\n')
  const forget = () => forgetLeftTexts(userId, waiting)
  if (!text) {
    forget()
    return
  }
  for (const place of waiting) offered.add(place)
  offerText(text, forget, title)
}

function readWords(draft: Draft | null): string {
  if (typeof draft === 'string') return draft
  const { text, html } = (draft ?? {}) as { text?: string; html?: string }
  return text ?? textFromHtml(html ?? '')
}
