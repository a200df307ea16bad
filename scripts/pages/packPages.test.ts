import { readFileSync } from 'node:fs'
import { packPages } from './packPages'

test('the packed pages of the notes are those of today’s sources: else run `npm run pages`', async () => {
  expect((await packPages()) === readFileSync('src/ui/notes/pages.ts', 'utf8')).toBe(true)
})
