import { memo, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { createLogger } from './createLogger'
import type { CellType, DragStart, KeyExtractor, SectionModel, StartDrag } from './types'

interface HeaderInfo {
  section: SectionModel
  columnIndex: number
  /** The section's position in the column. */
  index: number
  activeCellType: CellType | null
  activeItemId: string | null
  keyExtractor?: KeyExtractor
}

export interface HeaderProps extends HeaderInfo {
  isDraggable: boolean
  isShadow: boolean
  setDraggable: (start: StartDrag) => void
}

interface SectionHeaderProps extends HeaderInfo {
  renderSectionHeader: (header: HeaderProps) => ReactNode
  setDraggable: (start: DragStart) => void
}

const logger = createLogger('SectionHeader')

/** The header of a section, which its owner draws. Its slot is blank while it is dragged. */
export const SectionHeader = memo(function SectionHeader({
  renderSectionHeader,
  setDraggable,
  ...info
}: SectionHeaderProps) {
  const { section, index, columnIndex, activeItemId, keyExtractor } = info
  const itemId = keyExtractor?.(section as never) ?? section.item?.id ?? ''
  const isShadow = activeItemId !== null && activeItemId === itemId
  const start = ({ event, offsetX = 0, offsetY = 0 }: StartDrag) => {
    logger.logPressEvent({ component: 'Item', event, index, itemId })
    const draggable = <>{renderSectionHeader({ ...header, isDraggable: true })}</>
    const place = { columnIndex, sectionIndex: null, itemIndex: index }
    setDraggable({ ...place, itemId, draggable, event, offsetX, offsetY })
  }
  const header: HeaderProps = { ...info, isDraggable: false, isShadow, setDraggable: start }
  return <View style={isShadow && styles.hidden}>{renderSectionHeader(header)}</View>
})

const styles = StyleSheet.create({ hidden: { opacity: 0 } })
