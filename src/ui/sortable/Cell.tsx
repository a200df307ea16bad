import { createContext, useContext, useLayoutEffect, useRef } from 'react'
import {
  type LayoutChangeEvent,
  Platform,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native'
import type { CellLayout } from './types'

/** The key of the item that is being dragged. */
export const ActiveItemId = createContext<string | null>(null)

/** What a virtualised list gives the view around each of its cells. */
export interface ListCellProps extends ViewProps {
  cellKey: string
  index: number
  item?: unknown
}

interface CellProps {
  cellProps: ListCellProps
  columnIndex?: number | null
  sectionIndex?: number | null
  onLayout?: (layout: CellLayout) => void
}

/** The view around a cell of a list. It tells where the cell is. */
export function Cell({ cellProps, columnIndex = null, sectionIndex = null, onLayout }: CellProps) {
  const { cellKey, index, item: _item, onLayout: onListLayout, ...rest } = cellProps
  const activeItemId = useContext(ActiveItemId)
  const isDragged = activeItemId !== null && cellKey.endsWith(`:${activeItemId}`)
  const view = useRef<View>(null)
  const last = useRef<CellLayout['event']>(null)
  /** A browser measures a little later: the cell may have changed places by then. */
  const place = useRef(index)
  const report = (event: CellLayout['event']) => {
    const cell = { cellKey, columnIndex, sectionIndex, index: place.current }
    onLayout?.({ ...cell, event, view: view.current })
  }

  // A drag looks for the row's place right after a drawing, which is before the browser has measured it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a cell that changes places needn't be laid out anew
  useLayoutEffect(() => {
    place.current = index
    if (Platform.OS === 'web' && view.current && (last.current || isDragged)) {
      last.current = measure(view.current)
      // The list only draws on where it knows its cells.
      onListLayout?.(last.current as LayoutChangeEvent)
    }
    if (last.current) report(last.current)
  }, [index])

  return (
    <View
      {...rest}
      ref={view}
      style={[rest.style, isDragged && styles.dragged]}
      onLayout={(event) => {
        last.current = { nativeEvent: event.nativeEvent }
        onListLayout?.(event)
        report(event)
      }}
    />
  )
}

/** A browser tells when a view gets another size, but not when it only moves. */
function measure(view: View): CellLayout['event'] {
  const { offsetLeft: x, offsetTop: y, offsetWidth: width, offsetHeight: height } = view
  return { nativeEvent: { layout: { x, y, width, height } } }
}

const styles = StyleSheet.create({
  // A browser keeps what is at the top of a list in view. It would scroll along with a row that moves.
  dragged: { overflowAnchor: 'none' } as ViewStyle,
})
