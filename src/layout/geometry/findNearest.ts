/** The first of the nearest; null when all are infinitely far. */
export function findNearest<T>(items: readonly T[], getDistance: (item: T) => number): T | null {
  let found: T | null = null
  let nearest = Number.POSITIVE_INFINITY
  for (const item of items) {
    const distance = getDistance(item)
    if (distance >= nearest) continue
    found = item
    nearest = distance
  }
  return found
}
