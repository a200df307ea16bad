import type { Translate } from '../../../i18n/lookup'
import type { PaperModel } from '../../../models/maps/PaperModel'
import type { TopBarTagProps } from '../../../ui/topbar/TopBarTag'

/** What the top bar tells of a mind map. */
export function getPaperTag(paper: PaperModel, t: Translate): TopBarTagProps | null {
  const textColor = '#fff'
  if (paper.isTypeTemplate()) return { text: t('TEMPLATE'), backgroundColor: '#337ab7', textColor }
  if (paper.isArchived()) return { text: t('ARCHIVED'), backgroundColor: '#f0ad4e', textColor }
  return null
}
