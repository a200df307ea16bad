// node scripts/run.mjs scripts/drawPictures.ts: makes the small pictures in assets/ from the drawings
// in scripts/pictures/.
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { savePictures } from './savePictures'

const DRAWINGS = 'scripts/pictures'

const names = readdirSync(DRAWINGS, { recursive: true, encoding: 'utf8' })

void savePictures(
  names
    .filter((name) => name.endsWith('.svg'))
    .map((name) => [
      join('assets', name.replace(/svg$/, 'png')),
      readFileSync(join(DRAWINGS, name), 'utf8'),
    ]),
)
