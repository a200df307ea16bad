import { UserPresence } from '../models/people/UserPresence'

const PERIOD = UserPresence.INACTIVE_TIMEOUTS_IN_MINUTES.OFFLINE * 60 * 1000

/** Says again and again that the user is there: others see them as offline when it stops. */
export class PresenceHeartbeat {
  private timer: ReturnType<typeof setInterval> | null = null

  constructor(private readonly updateUserLastActiveAt: () => void) {}

  /** Says it now, and from now on. */
  start(): void {
    this.stop()
    this.timer = setInterval(this.updateUserLastActiveAt, PERIOD)
    this.updateUserLastActiveAt()
  }

  stop(): void {
    if (this.timer) clearInterval(this.timer)
    this.timer = null
  }
}
