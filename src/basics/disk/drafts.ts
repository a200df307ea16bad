import { Store } from './store'

/*
 * What somebody has written and not sent yet: it outlives its screen, the app and a sign-out that the
 * service forces. Each writer has their own.
 */

/** What was cut from a mind map waits for its paste behind this and the id of the map, with all that was typed on it. */
export const CUT = 'cut:'

const getPrefix = (userId: string) => `draft:${userId}:`

/** The value belongs to the caller; null when there is none. */
export const readDraft = <T>(userId: string, place: string): T | null =>
  Store.read<T>(getPrefix(userId) + place)

/**
 * A place is the id of what the text is for, alone or behind what it is there, as in "notes:ID": by the id, what is
 * left on something that has gone is found.
 */
export function keepDraft(userId: string, place: string, draft: unknown): void {
  const key = getPrefix(userId) + place
  if (draft === null) Store.forget([key])
  else Store.set(key, draft)
}

/** The places where this person has left something. */
export function listDrafts(userId: string): string[] {
  const prefix = getPrefix(userId)
  return Store.findKeys(prefix).map((key) => key.slice(prefix.length))
}

/** Whoever signs out takes everything along. The next one on the device finds it in no file either. */
export const forgetDraftsOf = (userId: string): void =>
  Store.erase(Store.findKeys(getPrefix(userId)))
