import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { ImagePreview } from './ImagePreview'

/** An arrow that is tied to nothing: the picture that was stored with it. */
export const BoardItemArrow = ({ item }: { item: ProjectBoardItemModel }) => (
  <ImagePreview item={item} />
)
