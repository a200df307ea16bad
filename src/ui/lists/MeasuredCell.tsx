import { createContext, isValidElement, memo, use, useCallback } from 'react'
import { type CellRendererProps, View } from 'react-native'
import type { RowHeights } from './RowHeights'
import { useFrameTurn } from './useFrameTurn'

type Heights = Pick<RowHeights<never>, 'record' | 'getHeight' | 'getDistance' | 'hasMeasured'>

/** What the cells of the list inside tell their heights. */
export const RowHeightsContext = createContext<Heights | null>(null)

function Cell({ item, index, style, onFocusCapture, children }: CellRendererProps<unknown>) {
  const heights = use(RowHeightsContext)
  const getDistance = useCallback(() => heights?.getDistance(index) ?? 0, [heights, index])
  // A list opens with all its rows. Later ones may come faster than a slow phone draws them.
  const isDrawn = useFrameTurn(!heights?.hasMeasured(), getDistance)
  return (
    <View
      style={isDrawn ? style : [style, { height: heights?.getHeight(item as never) }]}
      // The list keeps a focused row when it is scrolled away.
      {...{ onFocusCapture }}
      onLayout={({ nativeEvent }) => {
        if (isDrawn) heights?.record(item as never, nativeEvent.layout.height)
      }}
    >
      {isDrawn && children}
    </View>
  )
}

const toList = (children: unknown): unknown[] => (Array.isArray(children) ? children : [children])

/** The list makes each row and the separator after it anew each time, mostly from the same props. */
function isSameElement(before: unknown, now: unknown): boolean {
  if (before === now) return true
  if (!isValidElement<object>(before) || !isValidElement<object>(now)) return false
  const next = now.props as Record<string, unknown>
  return (
    before.type === now.type &&
    before.key === now.key &&
    Object.keys(next).length === Object.keys(before.props).length &&
    Object.entries(before.props).every(([name, value]) => value === next[name])
  )
}

function isSame(before: CellRendererProps<unknown>, now: CellRendererProps<unknown>): boolean {
  const content = toList(now.children)
  return (
    before.item === now.item &&
    before.style === now.style &&
    toList(before.children).every((child, index) => isSameElement(child, content[index]))
  )
}

/** A list draws all its cells at each step of a scroll. Those that show the same are left alone. */
export const MeasuredCell = memo(Cell, isSame)
