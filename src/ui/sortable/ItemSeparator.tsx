import { type ComponentType, isValidElement, memo } from 'react'
import { hasSameRow } from './sameRow'
import type { Slot } from './slots'
import type { CellType, ItemModel, SectionModel } from './types'

interface ItemSeparatorProps {
  owned?: Slot
  section: SectionModel
  leadingItem: ItemModel
  /** None after the last item of a section. */
  trailingItem?: ItemModel
  activeCellType: CellType | null
  activeItemId: string | null
}

/** What the owner draws between two items. The toolkit's own keep the neighbours of their first drawing. */
export const ItemSeparator = memo(function ItemSeparator({
  owned,
  activeItemId: _activeItemId,
  ...neighbours
}: ItemSeparatorProps) {
  if (!owned || !neighbours.trailingItem) return null
  if (isValidElement(owned)) return owned
  const Owned = owned as ComponentType<object>
  return <Owned {...{ highlighted: false, ...neighbours }} />
}, hasSameRow)
