// npm run pages: packs the pages that show and edit notes into src/ui/notes/pages.ts.
import { writeFileSync } from 'node:fs'
import { packPages } from './pages/packPages'

packPages().then(
  (module) => writeFileSync('src/ui/notes/pages.ts', module),
  (error) => {
    console.error(error)
    process.exitCode = 1
  },
)
