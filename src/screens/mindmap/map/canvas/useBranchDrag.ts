import { useEffect, useMemo, useRef, useSyncExternalStore } from 'react'
import { isWithin } from '../../../../layout/engine/layoutTree'
import type { LayoutNode } from '../../../../layout/engine/types'
import { BranchDrag, type HeldBranch } from './BranchDrag'
import type { MapLayout } from './MapLayout'

/** Whether the user may do with the branch what a drop means; tells the user why not. */
export type AskToMove = (node: LayoutNode, isBend: boolean) => boolean

/** Lets a finger move branches. Gives what it holds. */
export function useBranchDrag(
  layout: MapLayout,
  mayMove: AskToMove,
): [drag: BranchDrag, held: HeldBranch | null] {
  const latest = useRef(mayMove)
  useEffect(() => {
    latest.current = mayMove
  })
  const drag = useMemo(
    () => new BranchDrag(layout, (node, isBend) => latest.current(node, isBend)),
    [layout],
  )
  const held = useSyncExternalStore(
    (redraw) => {
      drag.on('held', redraw)
      return () => drag.off('held', redraw)
    },
    () => drag.held,
  )
  return [drag, held]
}

/** A branch that is moved takes along what hangs on it. One whose line is bent stays. */
export function isHeld(node: LayoutNode, held: HeldBranch | null): boolean {
  if (!held || held.grip.bend !== undefined) return node === held?.node
  return isWithin(node, held.node)
}
