import { spawnSync } from 'node:child_process'
import { readFileSync } from 'node:fs'

/** Runs `npm ci` unless node_modules already holds what package-lock.json names. */
export function installPackages() {
  if (isInstalled()) return
  console.log('Installing the packages …')
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund'], { stdio: 'inherit' })
  if (status !== 0) throw new Error('npm ci failed')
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
