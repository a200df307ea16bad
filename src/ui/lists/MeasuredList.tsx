import { type Ref, useRef, useState } from 'react'
import { FlatList, type FlatListProps, type ViewStyle } from 'react-native'
import { MeasuredCell, RowHeightsContext } from './MeasuredCell'
import { RowHeights } from './RowHeights'

interface MeasuredListProps<Row>
  extends Omit<FlatListProps<Row>, 'getItemLayout' | 'CellRendererComponent'> {
  keyExtractor: (row: Row) => string
  /** Of a usual row, until some have been measured. */
  rowHeight: number
  ref?: Ref<FlatList<Row>>
}

/** A browser would keep it in place while older rows come above it, and so lead to the very last of them. */
const FOOT = { overflowAnchor: 'none' } as ViewStyle

/**
 * At the very end of a list a browser can't keep its place while rows turn out higher than expected. It
 * would make up for that when older ones come, and so jump, unless this style has changed by then.
 */
function useFreshEnd(lastKey: string | undefined) {
  const end = useRef({ lastKey, isReached: false, minHeight: 0 })
  const { isReached, minHeight } = end.current
  if (lastKey !== end.current.lastKey) {
    end.current = { lastKey, isReached: false, minHeight: isReached ? 1 - minHeight : minHeight }
  }
  return end
}

/**
 * A list of thousands of rows of any height. A row is drawn again only when `renderItem` gives it other
 * props, so keep its callbacks the same between redraws.
 */
export function MeasuredList<Row>(props: MeasuredListProps<Row>) {
  const { rowHeight, onScroll, ListFooterComponentStyle, ...rest } = props
  const { data, keyExtractor } = rest
  const last = data?.[data.length - 1]
  const end = useFreshEnd(last && keyExtractor(last))
  const [heights] = useState(() => new RowHeights(keyExtractor, rowHeight))
  return (
    <RowHeightsContext value={heights}>
      <FlatList<Row>
        scrollEventThrottle={16}
        {...rest}
        getItemLayout={heights.getItemLayout}
        CellRendererComponent={MeasuredCell}
        ListFooterComponentStyle={[FOOT, ListFooterComponentStyle]}
        contentContainerStyle={[rest.contentContainerStyle, { minHeight: end.current.minHeight }]}
        onScroll={(event) => {
          const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent
          heights.center = contentOffset.y + layoutMeasurement.height / 2
          end.current.isReached =
            contentOffset.y + layoutMeasurement.height >= contentSize.height - 1
          onScroll?.(event)
        }}
      />
    </RowHeightsContext>
  )
}
