import type { Size } from '../../../layout/engine/types'
import type { Bounds } from '../../../models/attributeTypes'
import type { CanvasCamera } from '../../../ui/canvas/CanvasCamera'
import type { Place } from '../../../ui/canvas/camera'
import { getToolsHeight } from '../panels/QuickActionsSheet'
import { findKept } from './findKept'

type Item = Bounds & { id: string }

/** Kept free around what stays in view, in pixels. */
const EDGE = 16

/** How many times as wide even a tablet becomes that is nearly square. */
const LEAST = 1.2

/** One side grows as the other shrinks. Whoever pulls at a window's edge does it little by little. */
function isTurn(before: Size, { width, height }: Size): boolean {
  const [wider, higher] = [width / before.width, height / before.height]
  return wider > 1 ? wider > LEAST && higher < 1 : wider < 1 / LEAST && higher > 1
}

const isSame = (one: Place, other: Place): boolean =>
  one.x === other.x && one.y === other.y && one.zoom === other.zoom

/** The view of a whiteboard on a phone that is turned: what was seen stays in it, as far as it has room. */
export class TurnedView {
  private size: Size = { width: 0, height: 0 }
  /** Where one stood before the last turn, and after it. */
  private last: { width: number; selectedId: string | null; from: Place; to: Place } | null = null

  constructor(private readonly canvas: CanvasCamera) {}

  resize({ width, height }: Size, items: readonly Item[], selectedId: string | null): void {
    const { canvas, size: before } = this
    const size = { width, height }
    const [seen, from] = [canvas.getSeen(), canvas.getPlace()]
    canvas.resize(size)
    // Under another screen it has none.
    if (width === 0) return
    // A keyboard takes only some of the height.
    const whole = width === before.width ? Math.max(height, before.height) : height
    this.size = { width, height: whole }
    // A panel that now stands elsewhere may lead to the selected item by itself.
    if (!isTurn(before, this.size) || canvas.isGliding()) return
    const selected = items.find(({ id }) => id === selectedId)
    // Its tools would cover what is newly selected there.
    const isNew = selectedId !== null && selectedId !== this.last?.selectedId
    const to = (!isNew && this.goBack(size, from)) || this.keep(size, { items, seen, selected })
    this.last = { width: before.width, selectedId, from, to }
  }

  /** To where one stood before a turn, if one has stayed there since. */
  private goBack(size: Size, from: Place): Place | null {
    const { canvas, last } = this
    if (last?.width !== size.width || !isSame(last.to, from)) return null
    canvas.go(last.from, false)
    return last.from
  }

  private keep(
    size: Size,
    before: { items: readonly Item[]; seen: Bounds; selected?: Item },
  ): Place {
    const { canvas } = this
    const { zoom } = canvas.getPlace()
    // The tools of the selected item float over the board.
    const covered = before.selected ? getToolsHeight(size) : 0
    const free = (length: number) => (length - 2 * EDGE) / zoom
    const room = { width: free(size.width), height: free(size.height - covered) }
    const kept = findKept({ ...before, room })
    if (!kept) return canvas.getPlace()
    const height = kept.height + covered / zoom
    return canvas.bringIntoView({ ...kept, height }, false, { edge: EDGE })
  }
}
