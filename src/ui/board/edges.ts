import type { PanMove } from '../sortable/PanResponders'

/** -1 is back, 1 is on. */
type Way = -1 | 0 | 1

export interface BoardSize {
  /** Of the window. */
  width: number
  height: number
  /** Whether several columns stand side by side. */
  isWide: boolean
  cardWidth: number
}

/** So near to a side of a wide window, its columns scroll on. */
const SIDE = 180
/** Who lifts a card there and takes it up or down doesn't mean to leave the column. */
const ASIDE = 24
/** Beyond this part of the window lies its edge, elsewhere. */
const EDGE = 0.78

/** Where the columns go under a card that is held at a side. */
export function findSideways({ moveX, dx }: PanMove, size: BoardSize): Way {
  const { width, cardWidth, isWide } = size
  if (Math.abs(dx) <= (isWide ? ASIDE : cardWidth / 4)) return 0
  if (isWide) return width - moveX < SIDE ? 1 : moveX < SIDE ? -1 : 0
  if (dx > 0) return moveX > EDGE * width ? 1 : 0
  return moveX < width - EDGE * width ? -1 : 0
}

/** Where a column goes under a card that is held at its top or bottom. `top` is that of the board. */
export function findUpOrDown({ moveY, dy }: PanMove, { height }: BoardSize, top: number): Way {
  if (dy < 0) return moveY < height - EDGE * height + top ? -1 : 0
  return dy > 0 && moveY > EDGE * height ? 1 : 0
}
