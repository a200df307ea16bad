import {
  createContext,
  type ReactNode,
  type Ref,
  useContext,
  useImperativeHandle,
  useRef,
} from 'react'
import {
  FlatList,
  type FlatListProps,
  type ListRenderItemInfo,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  useWindowDimensions,
} from 'react-native'
import { EVERY_FRAME } from './AutoScroll'
import { Cell, type ListCellProps } from './Cell'
import type { ColumnDrag } from './ColumnDrag'
import { DragArea } from './DragArea'
import type { ListLayout } from './ListLayout'
import { paging } from './paging'
import { type ColumnProps, SortableColumn } from './SortableColumn'
import type { ColumnModel, ItemModel, ItemSortReport, KeyExtractor, SortReport } from './types'
import { useColumnDrag } from './useColumnDrag'

type OuterProps = Omit<FlatListProps<ColumnModel>, 'data' | 'renderItem' | 'keyExtractor'>

interface SortableColumnListProps<Item extends ItemModel = ItemModel> extends OuterProps {
  data: readonly ColumnModel<Item>[]
  /** The key of an item, which has to be its `id`, of a section and of a column. */
  keyExtractor?: KeyExtractor
  columnProps: ColumnProps<Item>
  initialPage?: number
  maxColumnWidth?: number | null
  disabled?: boolean
  onSortItem?: (report: ItemSortReport) => void
  /** Headers can be lifted, but sections have no other place to go yet. */
  onSortSection?: (report: SortReport) => void
  onPageSelected?: (page: number) => void
  renderColumnWrapper?: (
    info: ListRenderItemInfo<ColumnModel>,
    column: { activeItemId: string | null; children: ReactNode },
  ) => ReactNode
  ref?: Ref<ColumnDrag>
}

/**
 * Columns beside each other, one a page, whose items can be dragged to another place. The owner
 * stores the new order and gives new data. It has to stand inside a `ListPanResponder`.
 */
export function SortableColumnList<Item extends ItemModel>({
  data,
  keyExtractor,
  columnProps,
  initialPage = 0,
  maxColumnWidth = null,
  disabled = false,
  onSortItem,
  onSortSection: _onSortSection,
  onPageSelected,
  renderColumnWrapper,
  ref,
  ...outerProps
}: SortableColumnListProps<Item>) {
  const input = { data, keyExtractor, onSortItem, disabled, turnsToDrop: true }
  const { drag, context, activeCellType, activeItemId } = useColumnDrag(input)
  useImperativeHandle(ref, () => drag, [drag])
  const { width } = useWindowDimensions()
  const columnWidth = maxColumnWidth ? Math.min(maxColumnWidth, width) : width
  const length = columnWidth + (outerProps.ItemSeparatorComponent ? 1 : 0)
  const currentPage = useRef(initialPage)

  const onScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = event.nativeEvent.contentOffset
    drag.onScrollList(event)
    context?.eventEmitter.emit('columns:scroll', { x })
    const page = Math.round(x / length)
    if (page === currentPage.current) return
    currentPage.current = page
    onPageSelected?.(page)
  }
  const renderColumn = (info: ListRenderItemInfo<ColumnModel>) => {
    const children = (
      <SortableColumn
        {...info}
        {...(columnProps as unknown as ColumnProps)}
        {...(keyExtractor && { keyExtractor })}
        {...drag.columnHandlers}
        activeCellType={activeCellType}
        activeItemId={activeItemId}
        columnWidth={columnWidth}
      />
    )
    if (!renderColumnWrapper) return children
    return <>{renderColumnWrapper(info, { activeItemId, children })}</>
  }
  return (
    <DragArea drag={drag}>
      <ColumnLayout value={drag.layout}>
        <FlatList<ColumnModel>
          horizontal
          showsHorizontalScrollIndicator={false}
          {...outerProps}
          pagingEnabled={paging.isNative}
          snapToInterval={length === width ? undefined : length}
          ref={(list) => {
            drag.scroller.outerList = list
          }}
          data={drag.getColumns(data)}
          keyExtractor={keyExtractor as (column: ColumnModel, index: number) => string}
          renderItem={renderColumn}
          CellRendererComponent={ColumnCell}
          extraData={activeCellType}
          scrollEnabled={activeItemId === null}
          initialScrollIndex={initialPage}
          getItemLayout={(_columns, index) => ({ length, offset: length * index, index })}
          onScroll={onScroll}
          scrollEventThrottle={EVERY_FRAME}
          style={[paging.list, activeItemId !== null && paging.held, outerProps.style]}
        />
      </ColumnLayout>
    </DragArea>
  )
}

/** Where the columns of a list note their places. */
const ColumnLayout = createContext<ListLayout | null>(null)

/** The view around a whole column. */
function ColumnCell(cellProps: ListCellProps) {
  const layout = useContext(ColumnLayout)
  return (
    <Cell
      cellProps={{ ...cellProps, style: [cellProps.style, paging.page] }}
      onLayout={(cell) => layout?.onLayoutColumn(cell)}
    />
  )
}
