import { useTranslation } from '../../../i18n/useTranslation'
import type { CanvasNode } from '../../../models/whiteboards/createLayout'
import { useEntityValue } from '../../../ui/base/useEntityValue'
import { getSpokenLines, getSpokenName } from '../items/getSpokenName'
import type { WhiteboardLayout } from './WhiteboardLayout'

/**
 * What screen readers say of an item, with all that stands in a list or a collection. Whoever draws it follows
 * the item itself; the layout hears of what it holds, and tells once of many changes.
 */
export function useSpokenName(
  { id, model }: CanvasNode,
  layout: WhiteboardLayout,
): string | undefined {
  const { t } = useTranslation()
  const isHolder = model.getType() === 'list' || model.isGroup()
  const lines = useEntityValue(isHolder ? layout : null, 'change', () =>
    isHolder ? getSpokenLines(layout.getNode(id)?.children ?? [], t) : '',
  )
  return `${getSpokenName(model, t) ?? ''}${lines}` || undefined
}
