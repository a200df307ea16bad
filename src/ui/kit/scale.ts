/** The length that a designed length has on this screen. Every widget sizes itself through it. */
export function scale(length: number): number {
  return length
}
