import type { Shape } from './draw'

type Point = [x: number, y: number]

/** A line by hand through these points, set from small discs. */
export function stroke(color: string, width: number, ...points: Point[]): Shape[] {
  const dots: Shape[] = []
  const add = (x: number, y: number) =>
    dots.push([x - width / 2, y - width / 2, width, width, width / 2, color])
  points.forEach(([x, y], at) => {
    const [toX, toY] = points[at + 1] ?? [x, y]
    const steps = Math.ceil(Math.hypot(toX - x, toY - y) / Math.max(1, width / 3))
    for (let step = 0; step < steps; step += 1) {
      add(x + ((toX - x) * step) / steps, y + ((toY - y) * step) / steps)
    }
  })
  const [x = 0, y = 0] = points.at(-1) ?? []
  add(x, y)
  return dots
}

/** The points of an arc, from one angle to another in turns. */
export const arc = (x: number, y: number, radius: number, from: number, to: number): Point[] =>
  Array.from({ length: 49 }, (_, at) => {
    const angle = (from + ((to - from) * at) / 48) * 2 * Math.PI
    return [x + radius * Math.cos(angle), y + radius * Math.sin(angle)]
  })
