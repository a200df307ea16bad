import type { EntityManager } from '../../../entities/EntityManager'
import type { Translate } from '../../../i18n/lookup'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'

/** Where a link leads: the mind map, and the branch unless it is called the same. */
export function getLinkLabel(
  branch: PaperItemModel | undefined,
  { entityManager, t }: { entityManager: EntityManager; t: Translate },
): string {
  if (!branch) return t('Link unavailable')
  const map = branch.getPaper(entityManager)?.get('name') || t('Unnamed map')
  const text = branch.getText().replaceAll('\n', ' ')
  return text === map ? map : `${map} > ${text || t('Unnamed branch')}`
}
