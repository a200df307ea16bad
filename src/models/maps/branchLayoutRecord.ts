import type { Point } from '../attributeTypes'
import type { PaperItemModel } from './PaperItemModel'

/** Where a branch stands, as the other members are told when a mind map is laid out anew. */
export type BranchLayoutRecord = {
  paperItemId: string
  relative: Point
  controlPoints: Point[] | null
  coverImage?: { position: Point | null; rotation: number | null }
}

/** There is nothing to tell of a branch that never had a place. */
export function createSyncPatch(branch: PaperItemModel): BranchLayoutRecord | null {
  const relative = branch.get('relative')
  if (!relative) return null
  const record: BranchLayoutRecord = {
    paperItemId: branch.id,
    relative: { x: relative.x, y: relative.y },
    controlPoints: branch.get('controlPoints') ?? null,
  }
  if (branch.hasCoverImage()) {
    const { position, rotation } = branch.get('coverImage') ?? {}
    record.coverImage = { position: position ?? null, rotation: rotation || null }
  }
  return record
}
