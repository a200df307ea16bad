type Callback = () => void
type Timer = { callback: Callback; delay: number; repeats: boolean }

/** Counts down in the device's timer service and then calls `fire` with the same id. */
type StartCountdown = (id: number, delay: number) => void

/** Whoever clears a timer that is older than these functions must not hit one of theirs. */
const FIRST_ID = 1_000_000

/** Timer functions over a service that only counts down. Ids of both kinds are never the same. */
export function createTimers(startCountdown: StartCountdown) {
  const timers = new Map<number, Timer>()
  let lastId = FIRST_ID

  const start = (callback: Callback, delay: unknown, repeats: boolean): number => {
    lastId += 1
    const timer = { callback, delay: Number.isInteger(delay) ? (delay as number) : 0, repeats }
    timers.set(lastId, timer)
    startCountdown(lastId, timer.delay)
    return lastId
  }
  const clear = (id: number, repeats: boolean): void => {
    if (timers.get(id)?.repeats === repeats) timers.delete(id)
  }

  return {
    fire(id: number): void {
      const timer = timers.get(id)
      if (!timer) return
      if (timer.repeats) startCountdown(id, timer.delay)
      else timers.delete(id)
      timer.callback()
    },
    setTimeout: (callback: Callback, delay?: unknown) => start(callback, delay, false),
    setInterval: (callback: Callback, delay?: unknown) => start(callback, delay, true),
    clearTimeout: (id: number) => clear(id, false),
    clearInterval: (id: number) => clear(id, true),
  }
}
