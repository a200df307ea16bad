import type { Clock } from './context'

/** Timers stand still while the machine sleeps, so the clock is looked at again before long. */
const LONGEST_WAIT = 60_000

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
    this.next = time
    this.wait()
  }

  stop(): void {
    this.isStopped = true
    clearTimeout(this.timer)
  }

  private wait(): void {
    clearTimeout(this.timer)
    const left = this.next - this.clock.now()
    const look = () => (this.clock.now() < this.next ? this.wait() : this.run())
    this.timer = setTimeout(look, Math.min(Math.max(0, left), LONGEST_WAIT))
    this.timer.unref()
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
