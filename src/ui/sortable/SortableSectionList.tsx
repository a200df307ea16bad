import { useEffect, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { width } from '../kit/tokens'
import { useScrollToTop } from '../lists/useScrollToTop'
import type { ColumnDragInput } from './ColumnDrag'
import { DragArea } from './DragArea'
import type { PageWay } from './PageTurner'
import { type ColumnProps, SortableColumn } from './SortableColumn'
import type { ColumnModel, ItemModel, ItemSortReport, KeyExtractor, SectionModel } from './types'
import { useColumnDrag } from './useColumnDrag'

interface SortableSection<Item extends ItemModel = ItemModel> extends SectionModel<Item> {
  id: string
}

interface SortableSectionListProps<Item extends ItemModel> extends ColumnProps<Item> {
  sections: readonly SortableSection<Item>[]
  /** Where there is room, the sections stand in so many lists beside each other. */
  columns?: number
  /** The first section has a list to itself there: however long it is, the next one begins at the top. */
  isFirstApart?: boolean
  disabled?: boolean
  /** False puts the item back. */
  onSort: (report: ItemSortReport) => unknown
  /** What screen readers are told of a row that the keyboard has moved to a section. */
  nameSection: (section: SortableSection<Item>) => string
  /** Names the page that the sections are of. A new one begins at its top. */
  pageId?: string | number
  /** For a row that is held at a side: its owner gives the sections of the page there, or says false. */
  onTurnPage?: (way: PageWay) => unknown
}

const getId = (({ id }: ItemModel) => id) as KeyExtractor

/**
 * A list in sections, whose rows can be dragged within them, to others, and to those of other pages.
 * It has to stand inside a `ListPanResponder`.
 */
export function SortableSectionList<Item extends ItemModel>({
  sections,
  columns = 1,
  isFirstApart = false,
  disabled = false,
  onSort,
  nameSection,
  pageId,
  onTurnPage,
  ...columnProps
}: SortableSectionListProps<Item>) {
  const data = useMemo(
    () => fillColumns(sections, columns, isFirstApart),
    [sections, columns, isFirstApart],
  )
  const { drag, activeCellType, activeItemId } = useColumnDrag({
    data,
    keyExtractor: getId,
    onSortItem: onSort,
    onTurnPage,
    nameSection: nameSection as ColumnDragInput['nameSection'],
    disabled,
  })
  const scrollToTop = (animated: boolean) => {
    for (const list of drag.columnRefs) {
      list?.getScrollResponder()?.scrollTo({ x: 0, y: 0, animated })
    }
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page begins at its top
  useEffect(() => scrollToTop(false), [drag, pageId])
  useScrollToTop(() => scrollToTop(true))
  return (
    <DragArea drag={drag}>
      <View style={styles.columns}>
        {drag.getColumns(data).map((column, index) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a column is known by its place
            key={index}
            onLayout={(event) => drag.layout.onLayoutColumn({ index, event })}
            style={styles.column}
          >
            <SortableColumn
              {...(columnProps as unknown as ColumnProps)}
              {...drag.columnHandlers}
              onStep={disabled ? undefined : drag.step}
              hasSections
              item={column}
              index={index}
              keyExtractor={getId}
              activeCellType={activeCellType}
              activeItemId={activeItemId}
            />
          </View>
        ))}
      </View>
    </DragArea>
  )
}

/** In their order, and as many in each as in the others. */
function fillColumns(
  sections: readonly SortableSection[],
  columns: number,
  isFirstApart: boolean,
): ColumnModel[] {
  if (isFirstApart && columns > 1 && sections.length > 1) {
    return [
      { sections: sections.slice(0, 1) },
      ...fillColumns(sections.slice(1), columns - 1, false),
    ]
  }
  const count = Math.max(1, Math.min(columns, sections.length))
  const findStart = (column: number) => Math.ceil((column * sections.length) / count)
  return Array.from({ length: count }, (_, column) => ({
    sections: sections.slice(findStart(column), findStart(column + 1)),
  }))
}

const styles = StyleSheet.create({
  columns: { flex: 1, flexDirection: 'row', justifyContent: 'center' },
  column: { flex: 1, maxWidth: width.text },
})
