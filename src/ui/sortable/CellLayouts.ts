import type { View } from 'react-native'
import type { Cells } from './moveStep'
import type { CellLayout } from './types'
import { findWindowPlace } from './windowPlace'

/** Where the cells of each column are, within the scrolled content. */
export class CellLayouts {
  readonly cellHeights: number[][] = []
  readonly cellWidths: number[][] = []
  readonly cellYs: number[][] = []
  private readonly views: (View | null)[][] = []

  readonly record = ({ columnIndex, index, event, view = null }: CellLayout): void => {
    if (columnIndex === null) return
    const { y, width, height } = event.nativeEvent.layout
    this.column(this.cellHeights, columnIndex)[index] = height
    this.column(this.cellWidths, columnIndex)[index] = width
    this.column(this.cellYs, columnIndex)[index] = y
    this.column(this.views, columnIndex)[index] = view
    this.stack(columnIndex, index)
  }

  getCells(column: number, count: number): Cells {
    return { count, ys: this.cellYs[column] ?? [], heights: this.cellHeights[column] ?? [] }
  }

  /** The upper edge of a cell in the window, as long as the list draws it. */
  findTop(column: number, cell: number): number | null {
    const place = findWindowPlace(this.views[column]?.[cell] ?? null)
    return place && place.bottom > place.top ? place.top : null
  }

  /**
   * Corrects the cells around one whose place is certain. A long list leaves out rows that are far
   * away, and only guesses how much room they take.
   */
  moveCellTo(column: number, cell: number, y: number): void {
    const [ys, heights] = [this.column(this.cellYs, column), this.column(this.cellHeights, column)]
    ys[cell] = y
    let top = y
    for (let above = cell - 1; heights[above] !== undefined; above -= 1) {
      top -= heights[above] ?? 0
      ys[above] = top
    }
    this.stack(column, cell + 1)
  }

  /** Cells follow each other without a gap. A browser doesn't tell when one moves without growing. */
  private stack(column: number, changed: number): void {
    const [ys, heights] = [this.column(this.cellYs, column), this.column(this.cellHeights, column)]
    for (let cell = changed; ys[cell] !== undefined; cell += 1) {
      const [y, height] = [ys[cell - 1], heights[cell - 1]]
      if (y !== undefined && height !== undefined) ys[cell] = y + height
    }
  }

  private column<Value>(values: Value[][], index: number): Value[] {
    values[index] ??= []
    return values[index]
  }
}
