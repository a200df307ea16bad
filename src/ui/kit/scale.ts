/** The length that a designed length has on this screen. So far that is the same on all. */
export function scale(length: number): number {
  return length
}
