import { isEqual } from '../../basics/isEqual'

/** The value from before where the new one is the same, so that views see that nothing has changed. */
export const keepEqual = <Value>(before: NoInfer<Value> | undefined, now: Value): Value =>
  before !== undefined && isEqual(before, now) ? before : now
