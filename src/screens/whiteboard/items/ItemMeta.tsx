import { StyleSheet } from 'react-native'
import { BoardColours } from '../../../models/whiteboards/boardColours'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { useForceRender } from '../../../ui/base/useForceRender'
import { WrapperIcon } from '../../../ui/icons/WrapperIcon'
import { Actions } from './Actions'

/** What stands on the edges of most items. */
export const ItemMeta = ({ item }: { item: ProjectBoardItemModel }) => (
  <>
    <Actions item={item} />
    <StatusView item={item} />
  </>
)

/** Marks what can't be moved, above the item's corner. */
function StatusView({ item }: { item: ProjectBoardItemModel }) {
  useForceRender(item, 'change:locked change:pinned')
  const look = { color: BoardColours.redTintColor, style: styles.badge }
  if (item.isLocked()) return <WrapperIcon name="locked" size={26} {...look} />
  return item.isPinned() ? <WrapperIcon name="pin" size={34} {...look} /> : null
}

const styles = StyleSheet.create({ badge: { position: 'absolute', right: 0, top: -28 } })
