import type { ReactElement } from 'react'
import type { GestureResponderEvent, LayoutChangeEvent, View, ViewStyle } from 'react-native'

export interface ItemModel {
  id: string
}

export interface SectionModel<Item extends ItemModel = ItemModel> {
  data: readonly Item[]
  /** Stands for the section. */
  item?: ItemModel
}

/** One column of the list. */
export interface ColumnModel<Item extends ItemModel = ItemModel> {
  sections: readonly SectionModel<Item>[]
}

export type KeyExtractor = (record: never, index?: number) => string

/** What is being dragged. */
export type CellType = 'item' | 'section'

/** Where an item stands: its column, its section there, and its position in the section. */
export interface Place {
  column: number
  section: number
  item: number
}

/** What a row says when its long press starts a drag. The offset is that of the pressed view in it. */
export interface StartDrag {
  event?: GestureResponderEvent
  offsetX?: number
  offsetY?: number
}

export interface DragStart extends StartDrag {
  offsetX: number
  offsetY: number
  columnIndex: number
  /** Null for a section's header. */
  sectionIndex: number | null
  /** The position in the section; for a header, the section's. */
  itemIndex: number
  itemId: string
  /** What follows the finger. */
  draggable: ReactElement | null
  /** The row itself, where it is known. */
  view?: View | null
}

export interface CellLayout {
  cellKey: string
  columnIndex: number | null
  sectionIndex: number | null
  index: number
  event: Pick<LayoutChangeEvent, 'nativeEvent'>
  view?: View | null
}

export interface SortReport {
  activeItemId: string
  previousItemId: string | null
  nextItemId: string | null
}

export interface ItemSortReport extends SortReport {
  newSectionId: string
}

/** Keeps the views in an area where they are while a row is dragged over them. */
export type HoldScrolling = (area: View | null) => {
  hold(): void
  release(): void
  dispose(): void
}

/** How a sideways list stops at whole pages. */
export interface Paging {
  isNative: boolean
  /** For the scrolling view. */
  list: ViewStyle | null
  /** For the scrolling view while it has to stop anywhere. */
  held: ViewStyle | null
  /** For each page in it. */
  page: ViewStyle | null
}

/** One step of a row that the keyboard moves. */
export type Way = 'up' | 'down' | 'left' | 'right'

/** A row that the keyboard may move. */
export interface MovedRow {
  /** Elsewhere the row is drawn anew. This finds it again. */
  id: string
  /** Moves it one step, and returns what to say of its new place. Nothing when it stays. */
  move: (way: Way) => string | null
  /** Whether it can go to the left and to the right. */
  hasColumns: boolean
}
