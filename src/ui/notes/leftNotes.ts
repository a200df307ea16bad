import { Store } from '../../app/store'
import type { BaseModel, EntityAttributes } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { HtmlNotesKeys } from '../../models/HtmlNotesKeys'

/** Whose notes they are. */
interface NotesOwner {
  entityType: 'TASK' | 'PROJECT_BOARD_ITEM' | 'PAPER_ITEM'
  entityId: string
}

const KEY = 'notesBeingEdited'

let areOpen = false

/** Notes with this mark are given back at the next start, should the app end before its user does. */
export function markNotesOpen({ entityType, entityId }: NotesOwner): void {
  areOpen = true
  Store.set(KEY, { entityType, entityId })
}

export function markNotesClosed(): void {
  areOpen = false
  Store.set(KEY, null)
}

/** Nobody else could edit notes that an earlier run of the app has left open. */
export function giveBackLeftNotes(store: EntityManager): void {
  // Also called when the data are loaded anew, while somebody writes.
  if (areOpen) return
  Store.get<NotesOwner>(KEY, (owner) => {
    const entity: BaseModel | null | undefined =
      owner && store.getCollection(owner.entityType).get(owner.entityId)
    // Branches come with their map: then a later start finds them.
    if (!entity) return
    Store.set(KEY, null)
    const { userIdEditingHtmlNotesKey } = HtmlNotesKeys
    if (entity.get(userIdEditingHtmlNotesKey) !== store.user?.id) return
    const patches = new PatchBuilder<EntityAttributes>()
      .update(userIdEditingHtmlNotesKey, null)
      .getPatches()
    store.updateEntity({ entity, patches })
  })
}
