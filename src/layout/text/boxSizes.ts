import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import type { PaperModel } from '../../models/maps/PaperModel'
import { getWidthClass } from '../engine/nodeSize'

/** In pixels by size class. "user-w" and "user-h" aren't here: they stand for the item's own size. */
const BRANCH_SIZES = {
  'auto-w': 225,
  'small-w': 130,
  'medium-w': 225,
  'large-w': 320,
  'auto-h': 320,
  'small-h': 57,
  'medium-h': 130,
  'large-h': 225,
}

const CENTRAL_IDEA_SIZES: typeof BRANCH_SIZES = {
  'auto-w': 200,
  'small-w': 200,
  'medium-w': 300,
  'large-w': 400,
  'auto-h': 400,
  'small-h': 100,
  'medium-h': 200,
  'large-h': 300,
}

function getClassSize(item: PaperItemModel, sizeClass: string): number | undefined {
  const sizes = item.isMainIdea() ? CENTRAL_IDEA_SIZES : BRANCH_SIZES
  return (sizes as Partial<Record<string, number>>)[sizeClass]
}

export function getBoxWidth(item: PaperItemModel, paper: PaperModel, depth: number): number {
  const sizeClass = item.isMainIdea() ? item.getNodeWidth() : getWidthClass(item, paper, depth)
  return getClassSize(item, sizeClass || 'auto-w') ?? item.getWidth()
}

/** A box with a picture inside is always as high as its content. */
export const getHeightClass = (item: PaperItemModel): string =>
  (item.isCoverImageAligned() ? null : item.getNodeHeight()) || 'auto-h'

/** How high a box can get. */
export const getBoxHeight = (item: PaperItemModel): number =>
  getClassSize(item, getHeightClass(item)) ?? item.getHeight()
