import { readFileSync } from 'node:fs'
import type { Drawing } from './drawing'

/** What this uses of a path of PathKit; its operations change the path and return it. */
interface Path {
  copy(): Path
  op(other: Path, operation: unknown): Path
  simplify(): Path
  stroke(options: { width: number; join: unknown; cap: unknown }): Path
  transform(...matrix: number[]): Path
  toSVGString(): string
}

export interface PathKit {
  FromSVGString(path: string): Path
  NewPath(): Path
  PathOp: { UNION: unknown; DIFFERENCE: unknown }
  StrokeJoin: { ROUND: unknown }
  StrokeCap: { ROUND: unknown }
}

/** Outlines are this much larger than drawings: round shapes get edges on a coarse grid. */
export const DETAIL = 5
/** Corners and ends of lines get this radius. Lines must be wider than twice of it. */
const CORNER = 0.6
const GAP = 1.5

/** Gives the outline of a drawing as an SVG path. The folder holds the Material Design icons. */
export function createOutliner(kit: PathKit, materialIcons: string) {
  const { DIFFERENCE, UNION } = kit.PathOp
  const round = { join: kit.StrokeJoin.ROUND, cap: kit.StrokeCap.ROUND }
  const read = (path: string) =>
    kit.FromSVGString(path).transform(DETAIL, 0, 0, 0, DETAIL, 0, 0, 0, 1)
  const edge = (path: Path, width: number) =>
    path
      .copy()
      .stroke({ width: width * DETAIL, ...round })
      .simplify()
  const grow = (path: Path, by: number) => path.copy().op(edge(path, 2 * by), UNION)
  const shrink = (path: Path, by: number) => path.copy().op(edge(path, 2 * by), DIFFERENCE)

  function readMaterialIcon(name: string): string {
    const file = readFileSync(`${materialIcons}/${name}.svg`, 'utf8')
    const path = file.match(/ d="([^"]+)"/)?.[1]
    if (!path) throw new Error(`${name} has no path`)
    return path
  }

  function draw(drawing: Drawing): Path {
    if (typeof drawing === 'string') return read(readMaterialIcon(drawing)).simplify()
    if ('brand' in drawing) return draw(drawing.brand)
    if (Array.isArray(drawing)) {
      return drawing.reduce((path: Path, part) => path.op(draw(part), UNION), kit.NewPath())
    }
    if ('pen' in drawing) return edge(read(drawing.pen), drawing.width ?? 2)
    if ('fill' in drawing) return read(drawing.fill).simplify()
    const sign = draw(drawing.sign).transform(0.5, 0, 12 * DETAIL, 0, 0.5, 12 * DETAIL, 0, 0, 1)
    return draw(drawing.main).op(grow(sign, GAP), DIFFERENCE).op(sign, UNION)
  }

  /** Shrinking a shape and growing it again takes the sharpness from its corners. */
  const soften = (path: Path) => grow(shrink(path, CORNER), CORNER)

  return (drawing: Drawing): string => {
    const isBrand = typeof drawing === 'object' && 'brand' in drawing
    return (isBrand ? draw(drawing) : soften(draw(drawing))).toSVGString()
  }
}
