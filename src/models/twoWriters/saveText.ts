import type { BaseModel, EntityAttributes } from '../../entities/BaseModel'
import type { EntityManager } from '../../entities/EntityManager'
import { PatchBuilder } from '../../entities/PatchBuilder'
import type { Patch } from '../../entities/patchEngine'
import { i18n } from '../../i18n/i18n'
import { showToast } from '../../platform/toasts'
import type { Versions } from '../../text/merging/mergeLines'
import { getWords, isDraftContent } from '../../text/richText/draftContent'
import { mergeTexts, readWholeText, type WholeTextName, type WholeTexts } from './wholeTexts'

export const patchText = (name: WholeTextName, text: unknown): Patch[] =>
  new PatchBuilder<EntityAttributes>().update(name, text).getPatches()

/** Tells the writer that they will find more there than they wrote, unless one of both has only changed the look. */
export function tellOfBothTexts(
  name: WholeTextName,
  text: unknown,
  { theirs, mine }: Omit<Versions<unknown>, 'begun'>,
): void {
  // Reminders are the user's alone, who has written there on another device.
  if (name === 'notes' || [theirs, mine].map(readWords).includes(readWords(text))) return
  showToast(i18n.t('Someone else changed this text too. What each of you wrote was kept.'), 'long')
}

const readWords = (text: unknown): unknown => (isDraftContent(text) ? getWords(text) : text)

/**
 * Saves a text that was written over the one in `begun`, together with what others have made of that. `getMore` gives
 * what goes along with it.
 */
export function saveText<Name extends WholeTextName>(
  entity: BaseModel,
  name: Name,
  { begun, mine }: Omit<Versions<WholeTexts[Name]>, 'theirs'>,
  entityManager: EntityManager,
  getMore: (text: WholeTexts[Name]) => Patch[] = () => [],
): void {
  const theirs = readWholeText(name, entity.attributes) ?? begun
  const text = mergeTexts(name, { begun, theirs, mine })
  entityManager.updateEntity({
    entity,
    patches: [...patchText(name, text), ...getMore(text)],
    begun: { text: theirs, version: entity.getVersion() },
  })
  tellOfBothTexts(name, text, { theirs, mine })
}
