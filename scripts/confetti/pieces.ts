import { createSeededRandom } from '../../src/basics/createSeededRandom'

/** A frame of the animation, in pixels. */
export const FRAME = { width: 408, height: 900 }

/** A piece of paper has a light side and a darker one. */
export const SIDES = [
  ['#fcc019', '#f59f00'],
  ['#ff7177', '#ed1d2b'],
  ['#a8e683', '#74b250'],
  ['#00dcd1', '#00b9b8'],
  ['#ba9af2', '#8465ca'],
  ['#69d2ff', '#3293e3'],
] as const

interface Piece {
  paper: number
  delay: number
  x: number
  speed: number
  sway: number
  width: number
  height: number
  turn: number
  flip: number
}

/** How a piece is seen at a moment: its middle, its half sides, its angle and its colour. */
export interface SeenPiece {
  x: number
  y: number
  halfWidth: number
  halfHeight: number
  angle: number
  colour: number
}

const GRAVITY = 90

export function throwPieces(count: number, seed: string): Piece[] {
  const random = createSeededRandom(seed)
  const between = (low: number, high: number) => low + random() * (high - low)
  return Array.from({ length: count }, (_, index) => ({
    paper: index % SIDES.length,
    delay: between(0, 1),
    x: between(-10, FRAME.width + 10),
    speed: between(330, 520),
    sway: between(-26, 26),
    width: between(12, 20),
    height: between(8, 13),
    turn: between(-4, 4),
    flip: between(4, 9),
  }))
}

export function lookAt(piece: Piece, time: number): SeenPiece | null {
  const age = time - piece.delay
  const y = piece.speed * age + GRAVITY * age * age - 20
  if (age < 0 || y > FRAME.height + 20) return null
  const facing = Math.cos(piece.flip * age)
  return {
    x: piece.x + piece.sway * Math.sin(3 * age),
    y,
    halfWidth: piece.width / 2,
    halfHeight: (piece.height / 2) * Math.max(0.12, Math.abs(facing)),
    angle: piece.turn * age,
    colour: piece.paper * 2 + (facing > 0 ? 0 : 1),
  }
}
