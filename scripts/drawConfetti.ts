// node scripts/run.mjs scripts/drawConfetti.ts: draws the strip of the confetti animation.
import { mkdirSync, writeFileSync } from 'node:fs'
import { drawPiece, LEVELS } from './confetti/drawPiece'
import { type Colour, encodePng } from './confetti/encodePng'
import { FRAME, lookAt, SIDES, throwPieces } from './confetti/pieces'

const FOLDER = 'assets/confetti'
const FRAMES = 63
const FRAMES_PER_SHEET = 3
const FRAMES_PER_SECOND = 21

function main(): void {
  const pieces = throwPieces(110, 'confetti')
  const width = FRAME.width * FRAMES_PER_SHEET
  mkdirSync(FOLDER, { recursive: true })
  for (let sheet = 0; sheet < FRAMES / FRAMES_PER_SHEET; sheet += 1) {
    const pixels = new Uint8Array(width * FRAME.height)
    for (let cell = 0; cell < FRAMES_PER_SHEET; cell += 1) {
      // The strip is played from its end.
      const frame = FRAMES - 1 - (sheet * FRAMES_PER_SHEET + cell)
      for (const piece of pieces) {
        const seen = lookAt(piece, frame / FRAMES_PER_SECOND)
        if (seen) drawPiece(pixels, width, cell * FRAME.width, seen)
      }
    }
    const name = `confetti-sprite-63-408x900-${String(sheet).padStart(2, '0')}-00.png`
    writeFileSync(`${FOLDER}/${name}`, encodePng(pixels, width, FRAME.height, listColours()))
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

main()
