import { memo, type ReactNode, useCallback } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  SectionList,
  type SectionListProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { EVERY_FRAME } from './AutoScroll'
import { ActiveItemId, Cell, type ListCellProps } from './Cell'
import { ItemSeparator } from './ItemSeparator'
import { type HeaderProps, SectionHeader } from './SectionHeader'
import { type KeyMoves, type RowProps, SortableItem } from './SortableItem'
import { ActiveCellType, type Slot, useSlot } from './slots'
import type {
  CellLayout,
  CellType,
  ColumnModel,
  DragStart,
  ItemModel,
  KeyExtractor,
  SectionModel,
} from './types'

type List = SectionList<ItemModel, SectionModel>
type ListProps = Omit<
  SectionListProps<ItemModel, SectionModel>,
  | 'sections'
  | 'renderItem'
  | 'renderSectionHeader'
  | 'renderSectionFooter'
  | 'keyExtractor'
  | 'ItemSeparatorComponent'
  | 'SectionSeparatorComponent'
  | 'ListEmptyComponent'
  | 'ListHeaderComponent'
>

/** What the owner says of its columns. Everything else goes to each column's list. */
export interface ColumnProps<Item extends ItemModel = ItemModel> extends ListProps {
  renderItem: (row: RowProps<Item>) => ReactNode
  renderSectionHeader?: (header: HeaderProps) => ReactNode
  renderSectionFooter?: (footer: {
    section: SectionModel<Item>
    activeCellType: CellType | null
  }) => ReactNode
  keyExtractor?: KeyExtractor
  ItemSeparatorComponent?: Slot
  SectionSeparatorComponent?: Slot
  ListEmptyComponent?: Slot
  ListHeaderComponent?: Slot
  style?: StyleProp<ViewStyle>
}

interface SortableColumnProps extends ColumnProps, KeyMoves {
  item: ColumnModel
  index: number
  separators?: unknown
  columnWidth?: number
  activeCellType: CellType | null
  activeItemId: string | null
  onLayoutCell: (layout: CellLayout) => void
  onPressOut?: () => void
  onScrollColumn?: (event: NativeSyntheticEvent<NativeScrollEvent>, index: number) => void
  setColumnRef?: (handle: List | null, index: number) => void
  setDraggable: (start: DragStart) => void
}

/** Screens' heights kept drawn around what is visible. Each step of a drag passes through them. */
const WINDOW_SIZE = 5

/** One column: a scrolling list of sections whose items can be dragged. */
export const SortableColumn = memo(function SortableColumn({
  item: column,
  index: columnIndex,
  separators: _separators,
  columnWidth,
  activeCellType,
  activeItemId,
  style,
  keyExtractor,
  renderItem,
  renderSectionHeader,
  renderSectionFooter,
  ItemSeparatorComponent,
  SectionSeparatorComponent,
  ListEmptyComponent,
  ListHeaderComponent,
  onLayoutCell,
  onPressOut,
  onScrollColumn,
  setColumnRef,
  setDraggable,
  onStep,
  hasSections,
  onScroll,
  ...listProps
}: SortableColumnProps) {
  const sections = column.sections as SectionModel[]
  const drag = { columnIndex, activeCellType, activeItemId, keyExtractor, setDraggable }
  const slots = {
    SectionSeparatorComponent: useSlot(SectionSeparatorComponent),
    ListEmptyComponent: useSlot(ListEmptyComponent),
    ListHeaderComponent: useSlot(ListHeaderComponent),
  } as Partial<SectionListProps<ItemModel, SectionModel>>
  const attach = useCallback(
    (handle: List | null) => setColumnRef?.(handle, columnIndex),
    [setColumnRef, columnIndex],
  )
  const CellView = useCallback(
    (cellProps: ListCellProps) => (
      <Cell cellProps={cellProps} columnIndex={columnIndex} onLayout={onLayoutCell} />
    ),
    [columnIndex, onLayoutCell],
  )
  return (
    <ActiveCellType value={activeCellType}>
      <ActiveItemId value={activeItemId}>
        <View style={columnWidth ? { width: columnWidth } : styles.free}>
          <SectionList<ItemModel, SectionModel>
            windowSize={WINDOW_SIZE}
            keyboardShouldPersistTaps="handled"
            {...listProps}
            {...slots}
            ref={attach}
            sections={sections}
            keyExtractor={keyExtractor as (item: ItemModel, index: number) => string}
            CellRendererComponent={CellView}
            onScroll={(event) => {
              onScroll?.(event)
              onScrollColumn?.(event, columnIndex)
            }}
            scrollEventThrottle={EVERY_FRAME}
            nestedScrollEnabled
            scrollEnabled={!activeItemId}
            extraData={activeCellType}
            renderItem={(info) => (
              <>
                <SortableItem
                  {...info}
                  {...drag}
                  sectionIndex={sections.indexOf(info.section)}
                  renderItem={renderItem}
                  onPressOut={onPressOut}
                  onStep={onStep}
                  hasSections={hasSections}
                />
                <ItemSeparator
                  owned={ItemSeparatorComponent}
                  section={info.section}
                  leadingItem={info.item}
                  trailingItem={info.section.data[info.index + 1]}
                  activeCellType={activeCellType}
                  activeItemId={activeItemId}
                />
              </>
            )}
            renderSectionHeader={
              renderSectionHeader &&
              ((info) => (
                <SectionHeader
                  {...info}
                  {...drag}
                  index={sections.indexOf(info.section)}
                  renderSectionHeader={renderSectionHeader}
                />
              ))
            }
            renderSectionFooter={
              renderSectionFooter &&
              ((info) => <>{renderSectionFooter({ ...info, activeCellType })}</>)
            }
            style={[styles.list, style]}
          />
        </View>
      </ActiveItemId>
    </ActiveCellType>
  )
})

const styles = StyleSheet.create({
  free: { flexGrow: 1, flexShrink: 1 },
  list: { flexGrow: 1, flexShrink: 1, alignSelf: 'stretch' },
})
