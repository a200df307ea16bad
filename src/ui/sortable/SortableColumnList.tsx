import {
  type ReactNode,
  type Ref,
  useCallback,
  useContext,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react'
import {
  FlatList,
  type FlatListProps,
  type ListRenderItemInfo,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native'
import { Cell, type ListCellProps } from './Cell'
import { ColumnDrag } from './ColumnDrag'
import { createLogger } from './createLogger'
import { ListPanResponderContext } from './ListPanResponderContext'
import { paging } from './paging'
import { type ColumnProps, SortableColumn } from './SortableColumn'
import type {
  CellLayout,
  ColumnModel,
  ItemModel,
  ItemSortReport,
  KeyExtractor,
  SortReport,
} from './types'
import { findWindowPlace } from './windowPlace'

type OuterProps = Omit<FlatListProps<ColumnModel>, 'data' | 'renderItem' | 'keyExtractor'>

export interface SortableColumnListProps<Item extends ItemModel = ItemModel> extends OuterProps {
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

const logger = createLogger('List2')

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
  const context = useContext(ListPanResponderContext)
  const input = { data, keyExtractor, onSortItem, disabled, context }
  const [drag] = useState(() => new ColumnDrag(input))
  const { activeCellType, activeItemId } = useSyncExternalStore(drag.subscribe, drag.getHeld)
  useImperativeHandle(ref, () => drag, [drag])
  useLayoutEffect(() => drag.setInput(input))
  useEffect(() => () => drag.dispose(), [drag])
  useEffect(() => {
    if (!context) {
      logger.logMessage('no ListPanResponder, no drags')
      return
    }
    const id = context.setPanResponderConfig(drag)
    return () => context.cleanUpPanResponder(id)
  }, [context, drag])

  const { width } = useWindowDimensions()
  const columnWidth = maxColumnWidth ? Math.min(maxColumnWidth, width) : width
  const pageLength = columnWidth + (outerProps.ItemSeparatorComponent ? 1 : 0)
  const page = useRef(initialPage)
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset
    drag.columnListScrollX = x
    context?.eventEmitter.emit('columns:scroll', { x })
    const next = Math.round(x / width)
    if (next === page.current) return
    page.current = next
    onPageSelected?.(next)
  }
  const CellView = useCallback(
    (cellProps: ListCellProps) => (
      <Cell
        cellProps={{ ...cellProps, style: [cellProps.style, paging.page] }}
        onLayout={({ index, event }: CellLayout) => {
          const { x, width } = event.nativeEvent.layout
          drag.columnXs[index] = x
          drag.columnWidths[index] = width
        }}
      />
    ),
    [drag],
  )
  const renderColumn = (info: ListRenderItemInfo<ColumnModel>) => {
    const children = (
      <SortableColumn
        {...info}
        {...(columnProps as unknown as ColumnProps)}
        {...(keyExtractor && { keyExtractor })}
        onLayoutCell={drag.onLayoutCell}
        onPressOut={drag.onPressOut}
        onScrollColumn={drag.onScrollColumn}
        setColumnRef={drag.setColumnRef}
        setDraggable={drag.setDraggable}
        activeCellType={activeCellType}
        activeItemId={activeItemId}
        columnWidth={columnWidth}
      />
    )
    return <>{renderColumnWrapper?.(info, { activeItemId, children }) ?? children}</>
  }
  const columns = drag.getColumns(data)
  return (
    <View
      ref={(view) => {
        drag.wrapper = view
      }}
      onLayout={({ nativeEvent: { layout } }) => {
        const { x: left, y: top } = layout
        const edges = { left, top, right: left + layout.width, bottom: top + layout.height }
        drag.edges = findWindowPlace(drag.wrapper) ?? edges
      }}
      style={styles.wrapper}
    >
      <FlatList<ColumnModel>
        horizontal
        showsHorizontalScrollIndicator={false}
        {...outerProps}
        pagingEnabled={paging.isNative}
        ref={(list) => {
          drag.outerList = list
        }}
        data={columns}
        keyExtractor={keyExtractor as (column: ColumnModel, index: number) => string}
        renderItem={renderColumn}
        CellRendererComponent={CellView}
        extraData={activeCellType}
        scrollEnabled={activeItemId === null}
        initialScrollIndex={initialPage}
        getItemLayout={(_columns, index) => ({
          length: pageLength,
          offset: pageLength * index,
          index,
        })}
        onScroll={onScroll}
        scrollEventThrottle={16}
        style={[paging.list, activeItemId !== null && paging.held, outerProps.style]}
      />
    </View>
  )
}

const styles = StyleSheet.create({ wrapper: { flex: 1 } })
