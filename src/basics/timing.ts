/** An operation that runs later, at most once for a burst of calls. */
interface Delayed<Args extends unknown[]> {
  (...args: Args): void
  /** Forgets the call that is waiting, if any. */
  cancel(): void
}

function delay<Args extends unknown[]>(
  run: (...args: Args) => void,
  ms: number,
  restartsAtEachCall: boolean,
): Delayed<Args> {
  let timer: ReturnType<typeof setTimeout> | null = null
  let latest: Args
  const cancel = () => {
    if (timer !== null) clearTimeout(timer)
    timer = null
  }
  const call = (...args: Args) => {
    latest = args
    if (restartsAtEachCall) cancel()
    timer ??= setTimeout(() => {
      timer = null
      run(...latest)
    }, ms)
  }
  return Object.assign(call, { cancel })
}

/** Runs `ms` after the last call of a burst, with that call's arguments. */
export const debounce = <Args extends unknown[]>(run: (...args: Args) => void, ms: number) =>
  delay(run, ms, true)

/** Runs `ms` after the first call of a burst, with the last call's arguments. */
export const throttle = <Args extends unknown[]>(run: (...args: Args) => void, ms: number) =>
  delay(run, ms, false)

/** Runs at once, then at most once in `ms`, with the last call's arguments. */
export function limitRate<Args extends unknown[]>(
  run: (...args: Args) => void,
  ms: number,
): Delayed<Args> {
  let timer: ReturnType<typeof setTimeout> | null = null
  let waiting: Args | null = null
  const cancel = () => {
    if (timer !== null) clearTimeout(timer)
    timer = waiting = null
  }
  const call = (...args: Args) => {
    if (timer !== null) {
      waiting = args
      return
    }
    run(...args)
    timer = setTimeout(() => {
      const next = waiting
      timer = waiting = null
      if (next) call(...next)
    }, ms)
  }
  return Object.assign(call, { cancel })
}
