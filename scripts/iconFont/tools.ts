import { createRequire } from 'node:module'
import { resolve } from 'node:path'
import { need, runCommand } from '../runCommand'

// Not among the project's packages: thousands of files that only a change of the icons needs.
const PACKAGES = ['@mdi/svg@7.4.47', 'pathkit-wasm@1.0.0', 'svg2ttf@6.1.0']
const FOLDER = resolve('.cache/iconFont')

/** Installs the packages that draw the font, and gives the function that loads them. */
export async function installTools(): Promise<NodeJS.Require> {
  const options = ['--prefix', FOLDER, '--no-save', '--prefer-offline', '--no-audit', '--no-fund']
  await need(runCommand('npm', ['install', ...options, ...PACKAGES]))
  return createRequire(`${FOLDER}/index.js`)
}
