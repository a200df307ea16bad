import { createContext, memo, use } from 'react'
import { type CellRendererProps, View } from 'react-native'
import type { RowHeights } from './RowHeights'

/** What the cells of the list inside tell their heights. */
export const RowHeightsContext = createContext<Pick<RowHeights<never>, 'record'> | null>(null)

function Cell({ item, style, onFocusCapture, children }: CellRendererProps<unknown>) {
  const heights = use(RowHeightsContext)
  return (
    <View
      style={style}
      // The list keeps a focused row when it is scrolled away.
      {...{ onFocusCapture }}
      onLayout={({ nativeEvent }) => heights?.record(item as never, nativeEvent.layout.height)}
    >
      {children}
    </View>
  )
}

const toList = (children: unknown): unknown[] => (Array.isArray(children) ? children : [children])

function isSame(before: CellRendererProps<unknown>, now: CellRendererProps<unknown>): boolean {
  const content = toList(now.children)
  return (
    before.item === now.item &&
    before.style === now.style &&
    toList(before.children).every((child, index) => child === content[index])
  )
}

/**
 * The `CellRendererComponent` of a list whose `getItemLayout` is that of `RowHeights`. A list draws all
 * its cells at each step of a scroll; those whose `renderItem` gives the same element are left alone.
 */
export const MeasuredCell = memo(Cell, isSame)
