/** A place on a mind map, in pixels; y grows downwards. */
export class Point {
  x: number
  y: number

  constructor(x?: number | null, y?: number | null) {
    this.x = x || 0
    this.y = y || 0
  }

  getX(): number {
    return this.x
  }

  getY(): number {
    return this.y
  }

  equals(other: { x: number; y: number }): boolean {
    return this.x === other.x && this.y === other.y
  }

  clone(): Point {
    return new Point(this.x, this.y)
  }
}
