/** Runs at the first call. Further ones are dropped until none has come for the whole time. */
export function leadingDebounce<Args extends unknown[]>(
  run: (...args: Args) => void,
  wait: number,
): (...args: Args) => void {
  let last = Number.NEGATIVE_INFINITY
  return (...args) => {
    const now = performance.now()
    const isFirst = now - last >= wait
    last = now
    if (!isFirst) return
    run(...args)
    // What is pressed meanwhile is heard only now.
    last = performance.now()
  }
}
