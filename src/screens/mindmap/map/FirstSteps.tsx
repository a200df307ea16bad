import { useTranslation } from '../../../i18n/useTranslation'
import type { PaperItemModel } from '../../../models/maps/PaperItemModel'
import type { PaperModel } from '../../../models/maps/PaperModel'
import { useEntityManager } from '../../../ui/base/useEntityManager'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { CanvasHint } from '../../../ui/canvas/CanvasHint'

/** Tells what to do with a map that is still empty. */
export function FirstSteps({ idea, paper }: { idea: PaperItemModel; paper: PaperModel }) {
  const { t } = useTranslation()
  const entityManager = useEntityManager()
  const items = entityManager.getCollection('PAPER_ITEM')
  const isEmpty = useEntityValue(items, 'add remove', () => items.getChildren(idea.id).length === 0)
  const isDark = useEntityValue(paper, 'change:dark', () => paper.getDarkMode())
  if (!isEmpty) return null
  return <CanvasHint isDark={isDark}>{t('Tap the central idea to edit / add branches')}</CanvasHint>
}
