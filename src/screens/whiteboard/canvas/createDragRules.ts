import type { EntityManager } from '../../../entities/EntityManager'
import type { Translate } from '../../../i18n/lookup'
import type { Point } from '../../../models/attributeTypes'
import type { CanvasNode } from '../../../models/whiteboards/createLayout'
import { findDrop, moveItem } from '../../../models/whiteboards/dropItem'
import { findDropTarget } from '../../../models/whiteboards/findDropTarget'
import { createCollection } from '../../../models/whiteboards/itemCollections'
import { showAlert } from '../../../platform/alerts'
import { mayEditItem } from '../../../ui/rights/whiteboardRights'
import type { DropTargets } from './DropTargets'
import type { DragRules } from './ItemDrag'
import { resize } from './resize'
import type { WhiteboardLayout } from './WhiteboardLayout'

interface Surroundings {
  entityManager: EntityManager
  layout: WhiteboardLayout
  drops: DropTargets
  t: Translate
}

const shift = (node: CanvasNode, { x, y }: Point): CanvasNode => ({
  ...node,
  x: node.x + x,
  y: node.y + y,
})

/** What dragging does on a whiteboard. */
export function createDragRules({ entityManager, layout, drops, t }: Surroundings): DragRules {
  const refuse = () =>
    showAlert({
      title: t('Warning!'),
      message: t(
        'You cannot move a section on top of whiteboard elements. To add elements to a section, please drag and drop them into a section.',
      ),
      buttons: [{ text: t('OK') }],
    })
  const items = entityManager.getCollection('PROJECT_BOARD_ITEM')
  /** While something is held, the layout still shows what others have deleted or put elsewhere. */
  const isStanding = ({ id, model }: CanvasNode): boolean => !!items.get(id) && !model.getParentId()
  const findTarget = (node: CanvasNode) => findDropTarget(node, layout.nodes, isStanding)
  const drop = (node: CanvasNode): void => {
    const { model } = node
    const found = findDrop(node, findTarget(node), layout.nodes.filter(isStanding))
    if (found.kind === 'move') moveItem(model, found, entityManager)
    else if (found.kind === 'collect') {
      const { type, position, on } = found
      const place = { projectBoardId: model.getProjectBoardId(), position }
      createCollection(type, place, [model, on], entityManager)
    } else refuse()
  }
  return {
    getNode: (id) => layout.getNode(id),
    onMove: ({ node, isCorner }, by) => {
      if (isCorner) return
      const moved = shift(node, by)
      drops.setOver(findTarget(moved)?.id ?? null)
      layout.follow(moved)
    },
    onDrop: ({ node, isCorner }, by) => {
      drops.setOver(null)
      layout.follow(node)
      const { model } = node
      // Somebody may have deleted it meanwhile, locked it, or taken the right away.
      const isFree = isCorner ? model.isDimensionsEditable() : model.isPositionEditable()
      if (!by || !items.get(node.id) || !isFree) return
      if (!mayEditItem(model, 'edit', { entityManager, t })) return
      if (isCorner) {
        model.setDimensions(entityManager, resize(node, by, model.isProportionsLocked()))
      } else drop(shift(node, by))
      // Else it would be seen at its old place first.
      layout.layOut(node)
    },
  }
}
