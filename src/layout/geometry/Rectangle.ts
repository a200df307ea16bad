import { Point } from './Point'
import { checkLineIntersection, linesIntersect } from './segments'

type Box = { x: number; y: number; width: number; height: number }

type Line = [x1: number, y1: number, x2: number, y2: number]

/** Starts at its top left corner. Made from a point alone, it is the seed of bounds that grow. */
export class Rectangle extends Point {
  width: number
  height: number

  constructor(x?: number | null, y?: number | null, width?: number | null, height?: number | null) {
    super(x, y)
    this.width = width || 0
    this.height = height || 0
  }

  setRect(x: number, y: number, width: number, height: number): void {
    this.x = x
    this.y = y
    this.width = width
    this.height = height
  }

  getCenterX(): number {
    return this.x + this.width / 2
  }

  getCenterY(): number {
    return this.y + this.height / 2
  }

  getMaxX(): number {
    return this.x + this.width
  }

  getMaxY(): number {
    return this.y + this.height
  }

  add(rect?: Box | null): void {
    if (rect) this.include(rect.x, rect.y, rect.x + rect.width, rect.y + rect.height)
  }

  addPoint(point?: { x: number; y: number } | null): void {
    if (point) this.addPointXY(point.x, point.y)
  }

  addPointXY(px: number, py: number): void {
    this.include(px, py, px, py)
  }

  /** Moves every side outwards. */
  grow(by: number): void {
    this.setRect(this.x - by, this.y - by, this.width + 2 * by, this.height + 2 * by)
  }

  contains(px: number, py: number): boolean {
    return px >= this.x && px <= this.getMaxX() && py >= this.y && py <= this.getMaxY()
  }

  isEmpty(): boolean {
    const values = [this.x, this.y, this.width, this.height]
    return values.some(Number.isNaN) || values.every((value) => value === 0)
  }

  /** Touching counts. */
  intersects(other: Box): boolean {
    return (
      other.x <= this.getMaxX() &&
      this.x <= other.x + other.width &&
      other.y <= this.getMaxY() &&
      this.y <= other.y + other.height
    )
  }

  /** How far from its start a line crosses the outline; 0 for one that doesn't. */
  intersectsLineDistance(x1: number, y1: number, x2: number, y2: number): number {
    const side = this.crossedSide(x1, y1, x2, y2)
    const crossing = side && checkLineIntersection(x1, y1, x2, y2, ...side)
    return crossing ? Math.hypot(crossing.x - x1, crossing.y - y1) : 0
  }

  private crossedSide(...line: Line): Line | undefined {
    return this.sides().find((side) => linesIntersect(...line, ...side))
  }

  private sides(): Line[] {
    const { x: left, y: top } = this
    const [right, bottom] = [this.getMaxX(), this.getMaxY()]
    return [
      [left, top, right, top],
      [right, top, right, bottom],
      [right, bottom, left, bottom],
      [left, bottom, left, top],
    ]
  }

  private include(left: number, top: number, right: number, bottom: number): void {
    const [maxX, maxY] = [Math.max(this.getMaxX(), right), Math.max(this.getMaxY(), bottom)]
    this.x = Math.min(this.x, left)
    this.y = Math.min(this.y, top)
    this.width = maxX - this.x
    this.height = maxY - this.y
  }

  // Promised to other programs. Nothing here calls what follows.

  getPoint(): Point {
    return new Point(this.x, this.y)
  }

  override equals(other: Partial<Box> & { x: number; y: number }): boolean {
    return super.equals(other) && this.width === other.width && this.height === other.height
  }

  intersectLine(x1: number, y1: number, x2: number, y2: number): boolean {
    return this.crossedSide(x1, y1, x2, y2) !== undefined
  }
}
