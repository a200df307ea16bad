import { type ComponentType, memo } from 'react'
import type { CanvasNode } from '../../../models/whiteboards/createLayout'
import type { ProjectBoardItemModel } from '../../../models/whiteboards/ProjectBoardItemModel'
import type { ProjectBoardItemType } from '../../../models/whiteboards/whiteboardItemAttributes'
import { useForceRender } from '../../../ui/base/useForceRender'
import { BoardCollectionAttachment } from './BoardCollectionAttachment'
import { BoardCollectionImage } from './BoardCollectionImage'
import { BoardCollectionNote } from './BoardCollectionNote'
import { BoardCollectionSection } from './BoardCollectionSection'
import { BoardItemAnnotation } from './BoardItemAnnotation'
import { BoardItemArrow } from './BoardItemArrow'
import { BoardItemAttachment } from './BoardItemAttachment'
import { BoardItemDocument } from './BoardItemDocument'
import { BoardItemFlowchart } from './BoardItemFlowchart'
import { BoardItemImage } from './BoardItemImage'
import { BoardItemLinkedArrow } from './BoardItemLinkedArrow'
import { BoardItemLinkedBoard } from './BoardItemLinkedBoard'
import { BoardItemList } from './BoardItemList'
import { BoardItemNote } from './BoardItemNote'
import { BoardItemShape } from './BoardItemShape'
import { BoardItemSketch } from './BoardItemSketch'
import { BoardItemText } from './BoardItemText'

type Renderer = ComponentType<{ item: ProjectBoardItemModel }>

type Renderers = Partial<Record<ProjectBoardItemType, Renderer>>

const collections: Renderers = {
  image: BoardCollectionImage,
  note: BoardCollectionNote,
  attachment: BoardCollectionAttachment,
  link: BoardCollectionAttachment,
}

const renderers: Renderers = {
  section: BoardCollectionSection,
  image: BoardItemImage,
  note: BoardItemNote,
  attachment: BoardItemAttachment,
  link: BoardItemAttachment,
  text: BoardItemText,
  list: BoardItemList,
  flowchart: BoardItemFlowchart,
  shape: BoardItemShape,
  arrow: BoardItemArrow,
  sketch: BoardItemSketch,
  annotation: BoardItemAnnotation,
  project: BoardItemLinkedBoard,
  paper: BoardItemLinkedBoard,
  project_board: BoardItemLinkedBoard,
  document: BoardItemDocument,
}

/** Draws an item of any kind, as large as its node. A section draws its ground; what it holds lies above. */
export const BoardItemFactory = memo(({ node }: { node: CanvasNode }) => {
  const { model: item } = node
  useForceRender(item, 'change:type change:group change:data')
  const type = item.getType()
  const { start, end } = item.getArrowNodes()
  if (type === 'arrow' && (start || end)) {
    return <BoardItemLinkedArrow node={node} />
  }
  // Entries of lists have none: their list draws them.
  const Renderer = (item.isGroup() && collections[type]) || renderers[type]
  return Renderer ? <Renderer item={item} /> : null
})
