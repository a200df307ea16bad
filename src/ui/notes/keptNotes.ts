import { keepDraft, readDraft } from '../../app/drafts'
import type { EntityManager } from '../../entities/EntityManager'

/** Notes that somebody is writing, and those that they began with. */
export interface WrittenNotes {
  html: string
  begun: string
}

const getPlace = (entityId: string) => `notes:${entityId}`

export const readNotes = ({ user }: EntityManager, entityId: string): WrittenNotes | null =>
  user && readDraft<WrittenNotes>(user.id, getPlace(entityId))

export function keepNotes(
  { user }: EntityManager,
  entityId: string,
  written: WrittenNotes | null,
): void {
  if (user) keepDraft(user.id, getPlace(entityId), written)
}
