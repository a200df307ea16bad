import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { type CommandResult, runCommand } from './runCommand'

export const WEB_APP = 'dist/web'
const STAMP = 'dist/web.stamp'
const SOURCES = [
  'src',
  'assets',
  'config',
  'app.config.js',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
]

/** Builds the browser's app unless the last build is of the same sources. */
export async function buildWebApp(): Promise<CommandResult> {
  const stamp = stampOf(SOURCES)
  if (existsSync(STAMP) && readFileSync(STAMP, 'utf8') === stamp) return { isOk: true, output: '' }
  const result = await runCommand('expo', ['export', '-p', 'web', '--output-dir', WEB_APP])
  if (result.isOk) writeFileSync(STAMP, stamp)
  return result
}

function stampOf(paths: string[]): string {
  const hash = createHash('sha1')
  for (const path of paths.filter(existsSync).flatMap(listFiles).sort()) {
    const { mtimeMs, size } = statSync(path)
    hash.update(`${path} ${mtimeMs} ${size}\n`)
  }
  return hash.digest('hex')
}

function listFiles(path: string): string[] {
  if (!statSync(path).isDirectory()) return [path]
  return readdirSync(path).flatMap((name) => listFiles(join(path, name)))
}
