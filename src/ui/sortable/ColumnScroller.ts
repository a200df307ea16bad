import type { FlatList, SectionList } from 'react-native'
import type { Direction } from './dragGeometry'
import type { ListLayout } from './ListLayout'

export type ColumnHandle = Pick<SectionList, 'getScrollResponder'>

/** Scrolls the columns of a list, and the list itself from column to column. */
export class ColumnScroller {
  /** The list of each column. */
  readonly columnRefs: (ColumnHandle | null)[] = []
  outerList: Pick<FlatList, 'scrollToOffset'> | null = null

  constructor(private readonly layout: ListLayout) {}

  setColumnRef(handle: ColumnHandle | null, column: number): void {
    this.columnRefs[column] = handle
    this.layout.columnScrollYs[column] ??= 0
  }

  setPage(index: number, animated: boolean): void {
    this.outerList?.scrollToOffset({ offset: this.layout.columnXs[index] ?? 0, animated })
  }

  /** Goes only as far as the column isn't in view. */
  showColumn(column: number): void {
    const offset = this.layout.findPageWith(column)
    if (Math.abs(offset - this.layout.columnListScrollX) < 1) return
    this.outerList?.scrollToOffset({ offset, animated: true })
  }

  showEnd(column: number, animated: boolean): void {
    this.columnRefs[column]?.getScrollResponder()?.scrollToEnd({ animated })
  }

  /** One step, of the list to the side or of a column up or down. */
  scrollOn(direction: Direction, rate: number, column: number): void {
    const { columnListScrollX, columnScrollYs } = this.layout
    const way = direction === 'UP' || direction === 'LEFT' ? -rate : rate
    if (direction === 'LEFT' || direction === 'RIGHT') {
      const offset = Math.max(0, columnListScrollX + way)
      this.outerList?.scrollToOffset({ offset, animated: false })
      return
    }
    const y = Math.max(0, (columnScrollYs[column] ?? 0) + way)
    this.columnRefs[column]?.getScrollResponder()?.scrollTo({ x: 0, y, animated: false })
  }
}
