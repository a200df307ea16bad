type Crossing = { x: number; y: number }

/** Where two lines cross, each given by its ends, which belong to it. Parallel lines never do. */
export function checkLineIntersection(
  ax1: number,
  ay1: number,
  ax2: number,
  ay2: number,
  bx1: number,
  by1: number,
  bx2: number,
  by2: number,
): Crossing | null {
  const ax = ax2 - ax1
  const ay = ay2 - ay1
  const bx = bx2 - bx1
  const by = by2 - by1
  const slant = ax * by - ay * bx
  if (slant === 0) return null
  const alongA = ((bx1 - ax1) * by - (by1 - ay1) * bx) / slant
  const alongB = ((bx1 - ax1) * ay - (by1 - ay1) * ax) / slant
  if (alongA < 0 || alongA > 1 || alongB < 0 || alongB > 1) return null
  return { x: ax1 + alongA * ax, y: ay1 + alongA * ay }
}

export function linesIntersect(
  ax1: number,
  ay1: number,
  ax2: number,
  ay2: number,
  bx1: number,
  by1: number,
  bx2: number,
  by2: number,
): boolean {
  return checkLineIntersection(ax1, ay1, ax2, ay2, bx1, by1, bx2, by2) !== null
}
