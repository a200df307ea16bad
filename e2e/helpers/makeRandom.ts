/** A whole number from 0 up to, not including, the one given. */
export type Random = (below: number) => number

/** The same numbers for the same seed. */
export function makeRandom(seed: number): Random {
  let state = seed + 1
  return (below) => {
    state = (state * 48271) % 2147483647
    return state % below
  }
}
