import { useEffect, useMemo, useRef } from 'react'
import { isWithin } from '../../../../layout/engine/layoutTree'
import type { LayoutNode } from '../../../../layout/engine/types'
import { useHeld } from '../../../../ui/canvas/useHeld'
import { BranchDrag, type LiftedBranch } from './BranchDrag'
import type { MapLayout } from './MapLayout'

export interface DragRules {
  /**
   * Whether the user may do with the branch what a drop means; tells the user why not. Asked at the drop:
   * somebody may have taken the right away meanwhile.
   */
  mayMove: (node: LayoutNode, isBend: boolean) => boolean
  /** Leads to where the branch is now. */
  show: (id: string) => void
}

/** Lets a finger move branches. Gives what it holds. */
export function useBranchDrag(
  layout: MapLayout,
  rules: DragRules,
): [drag: BranchDrag, held: LiftedBranch | null] {
  const latest = useRef(rules)
  useEffect(() => {
    latest.current = rules
  })
  const drag = useMemo(() => new BranchDrag(layout, latest), [layout])
  return [drag, useHeld(drag)]
}

/** A branch that is moved takes along what hangs on it. One whose line is bent stays. */
export function isHeld(node: LayoutNode, held: LiftedBranch | null): boolean {
  if (!held) return false
  return held.grip.bend === undefined ? isWithin(node, held.node) : node === held.node
}
