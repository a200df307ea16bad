import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync, statSync } from 'node:fs'

/** Runs `npm ci` unless node_modules already holds what package-lock.json names. */
export function installPackages() {
  if (isInstalled() || isAddedByOthers()) return
  console.log('Installing the packages …')
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund'], { stdio: 'inherit' })
  if (status !== 0) throw new Error('npm ci failed')
}

/**
 * Somebody who adds a package changes the lock file first and the folder some seconds later. To
 * install everything anew meanwhile would pull the packages from under their feet.
 */
function isAddedByOthers() {
  const isRecent = () => Date.now() - statSync('package-lock.json').mtimeMs < 30_000
  while (existsSync('node_modules') && isRecent()) {
    Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 500)
    if (isInstalled()) return true
  }
  return false
}

function isInstalled() {
  const installed = readPackages('node_modules/.package-lock.json')
  // Optional packages are those of other systems.
  return Object.entries(readPackages('package-lock.json') ?? {}).every(
    ([path, { version, optional }]) =>
      path === '' || optional || installed?.[path]?.version === version,
  )
}

function readPackages(lockFile) {
  try {
    return JSON.parse(readFileSync(lockFile, 'utf8')).packages
  } catch {
    return undefined
  }
}
