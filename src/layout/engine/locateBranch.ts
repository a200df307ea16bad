import type { EntityManager } from '../../entities/EntityManager'
import { getPath } from '../../models/maps/branchTree'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import type { PaperModel } from '../../models/maps/PaperModel'
import { getBoxHeight, getBoxWidth } from '../text/boxSizes'
import { measureBoxText } from '../text/processRichText'
import { MIN_HEIGHT_WITH_REFERENCED_ENTITY, MIN_WIDTH_WITH_REFERENCED_ENTITY } from './nodeSize'
import type { Point, Size } from './types'

const NO_PICTURE = { align: '', width: 0, height: 0 } as const

/** Of the box that a branch has, or would have, at a depth. No map has to be drawn for it. */
export function getBoxSize(
  model: PaperItemModel,
  depth: number,
  paper: PaperModel,
  entityManager: EntityManager,
): Size {
  // Texts without a font get that of their depth.
  model.depth = depth
  const width = getBoxWidth(model, paper, depth)
  const { boxHeight } = measureBoxText(paper, { model, depth }, NO_PICTURE, entityManager)
  const height = boxHeight ?? getBoxHeight(model)
  if (model.hasReferencedEntity()) {
    return {
      width: Math.max(width, MIN_WIDTH_WITH_REFERENCED_ENTITY),
      height: Math.max(height, MIN_HEIGHT_WITH_REFERENCED_ENTITY),
    }
  }
  // How high a picture makes the box is known only where it has been loaded.
  return {
    width,
    height: model.isCoverImageAligned() ? Math.max(height, model.getHeight()) : height,
  }
}

export type LocatedBranch = Point & Size & { depth: number }

/**
 * The box of a branch by what is stored, whether its map has been drawn or not. Layouts may have shifted it on
 * maps that make room.
 */
export function locateBranch(item: PaperItemModel, entityManager: EntityManager): LocatedBranch {
  const depth = item.calculateDepth(entityManager, true)
  const paper = item.getPaper(entityManager)
  const size = paper ? getBoxSize(item, depth, paper, entityManager) : { width: 0, height: 0 }
  const path = getPath(item, entityManager)
  const x = path.reduce((sum, each) => sum + each.getX(), 0)
  const y = path.reduce((sum, each) => sum + each.getY(), 0)
  return { ...size, depth, x, y }
}
