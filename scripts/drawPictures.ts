// node scripts/run.mjs scripts/drawPictures.ts: makes the small pictures in assets/ from their
// drawings. A browser's page shows some of the drawings themselves: those lie in public/.
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { savePictures } from './savePictures'

const FOLDERS = ['scripts/pictures', 'public']

const drawings = FOLDERS.flatMap((folder) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.svg'))
    .map((name) => ({ name, path: join(folder, name) })),
)

void savePictures(
  drawings.map(({ name, path }) => [
    join('assets', name.replace(/svg$/, 'png')),
    readFileSync(path, 'utf8'),
  ]),
)
