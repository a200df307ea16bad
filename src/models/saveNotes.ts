import type { BaseModel, EntityAttributes } from '../entities/BaseModel'
import type { EntityManager } from '../entities/EntityManager'
import { PatchBuilder } from '../entities/PatchBuilder'
import type { Patch } from '../entities/patchEngine'
import { i18n } from '../i18n/i18n'
import { showToast } from '../platform/toasts'
import { HtmlNotesKeys } from './HtmlNotesKeys'
import { mergeNotes } from './mergeNotes'

const { htmlNotesKey } = HtmlNotesKeys

type WithNotes = BaseModel & { getHtmlNotes(): string }

export const getNotesPatches = (html: string): Patch[] =>
  new PatchBuilder<EntityAttributes>().update(htmlNotesKey, html).getPatches()

/** Tells the writer what they find there. */
export const tellOfBothTexts = (): void =>
  showToast(
    i18n.t('Someone else changed these notes too. Both texts were kept, yours below theirs.'),
    'long',
  )

/** Saves notes that were written over those in `begun`, together with what others have made of these. */
export function saveNotes(
  entity: WithNotes,
  { html, begun }: { html: string; begun: string },
  entityManager: EntityManager,
): void {
  const theirs = entity.getHtmlNotes()
  const mine = html.trim()
  const text = mergeNotes(theirs, mine, begun)
  const stored = (entity.get(htmlNotesKey) as string | null) ?? ''
  entityManager.updateEntity({
    entity,
    patches: getNotesPatches(text),
    begun: { text: stored, version: entity.getVersion() },
  })
  if (text !== mine && text !== theirs) tellOfBothTexts()
}
