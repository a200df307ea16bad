import { createContext, useContext } from 'react'
import { Cell, type ListCellProps } from './Cell'
import type { ListLayout } from './ListLayout'
import { paging } from './paging'

/** Where the columns of a list note their places. */
export const ColumnLayout = createContext<ListLayout | null>(null)

/** The view around a whole column. */
export function ColumnCell(cellProps: ListCellProps) {
  const layout = useContext(ColumnLayout)
  return (
    <Cell
      cellProps={{ ...cellProps, style: [cellProps.style, paging.page] }}
      onLayout={(cell) => layout?.onLayoutColumn(cell)}
    />
  )
}
