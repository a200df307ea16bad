import { useEffect, useRef } from 'react'
import { View, type ViewProps } from 'react-native'
import type { CellLayout } from './types'

/** What a virtualised list gives the view around each of its cells. */
export interface ListCellProps extends ViewProps {
  cellKey: string
  index: number
  item?: unknown
}

export interface CellProps {
  cellProps: ListCellProps
  columnIndex?: number | null
  sectionIndex?: number | null
  onLayout?: (layout: CellLayout) => void
}

/** The view around a cell of a list. It tells where the cell is. */
export function Cell({ cellProps, columnIndex = null, sectionIndex = null, onLayout }: CellProps) {
  const { cellKey, index, item: _item, onLayout: onListLayout, ...rest } = cellProps
  const view = useRef<View>(null)
  const last = useRef<CellLayout['event']>(null)
  const report = (event: CellLayout['event']) =>
    onLayout?.({ cellKey, columnIndex, event, index, sectionIndex, view: view.current })

  // biome-ignore lint/correctness/useExhaustiveDependencies: a cell that changes places needn't be laid out anew
  useEffect(() => {
    if (last.current) report(last.current)
  }, [index])

  return (
    <View
      {...rest}
      ref={view}
      onLayout={(event) => {
        last.current = { nativeEvent: event.nativeEvent }
        onListLayout?.(event)
        report(event)
      }}
    />
  )
}
