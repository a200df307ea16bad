type Callback = () => void
type Timer = { callback: Callback; delay: number; repeats: boolean }

/** The device's timer service: it counts milliseconds down and then calls `fire` with the same id. */
export interface Countdowns {
  start(id: number, delay: number): void
  stop(id: number): void
}

/** Whoever clears a timer that is older than these functions must not hit one of theirs. */
const FIRST_ID = 1_000_000

/** Whole milliseconds; what is no number ends at once. */
const toDelay = (delay: unknown): number =>
  Number.isFinite(delay) ? Math.max(0, Math.round(delay as number)) : 0

/** Timer functions over a service that only counts down. Ids of both kinds are never the same. */
export function createTimers(countdowns: Countdowns) {
  const timers = new Map<number, Timer>()
  let lastId = FIRST_ID

  const start = (callback: Callback, delay: unknown, repeats: boolean): number => {
    lastId += 1
    const timer = { callback, delay: toDelay(delay), repeats }
    timers.set(lastId, timer)
    countdowns.start(lastId, timer.delay)
    return lastId
  }
  const clear = (id: number, repeats: boolean): void => {
    if (timers.get(id)?.repeats !== repeats) return
    timers.delete(id)
    countdowns.stop(id)
  }

  return {
    fire(id: number): void {
      const timer = timers.get(id)
      if (!timer) return
      if (timer.repeats) countdowns.start(id, timer.delay)
      else timers.delete(id)
      timer.callback()
    },
    setTimeout: (callback: Callback, delay?: unknown) => start(callback, delay, false),
    setInterval: (callback: Callback, delay?: unknown) => start(callback, delay, true),
    clearTimeout: (id: number) => clear(id, false),
    clearInterval: (id: number) => clear(id, true),
  }
}
