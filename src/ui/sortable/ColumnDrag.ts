import type { FlatList, SectionList, View } from 'react-native'
import { AutoScroll } from './AutoScroll'
import { findItem, moveItem, reportItem, showHeadersOnly } from './arrangement'
import { createLogger } from './createLogger'
import { DropTarget } from './DropTarget'
import { ListLayout } from './ListLayout'
import type { ListPanResponderValue } from './ListPanResponderContext'
import { type Direction, findEdge, type Point } from './moveStep'
import type { PanMove, PanResponderConfig } from './PanResponders'
import type {
  CellType,
  ColumnModel,
  DragStart,
  ItemModel,
  ItemSortReport,
  KeyExtractor,
  Place,
  SectionModel,
} from './types'
import { findWindowPlace } from './windowPlace'

type Columns = readonly ColumnModel[]
type ColumnHandle = Pick<SectionList, 'getScrollResponder'>
type ScrollEvent = { nativeEvent: { contentOffset: Point } }

/** What the list is given. */
export interface ColumnDragInput {
  data: Columns
  keyExtractor?: KeyExtractor
  onSortItem?(report: ItemSortReport): void
  disabled: boolean
  /** Whether a drag goes on when new data comes that still has its item. Else new data ends it. */
  keepsDrag?: boolean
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
  /** The columns with the item at its new place, and the given ones that this is made of. */
  arrangement: { data: Columns; internalData: Columns } | null
}

const NO_DRAG = { activeCellType: null, activeItemId: null, active: null, draggable: null }
/** A touch has to go so far before the list takes it from the row. */
const CLAIM_WAY = 10
const logger = createLogger('List2')

/** Drags through the columns of one list. React hears of a drag's start, of a new place, of its end. */
export class ColumnDrag implements PanResponderConfig {
  readonly layout = new ListLayout()
  /** The list of each column. */
  readonly columnRefs: (ColumnHandle | null)[] = []
  outerList: Pick<FlatList, 'scrollToOffset'> | null = null
  wrapper: View | null = null

  private held: HeldDrag = { ...NO_DRAG, arrangement: null }
  private readonly listeners = new Set<() => void>()
  private readonly scroller = new AutoScroll((direction, rate) => this.scrollOn(direction, rate))
  private panResponderActive = false
  private readonly target = new DropTarget(this.layout)
  /** What was shown when the row was lifted: earlier drops may still wait for their new data. */
  private columnsAtStart: Columns = []
  private lastMove: PanMove | null = null
  private columnAtStart = 0
  /** Whether a copy follows the finger. It may outlive the drag, which new data ends. */
  private isLifted = false

  constructor(private input: ColumnDragInput) {}

  /** What every column is given. */
  readonly columnHandlers = {
    onLayoutCell: this.layout.cells.record,
    onPressOut: () => this.onPressOut(),
    onScrollColumn: (event: ScrollEvent, column: number) => this.onScrollColumn(event, column),
    setColumnRef: (handle: ColumnHandle | null, column: number) =>
      this.setColumnRef(handle, column),
    setDraggable: (start: DragStart) => this.setDraggable(start),
  }

  readonly subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  readonly getHeld = (): HeldDrag => this.held

  setInput(input: ColumnDragInput): void {
    const isNew = input.data !== this.input.data
    this.input = input
    if (isNew) this.takeData()
    if (input.disabled) this.cancelDrag()
  }

  private takeData(): void {
    const { data, keepsDrag } = this.input
    const { activeItemId, draggable, arrangement } = this.held
    this.columnsAtStart = data
    const active = keepsDrag && activeItemId ? findItem(data, activeItemId, this.getKey) : null
    if (active && draggable) {
      this.hold({ active, arrangement: { data, internalData: moveItem(data, active, draggable) } })
      return
    }
    this.cancelDrag()
    if (arrangement) this.hold({ arrangement: null })
  }

  /** Puts the item back without a report. The copy stands still until the touch ends. */
  private cancelDrag(): void {
    if (this.held.activeItemId === null) return
    this.input.context?.letGo?.()
    this.forgetDrag()
    this.hold({ arrangement: { data: this.input.data, internalData: this.columnsAtStart } })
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

  onScrollColumn({ nativeEvent }: ScrollEvent, column: number): void {
    this.layout.columnScrollYs[column] = nativeEvent.contentOffset.y
    this.followScrolling()
  }

  onScrollList({ nativeEvent }: ScrollEvent): void {
    this.layout.columnListScrollX = nativeEvent.contentOffset.x
    this.followScrolling()
  }

  /** The rows move on under a finger that rests at the edge. */
  private followScrolling(): void {
    if (this.lastMove) this.retarget(this.lastMove)
  }

  setColumnRef(handle: ColumnHandle | null, column: number): void {
    this.columnRefs[column] = handle
    this.layout.columnScrollYs[column] ??= 0
  }

  setPage(index: number, animated = true): void {
    this.outerList?.scrollToOffset({ offset: this.layout.columnXs[index] ?? 0, animated })
  }

  setDraggable(start: DragStart): void {
    const { context, disabled } = this.input
    if (!context) logger.logMessage('no ListPanResponder, no drag')
    if (!context || disabled) return
    this.layout.edges = findWindowPlace(this.wrapper) ?? this.layout.edges
    this.columnsAtStart = this.internalData
    this.target.lift(start, this.columnsAtStart)
    this.columnAtStart = start.columnIndex
    const { columnIndex: column, sectionIndex: section, itemIndex: item } = start
    const place = section === null ? null : { column, section, item }
    this.isLifted = true
    context.eventEmitter.emit('draggable:start', {
      draggable: start.draggable,
      width: this.target.activeCellWidth,
      ...this.target.findCorner({ dx: 0, dy: 0 }),
    })
    this.hold({
      activeCellType: place ? 'item' : 'section',
      activeItemId: start.itemId,
      active: place,
      draggable: place,
    })
  }

  onMoveShouldSetPanResponder({ dx, dy }: PanMove): boolean {
    const isFar = Math.abs(dx) >= CLAIM_WAY || Math.abs(dy) >= CLAIM_WAY
    return isFar && !this.input.disabled && this.held.activeItemId !== null
  }

  onPanResponderGrant(): void {
    this.panResponderActive = true
    this.layout.startCounting()
  }

  onPanResponderMove(move: PanMove): void {
    if (this.held.activeItemId === null || this.input.disabled) return
    const touch = findEdge(this.layout.edges, { x: move.moveX, y: move.moveY })
    if (touch) this.scroller.startAutoScroll(touch)
    else this.scroller.stopAutoScroll()
    const corner = this.target.findCorner(move)
    this.input.context?.eventEmitter.emit('draggable:move', { event: move, ...corner })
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

  onTouchEnd(): void {
    if (this.isLifted) this.onDragEnd()
  }

  /** A press that ends before the list took the touch puts the item back. */
  onPressOut(): void {
    if (!this.panResponderActive) this.onDragEnd()
  }

  /** Shows the item where it would land now. */
  private retarget(move: PanMove): void {
    const { active, draggable } = this.held
    if (!active || !draggable) return
    const { columnsAtStart } = this
    const shown = this.internalData
    const place = this.target.find(move, { columnsAtStart, shown, active, draggable })
    if (!place) return
    const internalData = moveItem(columnsAtStart, active, place)
    this.hold({ draggable: place, arrangement: { data: this.input.data, internalData } })
  }

  private scrollOn(direction: Direction, rate: number): void {
    // Rows may have been drawn since the list last moved.
    this.followScrolling()
    const { columnListScrollX, columnScrollYs } = this.layout
    const way = direction === 'UP' || direction === 'LEFT' ? -rate : rate
    if (direction === 'LEFT' || direction === 'RIGHT') {
      const offset = Math.max(0, columnListScrollX + way)
      this.outerList?.scrollToOffset({ offset, animated: false })
      return
    }
    const column = this.held.draggable?.column ?? this.columnAtStart
    const y = Math.max(0, (columnScrollYs[column] ?? 0) + way)
    this.columnRefs[column]?.getScrollResponder()?.scrollTo({ x: 0, y, animated: false })
  }

  private onDragEnd(): void {
    const { activeItemId, draggable } = this.held
    if (activeItemId !== null && draggable) {
      this.setPage(draggable.column)
      this.report(activeItemId, draggable)
    }
    this.drop()
    this.forgetDrag()
  }

  private drop(): void {
    this.isLifted = false
    this.input.context?.eventEmitter.emit('draggable:end')
  }

  private report(activeItemId: string, { column, section }: Place): void {
    const { onSortItem } = this.input
    const target = this.internalData[column]?.sections[section]
    const report = reportItem(this.internalData, activeItemId, this.getKey)
    if (target && report) onSortItem?.({ ...report, newSectionId: this.getKey(target) })
  }

  private readonly getKey = (record: ItemModel | SectionModel): string =>
    this.input.keyExtractor?.(record as never) ?? ('id' in record ? record.id : '')

  private forgetDrag(): void {
    this.scroller.stopAutoScroll()
    this.lastMove = null
    if (this.held.activeItemId !== null) this.hold(NO_DRAG)
  }

  /** The list goes, and what it has lifted with it. */
  dispose(): void {
    this.panResponderActive = false
    this.forgetDrag()
    if (this.isLifted) this.drop()
  }

  private hold(change: Partial<HeldDrag>): void {
    this.held = { ...this.held, ...change }
    for (const listener of this.listeners) listener()
  }
}
