import type { BaseModel } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import { saveText } from '../twoWriters/saveText'
import { HtmlNotesKeys } from './HtmlNotesKeys'

/** Saves notes that were written over those in `begun`. */
export const saveNotes = (
  entity: BaseModel,
  { html, begun }: { html: string; begun: string },
  entityManager: EntityManager,
): void => saveText(entity, HtmlNotesKeys.htmlNotesKey, { begun, mine: html.trim() }, entityManager)
