import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import { BoardItemEditor } from './BoardItemEditor'
import { EditorSheet } from './EditorSheet'

interface BoardItemEditorModalProps {
  /** Null while nothing is edited. */
  item: ProjectBoardItemModel | null
  onClose: () => void
}

/** Rises over the whiteboard to edit what an item holds. */
export const BoardItemEditorModal = ({ item, onClose }: BoardItemEditorModalProps) => (
  <EditorSheet isOpen={item !== null}>
    {item && <BoardItemEditor key={item.id} item={item} onClose={onClose} />}
  </EditorSheet>
)
