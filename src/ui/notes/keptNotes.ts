import { keepDraft, listDrafts, readDraft } from '../../basics/disk/drafts'
import type { EntityManager } from '../../entities/EntityManager'

/** Notes that somebody is writing, and those that they began with. */
export interface WrittenNotes {
  html: string
  begun: string
  /** How much of them stands before the place where they were left. */
  caret?: number
  /** The names of pictures that are missing in them, as they are still on their way. */
  sending?: readonly string[]
}

const PLACE = 'notes:'

const getPlace = (entityId: string) => PLACE + entityId

export const readNotes = ({ user }: EntityManager, entityId: string): WrittenNotes | null =>
  user && readDraft<WrittenNotes>(user.id, getPlace(entityId))

export function keepNotes(
  { user }: EntityManager,
  entityId: string,
  written: WrittenNotes | null,
): void {
  if (user) keepDraft(user.id, getPlace(entityId), written)
}

/** The ids of all whose notes wait. */
export const listKeptNotes = ({ user }: EntityManager): string[] =>
  listDrafts(user?.id ?? '').flatMap((place) =>
    place.startsWith(PLACE) ? [place.slice(PLACE.length)] : [],
  )
