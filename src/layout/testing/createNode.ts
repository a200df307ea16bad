import type { PaperItemAttributes } from '../../models/maps/branchAttributes'
import { IdeaModel } from '../../models/maps/IdeaModel'
import { NodeModel } from '../../models/maps/NodeModel'
import { createNode } from '../engine/createNode'
import type { LayoutNode } from '../engine/types'

type Item = Partial<PaperItemAttributes>

/** A central idea of 200 × 80 in the middle of the map, without a mind map around it. */
export function createIdea(): LayoutNode {
  const node = createNode(new IdeaModel({ paperId: 'map' }), 0, undefined)
  const place = { x: 500, y: 500, storedX: 500, storedY: 500 }
  return Object.assign(node, { text: 'Text', width: 200, height: 80, ...place })
}

/** Hangs a box of 130 × 42 on another node. With the box shape "none" the item is a line. */
export function addBranch(parent: LayoutNode, place: Partial<LayoutNode>, item?: Item): LayoutNode {
  const model = new NodeModel({ paperId: 'map', boxShape: 'rounded', ...item })
  const { x = parent.x, y = parent.y } = place
  const node = createNode(model, parent.depth + (x > parent.x ? 1 : -1), parent)
  const stored = { storedX: x - parent.x, storedY: y - parent.y }
  Object.assign(node, { text: 'Text', width: 130, height: 42, ...stored, ...place, x, y })
  parent.children.push(node)
  return node
}
