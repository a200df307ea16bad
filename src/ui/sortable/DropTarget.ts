import { findCellIndex, findPlaceOfCell } from './arrangement'
import type { ListLayout } from './ListLayout'
import { findColumn, type Point, SMALLEST_MOVE } from './moveStep'
import type { PanMove } from './PanResponders'
import type { ColumnModel, DragStart, Place } from './types'
import { findWindowPlace } from './windowPlace'

type Columns = readonly ColumnModel[]

export interface TargetSearch {
  /** The columns with the item where it was lifted, and with it at its last place. */
  columnsAtStart: Columns
  shown: Columns
  /** The two places. */
  active: Place
  draggable: Place
}

/** Knows where the dragged row is, and finds the place below it. */
export class DropTarget {
  /** The upper left corner of the row when the touch began. */
  private corner: Point = { x: 0, y: 0 }
  activeCellWidth = 0
  private activeCellHeight = 0
  /** Where the place was last looked for. A row has to go on by half a cell before the next time. */
  private lastAdjustedDy = 0
  private ignoreDistance = 0

  constructor(private readonly layout: ListLayout) {}

  /** Measures the row that is lifted. */
  lift(start: DragStart, shown: Columns): void {
    const { event, offsetX, offsetY, view, columnIndex: column, sectionIndex, itemIndex } = start
    const { cellWidths, cellHeights } = this.layout.cells
    const [section, item] = sectionIndex === null ? [itemIndex, -1] : [sectionIndex, itemIndex]
    const cell = findCellIndex(shown, { column, section, item })
    this.activeCellWidth = cellWidths[column]?.[cell] ?? 0
    this.activeCellHeight = cellHeights[column]?.[cell] ?? 0
    this.lastAdjustedDy = 0
    this.ignoreDistance = 0
    if (event) {
      const { pageX, pageY, locationX, locationY } = event.nativeEvent
      this.corner = { x: pageX - locationX - offsetX, y: pageY - locationY - offsetY }
    }
    const place = findWindowPlace(view ?? null)
    if (!place) return
    // Phones tell the place of a press within the innermost view under the finger.
    this.corner = { x: place.left, y: place.top }
    this.layout.setCellTop(column, cell, place.top)
  }

  /** The upper left corner of the row in the window after a move. */
  findCorner({ dx, dy }: Pick<PanMove, 'dx' | 'dy'>): Point {
    return { x: this.corner.x + dx, y: this.corner.y + dy }
  }

  /** Null where nothing changes. */
  find(move: PanMove, { columnsAtStart, shown, active, draggable }: TargetSearch): Place | null {
    const way = this.layout.addScrolled({ x: move.dx, y: move.dy }, draggable.column)
    const isUpright = Math.abs(way.y) >= SMALLEST_MOVE
    if (Math.abs(way.x) < SMALLEST_MOVE && !isUpright) return null
    const { x: left, y: top } = this.findCorner(move)
    const column = findColumn({
      dx: way.x,
      left,
      right: left + this.activeCellWidth,
      middles: this.layout.findMiddles(shown.length),
      startColumn: active.column,
    })
    const isNear = Math.abs(this.lastAdjustedDy - way.y) < this.ignoreDistance
    const target = shown[column]
    if (!target || (column === draggable.column && isNear)) return null
    if (!this.layout.isLaidOut(column)) return null
    const cell = isUpright
      ? this.layout.findCellUnder(target, column, top)
      : findCellIndex(columnsAtStart, active)
    // Rows that the list hasn't drawn yet.
    if (cell === null) return null
    const height = this.layout.cells.cellHeights[column]?.[cell] || this.activeCellHeight
    this.lastAdjustedDy = way.y
    this.ignoreDistance = height / 2
    // A quick finger leaves the column at its top without a stop at the first place.
    const isAboveAll = cell === 0 && column === draggable.column
    const place = findPlaceOfCell(target, isAboveAll ? 1 : cell)
    if (!place || isSamePlace({ column, ...place }, draggable)) return null
    return { column, ...place }
  }
}

const isSamePlace = (one: Place, other: Place) =>
  one.column === other.column && one.section === other.section && one.item === other.item
