import { encodePng } from './png'

/** A box with round corners, in parts of 480 by 300; a radius of half its size makes a disc. */
export type Shape = [
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  color: string,
]

const WIDTH = 480
const HEIGHT = 300

const toRgb = (color: string) => [1, 3, 5].map((at) => Number.parseInt(color.slice(at, at + 2), 16))

/** How much of the pixel the shape covers, from 0 to 1, so that edges come out smooth. */
function getCover([x, y, width, height, radius]: Shape, atX: number, atY: number): number {
  const dx = Math.abs(atX - x - width / 2) - width / 2 + radius
  const dy = Math.abs(atY - y - height / 2) - height / 2 + radius
  const distance = (dx > 0 && dy > 0 ? Math.hypot(dx, dy) : Math.max(dx, dy)) - radius
  return Math.min(1, Math.max(0, 0.5 - distance))
}

/** The columns of a row that lie whole within the shape, from the first to behind the last. */
function getSolidSpan([x, y, width, height, radius]: Shape, row: number): [number, number] {
  if (row < y + 1 || row > y + height - 2) return [0, 0]
  const isBetweenCorners = row >= y + radius && row <= y + height - radius - 1
  const inset = isBetweenCorners ? 1 : radius + 1
  const from = Math.max(0, Math.ceil(x + inset))
  const to = Math.min(WIDTH, Math.floor(x + width - inset))
  return from < to ? [from, to] : [0, 0]
}

const mix = (below = 0, value: number, cover: number) => Math.round(below + (value - below) * cover)

/** Draws the shapes, the first one lowest. */
export function drawPicture(shapes: Shape[]): Buffer {
  const pixels = Buffer.alloc(WIDTH * HEIGHT * 3)
  for (const shape of shapes) drawShape(pixels, shape)
  return encodePng(WIDTH, HEIGHT, pixels)
}

function drawShape(pixels: Buffer, shape: Shape): void {
  const [x, y, width, height, , color] = shape
  const rgb = Buffer.from(toRgb(color))
  const left = Math.max(0, Math.floor(x - 1))
  const right = Math.min(WIDTH, Math.ceil(x + width + 1))
  const bottom = Math.min(HEIGHT, Math.ceil(y + height + 1))
  for (let row = Math.max(0, Math.floor(y - 1)); row < bottom; row++) {
    const [from, to] = getSolidSpan(shape, row)
    if (from < to) pixels.fill(rgb, (row * WIDTH + from) * 3, (row * WIDTH + to) * 3)
    for (let column = left; column < right; column++) {
      const isSolid = column >= from && column < to
      const cover = isSolid ? 0 : getCover(shape, column + 0.5, row + 0.5)
      const at = (row * WIDTH + column) * 3
      for (let part = 0; cover > 0 && part < 3; part++) {
        pixels[at + part] = mix(pixels[at + part], rgb[part] ?? 0, cover)
      }
    }
  }
}
