import { makeMutable } from 'react-native-reanimated'
import { Events } from '../../../../app/events'
import { isEqual } from '../../../../app/isEqual'
import { getArea } from '../../../../layout/drawing/getArea'
import type { Area } from '../../../../layout/drawing/types'
import { findMove, moveBranch, moveEnd } from '../../../../layout/engine/moveBranch'
import type { LayoutNode, Point } from '../../../../layout/engine/types'
import { absoluteToRelativePoints } from '../../../../layout/geometry/branchFrame'
import type { NodeModel } from '../../../../models/maps/NodeModel'
import { tellSteps } from '../../../../ui/canvas/tellSteps'
import type { FingerPlace, Grip, HeldGrip } from './grips'
import type { MapLayout } from './MapLayout'
import type { DragRules } from './useBranchDrag'

export type HeldBranch = { node: LayoutNode; grip: Grip }

/**
 * What a finger moves on the map. The box follows it on the animation thread; the line is bent here, and
 * steps are left out when that takes too long. React hears of the beginning and the end ("held").
 */
export class BranchDrag extends Events implements HeldGrip {
  readonly grips = makeMutable<Grip[]>([])
  readonly grip = makeMutable<Grip | null>(null)
  readonly travel = makeMutable<Point>({ x: 0, y: 0 })
  readonly finger = makeMutable<FingerPlace>({ x: 0, y: 0, from: { x: 0, y: 0 } })
  /** The line of the held branch, as it is now. */
  readonly line = makeMutable('')
  /** What the held branch would hang on if it were dropped now. */
  readonly target = makeMutable<Area | null>(null)
  readonly move: () => void

  held: HeldBranch | null = null
  private start: Point = { x: 0, y: 0 }

  constructor(
    private readonly layout: MapLayout,
    private readonly rules: DragRules,
  ) {
    super()
    this.move = tellSteps(this.travel, (by) => this.bend(by))
  }

  readonly lift = (grip: Grip, start: Point): void => {
    const node = this.layout.getNode(grip.id)
    if (!node?.parent) return
    this.held = { node, grip }
    this.start = start
    this.bend(this.travel.value)
    this.trigger('held')
  }

  /** The branch is looked up again: it may have gone, or hang elsewhere. */
  readonly drop = (by: Point | null): void => {
    const { held } = this
    if (!held) return
    this.held = null
    this.target.value = null
    const node = this.layout.getNode(held.grip.id)
    if (by && node?.parent) this.finish(node, held.grip, by)
    this.trigger('held')
  }

  private finish(node: LayoutNode, grip: Grip, by: Point): void {
    const { mayMove } = this.rules
    const { engine } = this.layout
    if (grip.bend !== undefined) {
      if (!mayMove(node, true)) return
      const points = this.getBends(node, grip.bend, by)
      engine.updateControlPoints(node.model as NodeModel, points)
      return
    }
    const move = this.findMove(node, by)
    const hasMoved = move !== null && mayMove(node, false)
    if (hasMoved) moveBranch(engine, node, move)
    // It may have gone back, or away to where it hangs now.
    const show = () => this.rules.show(grip.id)
    if (hasMoved) this.layout.once('drawn', show)
    else show()
  }

  private findMove(node: LayoutNode, by: Point) {
    const finger = { x: this.start.x + by.x, y: this.start.y + by.y }
    return findMove(this.layout.engine, node, { by, finger })
  }

  private showTarget(node: LayoutNode, by: Point): void {
    const move = this.findMove(node, by)
    const next = move?.kind === 'hang' ? getArea(this.layout.looks, move.on) : null
    // Each value that is written makes the animation thread draw.
    if (!isEqual(this.target.value, next)) this.target.value = next
  }

  private bend(by: Point): void {
    if (!this.held) return
    const { node, grip } = this.held
    const moved = { ...node }
    if (grip.bend === undefined) {
      Object.assign(moved, moveEnd(node, by))
      this.showTarget(node, by)
    } else {
      const points = this.getBends(node, grip.bend, by)
      // The branch as it would be with these points.
      moved.model = Object.create(node.model, { getControlPoints: { value: () => points } })
    }
    this.line.value = this.layout.looks.getMovedLine(moved)?.path ?? ''
  }

  /** The bends of the line with one of them moved, as they are stored. */
  private getBends(node: LayoutNode, index: number, by: Point): Point[] {
    const points = (this.layout.looks.getShape(node)?.guidePoints ?? []).map(({ x, y }, each) =>
      each === index ? { x: x + by.x, y: y + by.y } : { x, y },
    )
    return absoluteToRelativePoints(points[0], points[points.length - 1], points.slice(1, -1))
  }
}
