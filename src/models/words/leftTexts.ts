import { CUT, keepDraft, listDrafts, readDraft } from '../../basics/disk/drafts'
import { EventBus } from '../../basics/eventBus'
import type { EntityType } from '../../entities/EntityTypes'
import { textFromHtml } from '../../text/textFromHtml'
import { textFromXML } from '../../text/textFromXML'
import { offerText } from './offerText'

type Draft = string | { text?: string; html?: string } | readonly unknown[]

/** What was sent, and perhaps hasn't arrived. */
export interface SentText {
  text: string
  entityType: EntityType
  entityId: string
  /** Where it stands in the entity. */
  name: string
  /** The service's word on it; null where that got lost. */
  status: number | null
}

const SENT = 'sent:'

interface Cut {
  branches: readonly (readonly { _id: string; text?: string }[])[]
  cutAt: number
  isPasted?: boolean
}

const PATIENCE = 24 * 60 * 60 * 1000

/** After a while, what was cut and never pasted passes for deleted: others would be surprised to see it again. */
export const awaitsPaste = ({ cutAt, isPasted }: Omit<Cut, 'branches'>): boolean =>
  !isPasted && Date.now() - cutAt < PATIENCE

/** The places that are being offered right now. */
const offered = new Set<string>()

/** By the id of something that has gone: what was typed last over a text of its own, once that is offered. */
const typedLast = new Map<string, string>()

/** The places where somebody is writing right now. What becomes of their words is up to them. */
const open = new Set<string>()

/** Returns what ends it. */
export function holdOpen(place: string): () => void {
  open.add(place)
  return () => void open.delete(place)
}

// Whoever signs in again is asked again. From here on nobody writes, though their screen may close a little later.
EventBus.on('loggingOut', () => {
  offered.clear()
  typedLast.clear()
  open.clear()
})

/** "notes:ID", "answer:ID:COMMENT", or the id alone. */
const getEntityId = (place: string): string => /^(?:[a-z]+:)?([^:]+)/.exec(place)?.[1] ?? place

/** Unlike a new comment or an item of a checklist, what is typed there goes on from a text of the entity itself. */
const changesText = (place: string): boolean => /^(?:name|notes|text):[^:]+$/.test(place)

/** Comments and the like are parts of a list. */
const isWholeText = (sent: string): boolean => sent.startsWith(SENT) && !sent.includes('/')

const isTyped = (place: string): boolean => !place.startsWith(SENT) && !place.startsWith(CUT)

/** Where this person has typed something that isn't being offered to them, by the id of the entity. */
export function findLeftTexts(userId: string): Map<string, string[]> {
  const found = new Map<string, string[]>()
  for (const place of listDrafts(userId)) {
    const id = getEntityId(place)
    // What somebody types for a list of their own has a place as long as they do.
    if (id !== userId && isTyped(place) && !offered.has(place) && !open.has(place))
      found.set(id, [...(found.get(id) ?? []), place])
  }
  for (const id of findCutIds(userId)) found.delete(id)
  return found
}

/** Like `findLeftTexts`, for one entity. Many may go at once, and few have a text: reading all that was cut takes time. */
export const listLeftTexts = (userId: string, entityId: string): string[] =>
  listDrafts(userId).some((place) => isTyped(place) && getEntityId(place) === entityId)
    ? (findLeftTexts(userId).get(entityId) ?? [])
    : []

/** The branches that wait for their paste, or for the service to take it. */
export const findCutIds = (userId: string): Set<string> =>
  new Set(
    listDrafts(userId)
      .filter((place) => place.startsWith(CUT))
      .flatMap((place) => readDraft<Cut>(userId, place)?.branches.flat() ?? [])
      .map(({ _id }) => _id),
  )

/**
 * All that this person has typed and not sent, be it for a list of their own or something that was cut, and the
 * branches that nobody has but them until they are pasted. Files on their way wait there, too, and have no words.
 */
export const readLeftTexts = (userId: string): string =>
  listDrafts(userId)
    .filter((place) => !place.startsWith(SENT))
    .map((place) => readWords(readDraft<Draft | Cut>(userId, place)).trim())
    .filter(Boolean)
    .join('\n\n')

/** What a visitor has typed, and what the service hasn't taken. No other sign-in finds it. */
export const listTextsOfVisit = (visitorId: string): string[] => [
  readLeftTexts(visitorId),
  ...findSentTexts(visitorId).flatMap(([, { text, status }]) => (status === 200 ? [] : text)),
]

/** Takes the place of an earlier wording. */
export const keepSentText = (userId: string, sent: SentText): void =>
  keepDraft(userId, `${SENT}${sent.entityId}:${sent.name}`, sent)

/** Those that aren't being offered, by the places where they are kept. */
export function findSentTexts(userId: string): [place: string, sent: SentText][] {
  const places = listDrafts(userId).filter((place) => place.startsWith(SENT) && !offered.has(place))
  return places.map((place) => [place, readDraft(userId, place) as SentText])
}

export function forgetLeftTexts(userId: string, places: readonly string[]): void {
  for (const place of places) {
    offered.delete(place)
    keepDraft(userId, place, null)
  }
}

/** Whoever has deleted something themself knows what goes, be it sent or not. */
export function forgetTextsOn(userId: string, entityIds: readonly string[]): void {
  const ids = new Set(entityIds)
  const left = findLeftTexts(userId)
  const sent = findSentTexts(userId).filter(([, { entityId }]) => ids.has(entityId))
  forgetLeftTexts(userId, [
    ...entityIds.flatMap((id) => left.get(id) ?? []),
    ...sent.map(([place]) => place),
  ])
}

/** It is back, and so are the fields with what was typed on it: that isn't up to the offer any more. */
export function withdrawOffers(entityId: string): void {
  for (const place of offered) {
    if (!isTyped(place) || getEntityId(place) !== entityId) continue
    offered.delete(place)
    // What is sent from that field next may be shorter, and is no part of an offer.
    typedLast.delete(entityId)
  }
}

/** Offers once what was written in places that have gone. */
export function offerTextsAt(userId: string, places: readonly string[], title?: string): void {
  for (const place of places) if (!offered.has(place)) offerLeftText(userId, place, title)
}

function offerLeftText(userId: string, place: string, title?: string): void {
  const read = () => readWords(readDraft<Draft>(userId, place)).trim()
  let text = read()
  const id = getEntityId(place)
  if (changesText(place)) typedLast.set(id, text)
  // It went on from what was sent before, which the service may answer much later.
  else if (isWholeText(place) && typedLast.get(id)?.includes(text)) {
    forgetLeftTexts(userId, [place])
    return
  }
  const forget = () => {
    if (!offered.has(place)) return
    if (read() === text) forgetLeftTexts(userId, [place])
    // Another wording has come since.
    else offerLeftText(userId, place, title)
  }
  offered.add(place)
  // The last words may come a moment after their place has gone.
  const readLast = () => {
    if (!offered.has(place)) return ''
    text = read() || text
    return text
  }
  offerText(readLast, forget, title)
}

function readWords(draft: Draft | Cut | null): string {
  if (typeof draft === 'string') return draft
  if (draft && 'branches' in draft) return awaitsPaste(draft) ? readBranches(draft) : ''
  const { text, html } = (draft ?? {}) as { text?: string; html?: string }
  return text ?? [textFromHtml(html ?? ''), ...readPictures(html ?? '')].join('\n')
}

/** The service keeps a picture of notes for good: whoever has its address finds it there. */
const readPictures = (html: string): string[] =>
  [...html.matchAll(/<img\b[^>]*?\ssrc="(https?:[^"]+)"/gi)].map(([, address]) =>
    textFromXML(address),
  )

const readBranches = ({ branches }: Cut): string =>
  branches
    .flat()
    .map(({ text }) => text)
    .join('\n')
