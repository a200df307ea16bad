import type { Point as XY } from '../../../models/attributeTypes'

/** The length that one straight piece of an outline stands for. */
const PIECE_LENGTH = 3

/** How round the corners of the oval and the speech bubble are. */
const EXPONENT = 1 / 3

/** A box with corners that are the sharper, the smaller the exponent is. */
export class SuperEllipse {
  constructor(
    private readonly width: number,
    private readonly height: number,
    private readonly exponent = EXPONENT,
    /** How far it stays inside of the box on every side. */
    private readonly inset = 0,
  ) {}

  /** Angle 0 is the left end; from there the outline runs clockwise over the top. */
  getPoint(angle: number): XY {
    const { width, height, inset } = this
    return {
      x: width / 2 + ((width - 2 * inset) / 2) * this.getShare(Math.cos(angle)),
      y: height / 2 + ((height - 2 * inset) / 2) * this.getShare(Math.sin(angle)),
    }
  }

  /** The angles of as many points as make the outline look smooth. The last one closes it. */
  getAngles(): number[] {
    const longer = Math.max(this.width, this.height) - 2 * this.inset
    const count = Math.ceil(longer / PIECE_LENGTH)
    return Array.from({ length: count + 1 }, (_, i) => (i * 2 * Math.PI) / count)
  }

  private getShare(part: number): number {
    const share = Math.abs(part) ** this.exponent
    return part > 0 ? -share : share
  }
}
