import { limitRate } from '../../basics/timing'
import type { BoardColumnData, RowId } from './boardTypes'
import type { Item, Layout, MeasuredView } from './Item'

/** A list that scrolls. */
export interface ListView extends MeasuredView {
  scrollTo(to: { y: number; animated: boolean }): void
}

const SCROLL_TIME = 200

/** One column of a board: its rows, and how far they are scrolled. New data changes it in place. */
export class ColumnItem {
  private rows = new Map<RowId, Item>()
  private ordered: readonly Item[] | null = null
  private offset = 0
  private view: MeasuredView | null = null
  private list: ListView | null = null
  private listFrame: Layout | undefined

  constructor(
    private record: BoardColumnData,
    private readonly position: number,
  ) {}

  id(): number {
    return this.record.id
  }

  index(): number {
    return this.position
  }

  data(): BoardColumnData {
    return this.record
  }

  item(id: RowId): Item | undefined {
    return this.rows.get(id)
  }

  /** By their index. The list stays the same until rows come, go or change places. */
  items(): readonly Item[] {
    this.ordered ??= [...this.rows.values()].sort((one, other) => one.index() - other.index())
    return this.ordered
  }

  visibleItems(): readonly Item[] {
    return this.items()
  }

  scrollOffset(): number {
    return this.offset
  }

  ref(): MeasuredView | null {
    return this.view
  }

  listView(): ListView | null {
    return this.list
  }

  /** Where the first row begins, in the column. */
  listViewLayout(): Layout | undefined {
    return this.listFrame
  }

  setData(record: BoardColumnData, items: Iterable<Item>): void {
    this.record = record
    this.rows = new Map()
    for (const item of items) this.rows.set(item.id(), item)
    this.ordered = null
  }

  setScrollOffset(offset: number): void {
    this.offset = offset
  }

  setRef(view: MeasuredView | null): void {
    this.view = view
  }

  setListView(list: ListView | null): void {
    this.list = list
  }

  setListViewLayout(layout: Layout): void {
    this.listFrame = layout
  }

  setItem(item: Item): void {
    item.setColumnId(this.id())
    this.rows.set(item.id(), item)
    this.ordered = null
  }

  removeItem(item: Item): void {
    this.rows.delete(item.id())
    this.ordered = null
  }

  /** Gives the rows a new order, without gaps. */
  arrange(items: readonly Item[]): void {
    for (const [index, item] of items.entries()) item.setIndex(index)
    this.ordered = items
  }

  readonly scrollTo = limitRate(({ offset }: { offset: number }) => {
    this.list?.scrollTo({ y: Math.max(0, offset), animated: true })
  }, SCROLL_TIME)

  measureAndSaveLayout(): void {
    this.list?.measure((x, y, width, height) => this.setListViewLayout({ x, y, width, height }))
  }
}
