import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { ImagePreview } from './ImagePreview'

/** A drawn shape: the picture that was stored with it. */
export const BoardItemShape = ({ item }: { item: ProjectBoardItemModel }) => (
  <ImagePreview item={item} />
)
