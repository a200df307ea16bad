import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { Actions } from './Actions'
import { StatusView } from './StatusView'

/** What stands on the edges of most items. */
export const ItemMeta = ({ item }: { item: ProjectBoardItemModel }) => (
  <>
    <Actions item={item} />
    <StatusView item={item} />
  </>
)
