import { type Ref, useState } from 'react'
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
 * A list of thousands of rows of any height. A row is drawn again only when `renderItem` gives it other
 * props, so keep its callbacks the same between redraws.
 */
export function MeasuredList<Row>(props: MeasuredListProps<Row>) {
  const { rowHeight, onScroll, ListFooterComponentStyle, ...rest } = props
  const [heights] = useState(() => new RowHeights(rest.keyExtractor, rowHeight))
  return (
    <RowHeightsContext value={heights}>
      <FlatList<Row>
        scrollEventThrottle={16}
        {...rest}
        getItemLayout={heights.getItemLayout}
        CellRendererComponent={MeasuredCell}
        ListFooterComponentStyle={[FOOT, ListFooterComponentStyle]}
        onScroll={(event) => {
          const { contentOffset, layoutMeasurement } = event.nativeEvent
          heights.center = contentOffset.y + layoutMeasurement.height / 2
          onScroll?.(event)
        }}
      />
    </RowHeightsContext>
  )
}
