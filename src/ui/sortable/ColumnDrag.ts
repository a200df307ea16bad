import type { FlatList, SectionList } from 'react-native'
import { AutoScroll } from './AutoScroll'
import { countCells, findCellIndex, findPlaceOfCell, moveItem, reportItem } from './arrangement'
import { CellLayouts } from './CellLayouts'
import { createLogger } from './createLogger'
import type { ListPanResponderValue } from './ListPanResponderContext'
import {
  type Direction,
  type Edges,
  findCell,
  findColumn,
  findEdge,
  type Point,
  SMALLEST_MOVE,
} from './moveStep'
import type { PanMove, PanResponderConfig } from './PanResponders'
import type {
  CellLayout,
  CellType,
  ColumnModel,
  DragStart,
  ItemSortReport,
  KeyExtractor,
  Place,
} from './types'
import { findWindowPlace } from './windowPlace'

type Columns = readonly ColumnModel[]
type ColumnHandle = Pick<SectionList, 'getScrollResponder'>

/** What the list is given. */
export interface ColumnDragInput {
  data: Columns
  keyExtractor?: KeyExtractor
  onSortItem?(report: ItemSortReport): void
  disabled: boolean
  context: ListPanResponderValue | null
}

/** What is shown of a drag. */
export interface HeldDrag {
  activeCellType: CellType | null
  /** Set exactly while a drag lasts. */
  activeItemId: string | null
  /** Where the drag began. None for a section: sections don't move. */
  active: Place | null
  /** Where the item would land. */
  draggable: Place | null
  /** The columns with the item at its new place, and the ones given that this belongs to. */
  arrangement: { data: Columns; internalData: Columns } | null
}

const NO_DRAG = { activeCellType: null, activeItemId: null, active: null, draggable: null }
/** A touch has to go so far before the list takes it from the row. */
const CLAIM_WAY = 10
const logger = createLogger('List2')

/** Dragging through the columns of one list. React hears of a drag's start, of a new place, of its end. */
export class ColumnDrag implements PanResponderConfig {
  held: HeldDrag = { ...NO_DRAG, arrangement: null }
  readonly layouts = new CellLayouts()
  readonly columnXs: number[] = []
  readonly columnWidths: number[] = []
  /** The list of each column. */
  readonly columnRefs: (ColumnHandle | null)[] = []
  readonly columnScrollYs: number[] = []
  columnListScrollX = 0
  /** The list's place in the window. */
  edges: Edges = { left: 0, top: 0, right: 0, bottom: 0 }
  outerList: FlatList | null = null
  wrapper: Parameters<typeof findWindowPlace>[0] = null

  private columnScrollY0s: number[] = []
  private columnListScrollX0 = 0
  private panResponderActive = false
  /** The upper left corner of the dragged row when the touch began. */
  private corner: Point = { x: 0, y: 0 }
  private activeCellWidth = 0
  private activeCellHeight = 0
  private lastAdjustedDy = 0
  private ignoreDistance = 0
  private lastMove: PanMove | null = null
  private readonly listeners = new Set<() => void>()
  private readonly scroller = new AutoScroll((direction, rate) => this.scrollOn(direction, rate))

  constructor(private input: ColumnDragInput) {}

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  readonly getHeld = (): HeldDrag => this.held

  /** New data ends a drag without a report. */
  setInput(input: ColumnDragInput): void {
    const isNew = input.data !== this.input.data
    this.input = input
    if (isNew && this.held.activeItemId !== null) this.forgetDrag()
  }

  /** The columns as they are shown: an item stays where it was dropped until new data comes. */
  getColumns(data: Columns): Columns {
    const { activeCellType, arrangement } = this.held
    const columns = arrangement?.data === data ? arrangement.internalData : data
    return activeCellType === 'section' ? showHeadersOnly(columns) : columns
  }

  private get internalData(): Columns {
    return this.getColumns(this.input.data)
  }

  readonly onLayoutCell = (layout: CellLayout): void => this.layouts.record(layout)

  readonly onScrollColumn = (
    { nativeEvent }: { nativeEvent: { contentOffset: Point } },
    column: number,
  ): void => {
    this.columnScrollYs[column] = nativeEvent.contentOffset.y
    // The rows move under a finger that rests at the edge.
    if (this.panResponderActive && this.lastMove) this.retarget(this.lastMove)
  }

  readonly setColumnRef = (handle: ColumnHandle | null, column: number): void => {
    this.columnRefs[column] = handle
    this.columnScrollYs[column] ??= 0
  }

  setPage(index: number, animated = true): void {
    this.outerList?.scrollToOffset({ offset: this.columnXs[index] ?? 0, animated })
  }

  readonly setDraggable = (start: DragStart): void => {
    const { context, disabled } = this.input
    if (!context) logger.logMessage('no ListPanResponder, no drag')
    if (!context || disabled) return
    this.measure(start)
    const { columnIndex: column, sectionIndex: section, itemIndex: item } = start
    const place = section === null ? null : { column, section, item }
    context.eventEmitter.emit('draggable:start', { draggable: start.draggable, ...this.corner })
    this.hold({
      activeCellType: place ? 'item' : 'section',
      activeItemId: start.itemId,
      active: place,
      draggable: place,
    })
  }

  private measure({ event, offsetX, offsetY, view, ...start }: DragStart): void {
    this.edges = findWindowPlace(this.wrapper) ?? this.edges
    const { pageX, pageY, locationX, locationY } = event.nativeEvent
    const { columnIndex: column, sectionIndex, itemIndex } = start
    this.corner = { x: pageX - locationX - offsetX, y: pageY - locationY - offsetY }
    const cell = this.findActiveCell(
      column,
      sectionIndex ?? itemIndex,
      sectionIndex === null ? -1 : itemIndex,
    )
    this.activeCellWidth = this.layouts.cellWidths[column]?.[cell] ?? 0
    this.activeCellHeight = this.layouts.cellHeights[column]?.[cell] ?? 0
    const place = findWindowPlace(view ?? null)
    if (!place) return
    // Phones tell the place of a press within the innermost view under the finger.
    this.corner = { x: place.left, y: place.top }
    const top = place.top - this.edges.top + (this.columnScrollYs[column] ?? 0)
    this.layouts.moveColumnTo(column, cell, top)
  }

  private findActiveCell(column: number, section: number, item: number): number {
    const shown = this.internalData[column]
    return shown ? findCellIndex(shown, section, item) : 0
  }

  onMoveShouldSetPanResponder({ dx, dy }: PanMove): boolean {
    const isFar = Math.abs(dx) >= CLAIM_WAY || Math.abs(dy) >= CLAIM_WAY
    return isFar && !this.input.disabled && this.held.activeItemId !== null
  }

  onPanResponderGrant(): void {
    this.panResponderActive = true
    this.columnListScrollX0 = this.columnListScrollX
    this.columnScrollY0s = [...this.columnScrollYs]
  }

  onPanResponderMove(move: PanMove): void {
    if (this.held.activeItemId === null || this.input.disabled) return
    const touch = findEdge(this.edges, { x: move.moveX, y: move.moveY })
    if (touch) this.scroller.startAutoScroll(touch)
    else this.scroller.stopAutoScroll()
    const [x, y] = [move.dx + this.corner.x, move.dy + this.corner.y]
    this.input.context?.eventEmitter.emit('draggable:move', { event: move, x, y })
    this.lastMove = move
    this.retarget(move)
  }

  onPanResponderRelease(): void {
    this.onDragEnd()
  }

  onPanResponderTerminate(): void {
    this.onDragEnd()
  }

  onPanResponderEnd(): void {
    this.panResponderActive = false
  }

  /** A press that ends before the list took the touch puts the item back. */
  readonly onPressOut = (): void => {
    if (!this.panResponderActive) this.onDragEnd()
  }

  private retarget({ dx, dy }: PanMove): void {
    const { active, draggable } = this.held
    if (!active || !draggable) return
    const shown = draggable.column
    const adjustedDx = dx + this.columnListScrollX - this.columnListScrollX0
    const adjustedDy = dy + (this.columnScrollYs[shown] ?? 0) - (this.columnScrollY0s[shown] ?? 0)
    const isUpright = Math.abs(adjustedDy) >= SMALLEST_MOVE
    if (Math.abs(adjustedDx) < SMALLEST_MOVE && !isUpright) return
    const left = dx + this.corner.x
    const column = findColumn({
      dx: adjustedDx,
      left,
      right: left + this.activeCellWidth,
      middles: this.findMiddles(),
      startColumn: active.column,
    })
    const isNear = Math.abs(this.lastAdjustedDy - adjustedDy) < this.ignoreDistance
    if (column === shown && isNear) return
    const over = isUpright ? this.findCellUnder(column, dy + this.corner.y) : null
    const cell = over ?? this.findStartCell(active)
    this.lastAdjustedDy = adjustedDy
    this.ignoreDistance = (this.layouts.cellHeights[column]?.[cell] || this.activeCellHeight) / 2
    this.moveTo(active, column, cell)
  }

  private findMiddles(): number[] {
    return this.internalData.map((_column, index) => {
      const middle = (this.columnXs[index] ?? 0) + (this.columnWidths[index] ?? 0) / 2
      return middle + this.edges.left - this.columnListScrollX
    })
  }

  private findCellUnder(column: number, top: number): number | null {
    const shown = this.internalData[column]
    if (!shown) return null
    const offset = top - this.edges.top + (this.columnScrollYs[column] ?? 0)
    return findCell(this.layouts.getCells(column, countCells(shown)), offset)
  }

  private findStartCell({ column, section, item }: Place): number {
    const start = this.input.data[column]
    return start ? findCellIndex(start, section, item) : 0
  }

  private moveTo(active: Place, column: number, cell: number): void {
    const { draggable } = this.held
    const shown = this.internalData[column]
    const found = shown ? findPlaceOfCell(shown, cell) : null
    if (!found || !draggable) return
    const isSame = found.section === draggable.section && found.item === draggable.item
    if (isSame && column === draggable.column) return
    const place = { column, ...found }
    const { data } = this.input
    const arrangement = { data, internalData: moveItem(data, active, place) }
    this.hold({ draggable: place, arrangement })
  }

  private scrollOn(direction: Direction, rate: number): void {
    const way = direction === 'UP' || direction === 'LEFT' ? -rate : rate
    if (direction === 'LEFT' || direction === 'RIGHT') {
      const offset = Math.max(0, this.columnListScrollX + way)
      this.outerList?.scrollToOffset({ offset, animated: false })
      return
    }
    const column = this.held.draggable?.column
    if (column === undefined) return
    const y = Math.max(0, (this.columnScrollYs[column] ?? 0) + way)
    this.columnRefs[column]?.getScrollResponder()?.scrollTo({ x: 0, y, animated: false })
  }

  private onDragEnd(): void {
    const { activeItemId, draggable } = this.held
    if (activeItemId !== null && draggable) {
      this.setPage(draggable.column)
      this.report(activeItemId, draggable)
    }
    this.input.context?.eventEmitter.emit('draggable:end')
    this.forgetDrag()
  }

  private report(activeItemId: string, { column, section }: Place): void {
    const { keyExtractor, onSortItem } = this.input
    const target = this.internalData[column]?.sections[section]
    const sectionId = target && keyExtractor ? keyExtractor(target as never) : ''
    const report = reportItem(this.internalData, activeItemId, sectionId)
    if (report) onSortItem?.(report)
  }

  private forgetDrag(): void {
    this.scroller.stopAutoScroll()
    this.lastMove = null
    this.activeCellHeight = 0
    this.activeCellWidth = 0
    if (this.held.activeItemId !== null) this.hold(NO_DRAG)
  }

  /** A list that is gone scrolls no further. */
  dispose(): void {
    this.scroller.stopAutoScroll()
  }

  private hold(change: Partial<HeldDrag>): void {
    this.held = { ...this.held, ...change }
    for (const listener of this.listeners) listener()
  }
}

const showHeadersOnly = (columns: Columns): Columns =>
  columns.map((column) => ({
    ...column,
    sections: column.sections.map((section) => ({ ...section, data: [] })),
  }))
