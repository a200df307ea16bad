import { EDGE_ZONE, type EdgeTouch } from './dragGeometry'

export type PageWay = 'LEFT' | 'RIGHT'

/** How long a row has to be held at a side, in milliseconds: at first, and for each further page. */
const FIRST = 500
const FURTHER = 1000

/** Turns pages while a dragged row is held at a side of the list. */
export class PageTurner {
  private way: PageWay | null = null
  private timer: ReturnType<typeof setTimeout> | undefined

  constructor(private readonly turn: (way: PageWay) => void) {}

  /** `dx` is the way of the finger: who lifts a row at the edge doesn't mean to turn the page. */
  follow(touch: EdgeTouch | null, dx: number): void {
    const way = findWay(touch, dx)
    if (way === this.way) return
    this.stop()
    this.way = way
    if (way) this.turnAfter(FIRST, way)
  }

  stop(): void {
    clearTimeout(this.timer)
    this.way = null
  }

  private turnAfter(time: number, way: PageWay): void {
    this.timer = setTimeout(() => {
      this.turnAfter(FURTHER, way)
      this.turn(way)
    }, time)
  }
}

function findWay(touch: EdgeTouch | null, dx: number): PageWay | null {
  if (touch?.direction === 'LEFT' && dx < -EDGE_ZONE / 2) return 'LEFT'
  if (touch?.direction === 'RIGHT' && dx > EDGE_ZONE / 2) return 'RIGHT'
  return null
}
