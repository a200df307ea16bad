import { makeMutable } from 'react-native-reanimated'
import { Events } from '../../../app/events'
import type { Point } from '../../../layout/engine/types'
import type { CanvasNode } from '../../../models/whiteboards/createLayout'
import { tellSteps } from '../../../ui/canvas/tellSteps'

/** The place of an item under a finger, or the point by which it is made larger. */
export interface ItemGrip {
  id: string
  isCorner: boolean
  /** It can't be moved. */
  isFixed: boolean
  left: number
  top: number
  right: number
  bottom: number
}

interface HeldItem {
  node: CanvasNode
  isCorner: boolean
}

/** What the canvas does while an item is moved, and when it is let go. */
export interface DragRules {
  getNode: (id: string) => CanvasNode | null
  onMove: (held: HeldItem, by: Point) => void
  /** Without `by`, it goes back to where it was. */
  onDrop: (held: HeldItem, by: Point | null) => void
}

/**
 * What a finger moves on a whiteboard. It follows on the animation thread; React hears of the beginning
 * and the end ("held"), and the steps between are told one at a time.
 */
export class ItemDrag extends Events {
  /** The upper ones last. */
  readonly grips = makeMutable<ItemGrip[]>([])
  readonly grip = makeMutable<ItemGrip | null>(null)
  /** How far it has been moved, in units of the canvas. */
  readonly travel = makeMutable<Point>({ x: 0, y: 0 })
  readonly move: () => void
  held: HeldItem | null = null

  constructor(private readonly rules: DragRules) {
    super()
    this.move = tellSteps(this.travel, (by) => {
      if (this.held) this.rules.onMove(this.held, by)
    })
  }

  readonly lift = (id: string, isCorner: boolean): void => {
    const node = this.rules.getNode(id)
    if (!node) return
    this.held = { node, isCorner }
    this.trigger('held')
  }

  /** Without `by`, or without having been moved, it goes back to where it was. */
  readonly drop = (by: Point | null): void => {
    const { held } = this
    if (!held) return
    this.held = null
    this.rules.onDrop(held, by && (by.x !== 0 || by.y !== 0) ? by : null)
    this.trigger('held')
  }
}
