import { memo, type ReactNode, useCallback, useRef } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { createLogger } from './createLogger'
import { moveByKeys } from './moveByKeys'
import { hasSameRow } from './sameRow'
import type {
  CellType,
  DragStart,
  ItemModel,
  KeyExtractor,
  Place,
  SectionModel,
  StartDrag,
  Way,
} from './types'

interface RowInfo<Item extends ItemModel = ItemModel> {
  item: Item
  /** The position in the section. */
  index: number
  section: SectionModel<Item>
  separators: unknown
  activeCellType: CellType | null
  activeItemId: string | null
  columnIndex: number
  sectionIndex: number
  keyExtractor?: KeyExtractor
  /** For the end of the row's press: it ends a drag that hasn't begun to move. */
  onPressOut?: () => void
}

export interface RowProps<Item extends ItemModel = ItemModel> extends RowInfo<Item> {
  /** Whether this is the copy that follows the finger. */
  isDraggable: boolean
  /** Whether this is the hidden row in the slot of the dragged item. */
  isShadow: boolean
  /** For the row's long press: lifts the item. */
  setDraggable: (start: StartDrag) => void
  getViewRef: () => View | null
}

/** For rows that the keyboard may move. */
export interface KeyMoves {
  onStep?: (from: Place, way: Way) => string | null
  /** Whether there are other sections to go to. */
  hasSections?: boolean
}

interface SortableItemProps extends RowInfo, KeyMoves {
  renderItem: (row: RowProps) => ReactNode
  setDraggable: (start: DragStart) => void
}

const logger = createLogger('Item')

/** A row of a column, which its owner draws. While it is dragged, its slot shows an outline. */
export const SortableItem = memo(function SortableItem({
  renderItem,
  setDraggable,
  onStep,
  hasSections = false,
  ...info
}: SortableItemProps) {
  const view = useRef<View>(null)
  const getViewRef = useCallback(() => view.current, [])
  if (info.activeCellType && info.activeCellType !== 'item') return null

  const { item, index, columnIndex, sectionIndex, activeItemId, keyExtractor } = info
  const itemId = keyExtractor?.(item as never) ?? item.id
  const isShadow = activeItemId !== null && activeItemId === itemId
  const start = ({ event, offsetX = 0, offsetY = 0 }: StartDrag) => {
    logger.logPressEvent({ component: 'Item', event, index, itemId, sectionIndex })
    const draggable = <>{renderItem({ ...row, isShadow: false, isDraggable: true })}</>
    setDraggable({
      columnIndex,
      sectionIndex,
      itemIndex: index,
      itemId,
      draggable,
      event,
      offsetX,
      offsetY,
      view: view.current,
    })
  }
  const row: RowProps = { ...info, isDraggable: false, isShadow, setDraggable: start, getViewRef }
  const place = { column: columnIndex, section: sectionIndex, item: index }
  const keys =
    onStep && moveByKeys({ id: itemId, move: (way) => onStep(place, way), hasColumns: hasSections })
  return (
    <View ref={view} {...keys} style={styles.row}>
      <View style={isShadow ? styles.hidden : null}>{renderItem(row)}</View>
      {isShadow && <View style={styles.placeholder} />}
    </View>
  )
}, hasSameRow)

const styles = StyleSheet.create({
  // A long press lifts the row instead of selecting its text.
  row: { userSelect: 'none' } as ViewStyle,
  hidden: { opacity: 0 },
  placeholder: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 12,
    right: 12,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#e0e0e0',
    borderRadius: 8,
  },
})
