import { REST_TIME } from './useRestingPage'

/** Longer than pages go on after a device was turned. */
const LOST_TIME = 1000

/** Whether the pages are on their way, and whether they still know where to. */
export class PageMotion {
  private scrolledAt = Number.NEGATIVE_INFINITY
  private lostAt = Number.NEGATIVE_INFINITY
  private contentWidth = 0

  get isGoing(): boolean {
    return performance.now() - this.scrolledAt < REST_TIME
  }

  /** What was on its way when the device was turned ends anywhere. */
  get isLost(): boolean {
    return performance.now() - this.lostAt < LOST_TIME
  }

  scroll(): void {
    this.scrolledAt = performance.now()
  }

  resize(contentWidth: number): void {
    if (contentWidth !== this.contentWidth && this.isGoing) this.lostAt = performance.now()
    this.contentWidth = contentWidth
  }
}
