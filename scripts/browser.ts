import { accessSync, constants, existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { type CommandResult, runCommand } from './runCommand'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']
const FONTS = ['fonts-noto-cjk', 'fonts-noto-color-emoji']

/** The Chromium that CHROMIUM names, or the first one on the PATH. */
export function findBrowser(): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter)
  const places = folders.flatMap((folder: string) => NAMES.map((name) => join(folder, name)))
  return process.env.CHROMIUM || places.find(isProgram)
}

/** Brings a browser and its fonts from the system's packages, where we may install them. */
export async function installBrowser(): Promise<CommandResult> {
  if (process.getuid?.() === 0 && isProgram('/usr/bin/apt-get')) await installPackages()
  const isOk = findBrowser() !== undefined
  return { isOk, output: isOk ? '' : 'Install Chromium, or name one in the variable CHROMIUM.\n' }
}

async function installPackages(): Promise<void> {
  const wanted = findBrowser() ? FONTS : ['chromium', ...FONTS]
  const missing = wanted.filter((name) => !existsSync(`/usr/share/doc/${name}`))
  if (missing.length === 0) return
  const options = { env: { DEBIAN_FRONTEND: 'noninteractive' }, isShown: true }
  await runCommand('apt-get', ['update', '-q'], options)
  await runCommand('apt-get', ['install', '-qy', '--no-install-recommends', ...missing], options)
}

function isProgram(path: string): boolean {
  try {
    accessSync(path, constants.X_OK)
    return true
  } catch {
    return false
  }
}
