import type { LayoutNode } from '../engine/types'
import type { BranchShape } from '../geometry/BranchShape'
import type { PictureLook } from './types'

/** The cover image beside the line of a branch that has no box. */
export function drawPicture({ model }: LayoutNode, shape: BranchShape): PictureLook | null {
  const url = model.getCoverImageLargeUrl()
  if (!shape.imageBounds || !url) return null
  const { x, y, width, height } = shape.imageBounds
  return { x, y, width, height, url, aspect: 'xMidYMid meet' }
}
