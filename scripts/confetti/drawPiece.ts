import type { SeenPiece } from './pieces'

/** Where a frame lies in its sheet. */
export interface Cell {
  left: number
  top: number
  width: number
  height: number
}

/** Steps from clear to full, for the pixels at the edges of a piece. */
export const LEVELS = 8

const SAMPLES = [0.125, 0.375, 0.625, 0.875]

/** Draws a piece into a sheet of colour numbers: 0 is clear, then `LEVELS` numbers a colour. */
export function drawPiece(sheet: Uint8Array, sheetWidth: number, cell: Cell, piece: SeenPiece) {
  const reach = Math.ceil(Math.hypot(piece.halfWidth, piece.halfHeight)) + 1
  const [middleX, middleY] = [Math.floor(piece.x), Math.floor(piece.y)]
  for (let y = Math.max(0, middleY - reach); y <= middleY + reach && y < cell.height; y += 1) {
    for (let x = Math.max(0, middleX - reach); x <= middleX + reach && x < cell.width; x += 1) {
      const level = Math.round(findCover(piece, x, y) * LEVELS)
      if (level === 0) continue
      sheet[(cell.top + y) * sheetWidth + cell.left + x] = piece.colour * LEVELS + level
    }
  }
}

/** How much of a pixel the piece covers. */
function findCover(piece: SeenPiece, x: number, y: number): number {
  const [cos, sin] = [Math.cos(piece.angle), Math.sin(piece.angle)]
  let count = 0
  for (const offsetY of SAMPLES) {
    for (const offsetX of SAMPLES) {
      const [dx, dy] = [x + offsetX - piece.x, y + offsetY - piece.y]
      const isInside =
        Math.abs(dx * cos + dy * sin) <= piece.halfWidth &&
        Math.abs(dy * cos - dx * sin) <= piece.halfHeight
      if (isInside) count += 1
    }
  }
  return count / SAMPLES.length ** 2
}
