import type { Clock } from './context'

/** The longest time that timers can wait. */
const MAX_WAIT = 2 ** 31 - 1

const RETRY_DELAY = 60_000

/**
 * Does the work that falls due at some time. What there is to do stands in the data alone, so that
 * nothing is lost with a restart.
 */
export class Alarm {
  private timer: ReturnType<typeof setTimeout> | undefined

  private next = Number.POSITIVE_INFINITY

  private isStopped = false

  /** `work` does what is due and gives the time of the next. */
  constructor(
    private readonly clock: Clock,
    private readonly work: () => number,
    private readonly log: (line: string) => void,
  ) {}

  run(): void {
    this.next = Number.POSITIVE_INFINITY
    this.setFor(this.doWork())
  }

  /** Has the work done at this time at the latest. */
  setFor(time: number): void {
    if (this.isStopped || !(time < this.next)) return
    clearTimeout(this.timer)
    this.next = time
    const wait = Math.min(Math.max(0, time - this.clock.now()), MAX_WAIT)
    this.timer = setTimeout(() => this.run(), wait)
    this.timer.unref()
  }

  stop(): void {
    this.isStopped = true
    clearTimeout(this.timer)
  }

  private doWork(): number {
    try {
      return this.work()
    } catch (error) {
      this.log(`ALARM: ${error}`)
      return this.clock.now() + RETRY_DELAY
    }
  }
}
