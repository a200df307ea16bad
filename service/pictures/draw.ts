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
  const distance =
    Math.hypot(Math.max(dx, 0), Math.max(dy, 0)) + Math.min(Math.max(dx, dy), 0) - radius
  return Math.min(1, Math.max(0, 0.5 - distance))
}

/** Draws the shapes, the first one lowest. */
export function drawPicture(shapes: Shape[]): Buffer {
  const pixels = Buffer.alloc(WIDTH * HEIGHT * 3)
  for (const shape of shapes) {
    const [x, y, width, height, , color] = shape
    const rgb = toRgb(color)
    const right = Math.min(WIDTH, Math.ceil(x + width + 1))
    const bottom = Math.min(HEIGHT, Math.ceil(y + height + 1))
    for (let row = Math.max(0, Math.floor(y - 1)); row < bottom; row++) {
      for (let column = Math.max(0, Math.floor(x - 1)); column < right; column++) {
        const cover = getCover(shape, column + 0.5, row + 0.5)
        const at = (row * WIDTH + column) * 3
        rgb.forEach((value, part) => {
          const below = pixels[at + part] ?? 0
          pixels[at + part] = Math.round(below + (value - below) * cover)
        })
      }
    }
  }
  return encodePng(WIDTH, HEIGHT, pixels)
}
