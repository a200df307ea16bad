import { useEffect } from 'react'
import type { EntityAttributes } from '../../entities/BaseModel'
import { PatchBuilder } from '../../entities/PatchBuilder'
import { useTranslation } from '../../i18n/useTranslation'
import { HtmlNotesKeys } from '../../models/notes/HtmlNotesKeys'
import { getNotesHolder, rememberNotesHolder, type WithNotes } from '../../models/notes/notesHolder'
import { saveNotes } from '../../models/notes/saveNotes'
import { findHeld } from '../base/findHeld'
import { useClockValue } from '../base/useClockValue'
import { useEntityManager } from '../base/useEntityManager'
import { HtmlEditor } from './HtmlEditor'
import { keepNotes, readNotes } from './keptNotes'
import { markNotesClosed, markNotesOpen, type NotesOwner } from './leftNotes'

interface EntityNotesProps {
  /** Whoever draws this follows it. */
  entity: WithNotes
  hasRight: () => boolean
  /** Like `hasRight`, but tells the user when they may not. */
  askForRight: () => boolean
  /** Marks the board or the mind map as changed. */
  onWrite?: () => void
}

const { userIdEditingHtmlNotesKey } = HtmlNotesKeys

/** Connects something with notes to the editor: the notes, who has them open, and who may change them. */
export function EntityNotes({ entity, hasRight, askForRight, onWrite }: EntityNotesProps) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const owner = { entityType: entity.entityType, entityId: entity.id } as NotesOwner
  const holder = useClockValue(() => getNotesHolder(entity, entityManager))
  useEffect(() => rememberNotesHolder(entity), [entity])

  const write = (change: (held: typeof entity) => void) => {
    const held = findHeld(entity, entityManager)
    // It may have been deleted while the editor was open.
    if (!held) return
    change(held)
    onWrite?.()
  }
  const lock = (userId: string | null) =>
    write((held) => {
      const patches = new PatchBuilder<EntityAttributes>()
        .update(userIdEditingHtmlNotesKey, userId)
        .getPatches()
      entityManager.updateEntity({ entity: held, patches })
    })
  const setEditing = (editing: boolean) => {
    const isAllowed = hasRight()
    if (editing) markNotesOpen(owner)
    else markNotesClosed(entity.id, isAllowed)
    if (isAllowed) lock(editing ? (entityManager.user?.id ?? null) : null)
  }
  const save = (html: string, begun: string) => {
    // The right may have gone meanwhile.
    if (!askForRight()) return
    write((held) => {
      // The same notes once more would take back what others write meanwhile.
      const isSame = held.getHtmlNotes() === html.trim()
      if (!isSame) saveNotes(held, { html, begun }, entityManager)
      keepNotes(entityManager, entity.id, null)
    })
  }
  return (
    <HtmlEditor
      placeholder={t('Add notes here')}
      html={entity.getHtmlNotes()}
      userIdEditing={holder}
      disabled={!hasRight()}
      askForRight={askForRight}
      imageUploadURL={entityManager.service.api().getAPIRoute('/public/froala-upload')}
      getImageUploadParams={() => ({ authToken: entityManager.getAuthToken() ?? '', ...owner })}
      draft={{
        read: () => readNotes(entityManager, entity.id),
        keep: (written) => keepNotes(entityManager, entity.id, written),
      }}
      onSave={save}
      onEditModeStateChanged={setEditing}
    />
  )
}
