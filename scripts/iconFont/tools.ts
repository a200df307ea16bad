import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, resolve } from 'node:path'
import { need, runCommand } from '../runCommand'
import { createOutliner, type PathKit } from './outline'

// Not among the project's packages: thousands of files that only a change of the icons needs.
const PACKAGES = ['@mdi/svg@7.4.47', 'pathkit-wasm@1.0.0', 'svg2ttf@6.1.0']
const FOLDER = resolve('.cache/iconFont')

/** Installs the packages that draw icons. Gives what loads them, and what outlines drawings. */
export async function installTools() {
  const options = ['--prefix', FOLDER, '--no-save', '--prefer-offline', '--no-audit', '--no-fund']
  await need(runCommand('npm', ['install', ...options, ...PACKAGES]))
  const load = createRequire(`${FOLDER}/index.js`)
  const startPathKit = load('pathkit-wasm/bin/pathkit.js') as (o: object) => PromiseLike<PathKit>
  const wasmBinary = readFileSync(load.resolve('pathkit-wasm/bin/pathkit.wasm'))
  const kit = await startPathKit({ wasmBinary })
  const outline = createOutliner(kit, `${dirname(load.resolve('@mdi/svg/package.json'))}/svg`)
  return { load, kit, outline }
}
