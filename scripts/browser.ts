import { accessSync, constants, existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { type CommandResult, runCommand } from './runCommand'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']
/** Chromium without windows: it draws a page in half the time. */
const SHELL = 'chromium-headless-shell'
/** For the few tests of what browsers do differently. */
const FIREFOX = 'firefox-esr'
const FONTS = ['fonts-noto-cjk', 'fonts-noto-color-emoji']

/** The Chromium that CHROMIUM names, or the first one on the PATH: one without windows if that will do. */
export function findBrowser({ hasWindows = false } = {}): string | undefined {
  const folders = (process.env.PATH ?? '').split(delimiter)
  const names = hasWindows ? NAMES : [SHELL, ...NAMES]
  const places = names.flatMap((name) => folders.map((folder: string) => join(folder, name)))
  return process.env.CHROMIUM || places.find(isProgram)
}

/** Brings browsers and their fonts from the system's packages, where we may install them. */
export async function installBrowser(): Promise<CommandResult> {
  if (process.getuid?.() === 0 && isProgram('/usr/bin/apt-get')) await installPackages()
  const isOk = findBrowser({ hasWindows: true }) !== undefined
  return { isOk, output: isOk ? '' : 'Install Chromium, or name one in the variable CHROMIUM.\n' }
}

async function installPackages(): Promise<void> {
  const wanted = findBrowser({ hasWindows: true }) ? FONTS : ['chromium', ...FONTS]
  const missing = wanted.filter((name) => !existsSync(`/usr/share/doc/${name}`))
  if (missing.length > 0) {
    await runCommand('apt-get', ['update', '-q'], OPTIONS)
    await install(missing)
  }
  // One by one: apt-get takes all names or none, and not every system has these.
  for (const name of process.env.CHROMIUM ? [FIREFOX] : [SHELL, FIREFOX]) {
    if (!existsSync(`/usr/share/doc/${name}`) && (await isKnown(name))) await install([name])
  }
}

const OPTIONS = { env: { DEBIAN_FRONTEND: 'noninteractive' }, isShown: true }

const install = (names: string[]) =>
  runCommand('apt-get', ['install', '-qy', '--no-install-recommends', ...names], OPTIONS)

const isKnown = async (name: string) => (await runCommand('apt-cache', ['show', name])).isOk

function isProgram(path: string): boolean {
  try {
    accessSync(path, constants.X_OK)
    return true
  } catch {
    return false
  }
}
