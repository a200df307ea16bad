import type { Point } from '../../../src/models/attributeTypes'
import { isVisitor } from '../../access/readers'
import type { BranchRecord } from '../../entities/records'
import { indexes } from '../../store/indexes'
import type { Store } from '../../store/Store'

type Picture = { position?: Point | null } | null | undefined

/** How far from their parents branches may be put. Making room takes more the more there are. */
export const getVisitorsReach = (store: Store, paperId: string): number =>
  2000 + 200 * store.find(indexes.branchesOfPaper, paperId).length

/** What stands farther off already may stay there. */
function keepNear(place: Point, held: Point | null | undefined, reach: number): Point {
  const limit = (name: 'x' | 'y') => {
    const most = Math.max(reach, Math.abs(held?.[name] ?? 0))
    return Math.min(most, Math.max(-most, place[name]))
  }
  return { x: limit('x'), y: limit('y') }
}

/** What a visitor adds stands near what is there. */
export function keepNewNear(store: Store, branch: BranchRecord, userId: string): void {
  const { paperId, relative } = branch
  if (!relative || !isVisitor(store, 'PAPER_ITEM', branch, userId)) return
  branch.relative = keepNear(relative as Point, null, getVisitorsReach(store, paperId))
}

/**
 * Who only visits a map makes room for new branches: the others and their pictures stay together, and no line gets
 * another bend.
 */
export function keepTogether(held: BranchRecord, placed: BranchRecord, reach: number): void {
  placed.relative = keepNear(placed.relative as Point, held.relative as Point | null, reach)
  if (placed.controlPoints) placed.controlPoints = held.controlPoints ?? null
  const picture = placed.coverImage as Picture
  if (!picture?.position) return
  const heldPosition = (held.coverImage as Picture)?.position
  placed.coverImage = { ...picture, position: keepNear(picture.position, heldPosition, reach) }
}
