import { readdirSync, statSync } from 'node:fs'
import { join } from 'node:path'
import { bundle } from '../bundle.mjs'
import { WHOLE_GALLERY } from '../galleryApp'
import { type CommandResult, runCommand } from '../runCommand'

const FOLDER = '.cache/e2e'
const RUNNER = 'scripts/browserTests/runInOrder.ts'

/** Runs the tests of e2e/ against the built app. */
export async function runBrowserTests(words: string[] = []): Promise<CommandResult> {
  const entries = readdirSync('e2e', { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.test.ts'))
    .map((name) => join('e2e', name))
    .filter((path) => words.length === 0 || words.some((word) => path.includes(word)))
    .sort((one, other) => statSync(other).size - statSync(one).size)
  if (entries.length === 0) {
    const output = `No browser test has a name with ${words.join(' or ')}.\n`
    process.stdout.write(output)
    return { isOk: false, output }
  }
  await bundle([RUNNER, ...entries], FOLDER)
  const files = [RUNNER, ...entries].map((entry) => join(FOLDER, entry.replace(/\.ts$/, '.cjs')))
  const env: Record<string, string> = words.length === 0 ? { [WHOLE_GALLERY]: 'yes' } : {}
  return runCommand(process.execPath, ['--enable-source-maps', ...files], { isShown: true, env })
}
