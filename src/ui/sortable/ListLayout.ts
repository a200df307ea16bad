import { countCells } from './arrangement'
import { CellLayouts } from './CellLayouts'
import { type Edges, findCell, type Point } from './moveStep'
import type { CellLayout, ColumnModel } from './types'

/** Where the columns of a list and their cells are. Nothing is redrawn for what is noted here. */
export class ListLayout {
  readonly cells = new CellLayouts()
  readonly columnXs: number[] = []
  readonly columnWidths: number[] = []
  readonly columnScrollYs: number[] = []
  columnListScrollX = 0
  /** The list's place in the window. */
  edges: Edges = { left: 0, top: 0, right: 0, bottom: 0 }

  private columnScrollY0s: number[] = []
  private columnListScrollX0 = 0

  onLayoutColumn({ index, event }: CellLayout): void {
    const { x, width } = event.nativeEvent.layout
    this.columnXs[index] = x
    this.columnWidths[index] = width
  }

  /** From now on counts what is scrolled. */
  startCounting(): void {
    this.columnListScrollX0 = this.columnListScrollX
    this.columnScrollY0s = [...this.columnScrollYs]
  }

  /** The way of a finger over the content of a column, which may have moved below it. */
  addScrolled({ x, y }: Point, column: number): Point {
    const scrolledY = (this.columnScrollYs[column] ?? 0) - (this.columnScrollY0s[column] ?? 0)
    return { x: x + this.columnListScrollX - this.columnListScrollX0, y: y + scrolledY }
  }

  /** The middle of each column in the window. */
  findMiddles(count: number): number[] {
    return Array.from({ length: count }, (_, column) => {
      const middle = (this.columnXs[column] ?? 0) + (this.columnWidths[column] ?? 0) / 2
      return middle + this.edges.left - this.columnListScrollX
    })
  }

  /** A column that wasn't shown yet has no cells to land on. */
  isLaidOut(column: number): boolean {
    return this.cells.cellYs[column] !== undefined
  }

  /** The cell below a row whose upper edge is at `top` in the window. */
  findCellUnder(shown: ColumnModel, column: number, top: number): number | null {
    const cells = this.cells.getCells(column, countCells(shown))
    const guess = findCell(cells, this.toContent(column, top))
    const guessTop = guess === null ? null : this.cells.findTop(column, guess)
    if (guess === null || guessTop === null) return guess
    this.setCellTop(column, guess, guessTop)
    return findCell(cells, this.toContent(column, top))
  }

  /** Corrects the cells of a column by the true place of one in the window. */
  setCellTop(column: number, cell: number, top: number): void {
    this.cells.moveCellTo(column, cell, this.toContent(column, top))
  }

  private toContent(column: number, y: number): number {
    return y - this.edges.top + (this.columnScrollYs[column] ?? 0)
  }
}
