import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { bundle } from './bundle.mjs'
import { WHOLE_GALLERY } from './galleryApp'
import { type CommandResult, runCommand } from './runCommand'

const FOLDER = '.cache/e2e'

/** In milliseconds. Only what hangs takes so long, for a test or for its whole file. */
const LIMIT = 600_000

/** Runs the tests of e2e/ against the built app. */
export async function runBrowserTests(words: string[] = []): Promise<CommandResult> {
  const entries = readdirSync('e2e', { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.test.ts'))
    .filter((name) => words.length === 0 || words.some((word) => name.includes(word)))
    .map((name) => join('e2e', name))
  await bundle(entries, FOLDER)
  const files = entries.map((entry) => join(FOLDER, entry.replace(/\.ts$/, '.cjs')))
  const options = [
    '--enable-source-maps',
    '--test',
    '--test-concurrency=4',
    '--test-reporter=spec',
    `--test-timeout=${LIMIT}`,
  ]
  const env: Record<string, string> = words.length === 0 ? { [WHOLE_GALLERY]: 'yes' } : {}
  return runCommand(process.execPath, [...options, ...files], { isShown: true, env })
}
