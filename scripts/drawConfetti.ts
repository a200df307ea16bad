// node scripts/run.mjs scripts/drawConfetti.ts: draws the strips of the confetti animations.
import { mkdirSync, writeFileSync } from 'node:fs'
import { BURST_FRAME, lookAtShot, shootPieces } from './confetti/burst'
import { drawPiece, LEVELS } from './confetti/drawPiece'
import { type Colour, encodePng } from './confetti/encodePng'
import { FRAME, lookAt, type SeenPiece, SIDES, throwPieces } from './confetti/pieces'

const FOLDER = 'assets/confetti'

interface Strip {
  frame: { width: number; height: number }
  /** In a strip of columns, the frames of a sheet stand one below the other. */
  isColumn: boolean
  frames: number
  framesPerSheet: number
  framesPerSecond: number
  nameSheet: (sheet: number) => string
  findPieces: (time: number) => (SeenPiece | null)[]
}

const falling = throwPieces(110, 'confetti')
const shot = shootPieces(48, 'congrats')

const strips: Strip[] = [
  {
    frame: FRAME,
    isColumn: false,
    frames: 63,
    framesPerSheet: 3,
    framesPerSecond: 21,
    nameSheet: (sheet) => `confetti-sprite-63-408x900-${String(sheet).padStart(2, '0')}-00`,
    findPieces: (time) => falling.map((piece) => lookAt(piece, time)),
  },
  {
    frame: BURST_FRAME,
    isColumn: true,
    frames: 25,
    framesPerSheet: 5,
    framesPerSecond: 25,
    nameSheet: (sheet) => `btn-confetti-0-${sheet}`,
    findPieces: (time) => shot.map((piece) => lookAtShot(piece, time)),
  },
]

function drawStrip({ frame, isColumn, frames, framesPerSheet, ...strip }: Strip): void {
  const width = isColumn ? frame.width : frame.width * framesPerSheet
  const height = isColumn ? frame.height * framesPerSheet : frame.height
  for (let sheet = 0; sheet < frames / framesPerSheet; sheet += 1) {
    const pixels = new Uint8Array(width * height)
    for (let at = 0; at < framesPerSheet; at += 1) {
      const cell = {
        ...frame,
        left: isColumn ? 0 : at * frame.width,
        top: isColumn ? at * frame.height : 0,
      }
      // The strip is played from its end.
      const time = (frames - 1 - (sheet * framesPerSheet + at)) / strip.framesPerSecond
      for (const piece of strip.findPieces(time)) {
        if (piece) drawPiece(pixels, width, cell, piece)
      }
    }
    const path = `${FOLDER}/${strip.nameSheet(sheet)}.png`
    writeFileSync(path, encodePng(pixels, width, height, listColours()))
  }
}

function listColours(): Colour[] {
  const shades = SIDES.flat().flatMap((colour) => {
    const [red, green, blue] = [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16))
    return Array.from({ length: LEVELS }, (_, step): Colour => {
      return [red ?? 0, green ?? 0, blue ?? 0, Math.round(((step + 1) / LEVELS) * 255)]
    })
  })
  return [[0, 0, 0, 0], ...shades]
}

mkdirSync(FOLDER, { recursive: true })
for (const strip of strips) drawStrip(strip)
