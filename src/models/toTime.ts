/** A stored time as a number; without one, a number that no comparison holds for. */
export const toTime = (time: string | null | undefined): number =>
  time ? new Date(time).getTime() : Number.NaN
