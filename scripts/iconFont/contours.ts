export type Point = readonly [x: number, y: number]

/** A closed line: where it starts, then for each piece its control points and its end. */
export interface Contour {
  start: Point
  pieces: Point[][]
}

/** Reads a path that only moves, draws absolute lines and curves, and closes. */
export function readContours(path: string): Contour[] {
  const contours: Contour[] = []
  for (const [, command, numbers = ''] of path.matchAll(/([MLQCZ])([^MLQCZ]*)/g)) {
    const points = readPoints(numbers)
    const [start] = points
    if (command === 'M' && start) contours.push({ start, pieces: [] })
    else if (points.length > 0) contours.at(-1)?.pieces.push(points)
  }
  return contours.filter(({ pieces }) => pieces.length > 1)
}

function readPoints(text: string): Point[] {
  const numbers = (text.match(/-?[\d.]+(?:e-?\d+)?/g) ?? []).map(Number)
  return numbers.flatMap((x, i) => (i % 2 ? [] : [[x, numbers[i + 1] ?? 0] as const]))
}

export function writeContours(contours: Contour[]): string {
  const write = (points: Point[]) =>
    points.map((point) => point.map(Math.round).join(' ')).join(' ')
  return contours
    .map(({ start, pieces }) => {
      const drawn = pieces.map((points) => ' LQC'[points.length] + write(points))
      return `M${write([start])}${drawn.join('')}Z`
    })
    .join('')
}

/**
 * A font fills whatever a line goes round, so a hole's line must run the other way than the line
 * around it: outer lines clockwise, their holes counterclockwise, islands in these clockwise.
 */
export function orientContours(contours: Contour[]): Contour[] {
  const polygons = contours.map(toPolygon)
  return contours.map((contour, i) => {
    const polygon = polygons[i] ?? []
    const depth = polygons.filter((other) => other !== polygon && contains(other, polygon)).length
    return area(polygon) > 0 === (depth % 2 === 0) ? contour : reverse(contour)
  })
}

function reverse({ start, pieces }: Contour): Contour {
  const points = [start, ...pieces.flat()].reverse()
  const [end = start, ...rest] = points
  const reversed = pieces.toReversed().map(({ length }) => rest.splice(0, length))
  return { start: end, pieces: reversed }
}

const STEPS = 8

function toPolygon({ start, pieces }: Contour): Point[] {
  const polygon: Point[] = [start]
  for (const piece of pieces) {
    const from = polygon.at(-1) ?? start
    for (let step = 1; step <= STEPS; step++) polygon.push(along([from, ...piece], step / STEPS))
  }
  return polygon
}

/** The point at a share of a line or curve, by halving it between its control points. */
function along(points: Point[], share: number): Point {
  const [first = [0, 0], ...rest] = points
  if (rest.length === 0) return first
  const between = rest.map((to, i): Point => {
    const from = points[i] ?? to
    return [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share]
  })
  return along(between, share)
}

const edges = (polygon: Point[]) =>
  polygon.map((from, i) => [from, polygon[(i + 1) % polygon.length] ?? from] as const)

/** Above zero for lines that run clockwise, as seen with y growing downwards. */
const area = (polygon: Point[]) =>
  edges(polygon).reduce((sum, [[x1, y1], [x2, y2]]) => sum + x1 * y2 - x2 * y1, 0)

/** Contours never cross; where they touch, most of the inner one's points still lie inside. */
function contains(outer: Point[], inner: Point[]): boolean {
  const inside = inner.filter(([x, y]) => {
    const crossed = edges(outer).filter(
      ([[x1, y1], [x2, y2]]) => y1 > y !== y2 > y && x < x1 + ((y - y1) / (y2 - y1)) * (x2 - x1),
    )
    return crossed.length % 2 === 1
  })
  return inside.length > inner.length / 2
}
