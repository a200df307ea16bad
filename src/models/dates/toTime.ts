/** A stored time as a number; without one, a number that no comparison holds for. */
export const toTime = (time: string | null | undefined): number =>
  time ? Date.parse(time) : Number.NaN
