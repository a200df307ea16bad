import type { Cells } from './moveStep'
import type { CellLayout } from './types'

/** Where the cells of each column are, within the scrolled content. */
export class CellLayouts {
  readonly cellHeights: number[][] = []
  readonly cellWidths: number[][] = []
  readonly cellYs: number[][] = []

  readonly record = ({ columnIndex, index, event }: CellLayout): void => {
    if (columnIndex === null) return
    const { y, width, height } = event.nativeEvent.layout
    this.column(this.cellHeights, columnIndex)[index] = height
    this.column(this.cellWidths, columnIndex)[index] = width
    this.column(this.cellYs, columnIndex)[index] = y
    this.stack(columnIndex, index)
  }

  getCells(column: number, count: number): Cells {
    return { count, ys: this.cellYs[column] ?? [], heights: this.cellHeights[column] ?? [] }
  }

  /** Corrects a whole column by the true place of one of its cells. */
  moveColumnTo(column: number, cell: number, y: number): void {
    const ys = this.column(this.cellYs, column)
    const way = y - (ys[cell] ?? y)
    if (way !== 0)
      ys.forEach((each, index) => {
        ys[index] = each + way
      })
  }

  /** Cells follow each other without a gap. A browser doesn't tell when one moves without growing. */
  private stack(column: number, changed: number): void {
    const [ys, heights] = [this.column(this.cellYs, column), this.column(this.cellHeights, column)]
    for (let cell = changed; ys[cell] !== undefined; cell += 1) {
      const [y, height] = [ys[cell - 1], heights[cell - 1]]
      if (y !== undefined && height !== undefined) ys[cell] = y + height
    }
  }

  private column(values: number[][], index: number): number[] {
    values[index] ??= []
    return values[index]
  }
}
