import { useCallback, useEffect, useMemo } from 'react'
import { DragArea } from './DragArea'
import type { PageWay } from './PageTurner'
import { type ColumnProps, SortableColumn } from './SortableColumn'
import type { ItemModel, ItemSortReport, KeyExtractor, SectionModel } from './types'
import { useColumnDrag } from './useColumnDrag'

export interface SortableSection<Item extends ItemModel = ItemModel> extends SectionModel<Item> {
  id: string
}

export interface SortableSectionListProps<Item extends ItemModel> extends ColumnProps<Item> {
  sections: readonly SortableSection<Item>[]
  disabled?: boolean
  /** False puts the item back. */
  onSort: (report: ItemSortReport) => unknown
  /** Names the page that the sections are of. A new one begins at its top. */
  pageId?: string | number
  /** For a row that is held at a side: its owner gives the sections of the page there. */
  onTurnPage?: (way: PageWay) => void
}

const getId = (({ id }: ItemModel) => id) as KeyExtractor

/**
 * A list in sections, whose rows can be dragged within them, to others, and to those of other pages.
 * It has to stand inside a `ListPanResponder`.
 */
export function SortableSectionList<Item extends ItemModel>({
  sections,
  disabled = false,
  onSort,
  pageId,
  onTurnPage,
  ...columnProps
}: SortableSectionListProps<Item>) {
  const data = useMemo(() => [{ sections }], [sections])
  const { drag, activeCellType, activeItemId } = useColumnDrag({
    data,
    keyExtractor: getId,
    onSortItem: onSort,
    onTurnPage,
    disabled,
  })
  const scrollToTop = useCallback(() => {
    const list = drag.columnRefs[0]
    list?.getScrollResponder()?.scrollTo({ x: 0, y: 0, animated: false })
  }, [drag])
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page begins at its top
  useEffect(scrollToTop, [scrollToTop, pageId])
  const [column] = drag.getColumns(data)
  if (!column) return null
  return (
    <DragArea drag={drag}>
      <SortableColumn
        {...(columnProps as unknown as ColumnProps)}
        {...drag.columnHandlers}
        item={column}
        index={0}
        keyExtractor={getId}
        activeCellType={activeCellType}
        activeItemId={activeItemId}
      />
    </DragArea>
  )
}
