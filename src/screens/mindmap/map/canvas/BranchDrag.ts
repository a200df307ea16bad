import { makeMutable } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { Events } from '../../../../app/events'
import { findMove, moveBranch } from '../../../../layout/engine/moveBranch'
import type { LayoutNode, Point } from '../../../../layout/engine/types'
import { absoluteToRelativePoints } from '../../../../layout/geometry/branchFrame'
import type { NodeModel } from '../../../../models/maps/NodeModel'
import type { Grip, HeldGrip } from './grips'
import type { MapLayout } from './MapLayout'
import type { AskToMove } from './useBranchDrag'

export type HeldBranch = { node: LayoutNode; grip: Grip }

/**
 * What a finger moves on the map. The box follows it on the animation thread; the line is bent here, and
 * steps are left out when that takes too long. React hears of the beginning and the end ("held").
 */
export class BranchDrag extends Events implements HeldGrip {
  readonly grips = makeMutable<Grip[]>([])
  readonly grip = makeMutable<Grip | null>(null)
  readonly travel = makeMutable<Point>({ x: 0, y: 0 })
  /** The line of the held branch, as it is now. */
  readonly line = makeMutable('')
  readonly move: () => void

  held: HeldBranch | null = null
  private start: Point = { x: 0, y: 0 }

  constructor(
    private readonly layout: MapLayout,
    /** Asked at the drop: somebody may have taken the right away meanwhile. */
    private readonly mayMove: AskToMove,
  ) {
    super()
    const { travel } = this
    const isBending = makeMutable(false)
    const bend = (by: Point) => {
      isBending.value = false
      this.bend(by)
    }
    this.move = () => {
      'worklet'
      if (isBending.value) return
      isBending.value = true
      scheduleOnRN(bend, travel.value)
    }
  }

  readonly lift = (grip: Grip, start: Point): void => {
    const node = this.layout.getNode(grip.id)
    if (!node?.parent) return
    this.held = { node, grip }
    this.start = start
    this.bend({ x: 0, y: 0 })
    this.trigger('held')
  }

  /** The branch is looked up again: it may have gone, or hang elsewhere. */
  readonly drop = (by: Point, isDone: boolean): void => {
    const { held } = this
    if (!held) return
    this.held = null
    const node = this.layout.getNode(held.grip.id)
    if (isDone && node?.parent) this.finish(node, held.grip, by)
    this.trigger('held')
  }

  private finish(node: LayoutNode, grip: Grip, by: Point): void {
    const { mayMove } = this
    const { engine } = this.layout
    if (grip.bend !== undefined) {
      if (!mayMove(node, true)) return
      const points = this.getBends(node, grip.bend, by)
      engine.updateControlPoints(node.model as NodeModel, points)
      return
    }
    const finger = { x: this.start.x + by.x, y: this.start.y + by.y }
    const move = findMove(engine, node, { by, finger })
    if (move && mayMove(node, false)) moveBranch(engine, node, move)
  }

  private bend(by: Point): void {
    if (!this.held) return
    const { node, grip } = this.held
    const moved = { ...node }
    if (grip.bend === undefined) {
      moved.x += by.x
      moved.y += by.y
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
