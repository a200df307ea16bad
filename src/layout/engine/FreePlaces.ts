import type { EntityManager } from '../../entities/EntityManager'
import type { PaperItemModel } from '../../models/maps/PaperItemModel'
import type { PaperModel } from '../../models/maps/PaperModel'
import { LayoutTypes } from '../../models/maps/paperLayout'
import { getBoxSize, locateBranch } from './locateBranch'
import type { Point, Size } from './types'

type Box = Point & Size

/** Boxes on a map that nobody lays out: they stay wherever they are put, also upon others. */
export const hasFreeBoxes = (paper: PaperModel): boolean =>
  paper.getLayoutType() === LayoutTypes.NONE && !paper.isOrganicTheme()

/** Between a branch and the one that it would have covered. */
const GAP = 10

/** The point of a branch is in the middle of the edge that leads away from its parent. */
const getBox = ({ x, y, width, height }: Box, isRight: boolean): Box => ({
  x: isRight ? x - width : x,
  y: y - height / 2,
  width,
  height,
})

const covers = (one: Box, other: Box): boolean =>
  one.x < other.x + other.width &&
  other.x < one.x + one.width &&
  one.y < other.y + other.height &&
  other.y < one.y + one.height

/** Knows what is free on a map with free boxes. On others, the layout makes room. */
export class FreePlaces {
  private readonly taken: Box[] = []
  private readonly isNeeded: boolean

  constructor(
    private readonly paper: PaperModel,
    private readonly entityManager: EntityManager,
    /** Branches that leave their place, with all that hangs on them. */
    leaving: readonly PaperItemModel[] = [],
  ) {
    this.isNeeded = hasFreeBoxes(paper)
    if (!this.isNeeded) return
    const items = entityManager.getCollection('PAPER_ITEM')
    const idea = items.getMainIdea(paper.id)
    if (!idea) return
    const { x, width, ...place } = locateBranch(idea, entityManager)
    this.taken.push(getBox({ ...place, x: x - width / 2, width }, false))
    const isShown = (item: PaperItemModel) =>
      item.isNode() && !leaving.includes(item) && !item.getParent(entityManager)?.isCollapsed()
    for (const item of items.getDescendants(idea, isShown)) {
      this.taken.push(getBox(locateBranch(item, entityManager), item.isRight()))
    }
  }

  /**
   * Where a branch goes with all that hangs on it, as seen from its parent: to the given place, or as far below
   * that as it takes to cover nothing. It comes first in the list, and each other one after its own parent.
   */
  find(branches: readonly PaperItemModel[], parent: PaperItemModel, at: Point): Point {
    if (!this.isNeeded) return at
    const boxes = this.getBoxes(branches, parent, at)
    let down = 0
    for (let isFree = false; !isFree; ) {
      const steps = boxes.flatMap((box) => {
        const moved = { ...box, y: box.y + down }
        const below = this.taken.filter((each) => covers(moved, each))
        return below.map((each) => each.y + each.height + GAP - moved.y)
      })
      isFree = steps.length === 0
      if (!isFree) down += Math.min(...steps)
    }
    this.taken.push(...boxes.map((box) => ({ ...box, y: box.y + down })))
    return { x: at.x, y: at.y + down }
  }

  private getBoxes(branches: readonly PaperItemModel[], parent: PaperItemModel, at: Point): Box[] {
    const start = locateBranch(parent, this.entityManager)
    const depth = Math.abs(start.depth) + 1
    // What hangs on a branch turns with it.
    const isTurned = branches[0]?.isRight() !== at.x > 0
    const places = new Map<string, Point & { depth: number }>()
    return branches.map((branch) => {
      const on = places.get(branch.getParentId() ?? '')
      const x = isTurned ? -branch.getX() : branch.getX()
      const place = on
        ? { x: on.x + x, y: on.y + branch.getY(), depth: on.depth + 1 }
        : { x: start.x + at.x, y: start.y + at.y, depth }
      places.set(branch.id, place)
      const side = at.x > 0 ? place.depth : -place.depth
      const size = getBoxSize(branch, side, this.paper, this.entityManager)
      return getBox({ ...place, ...size }, on ? x > 0 : at.x > 0)
    })
  }
}
