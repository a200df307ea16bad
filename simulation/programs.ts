import * as crypto from 'node:crypto'
import { createRequire } from 'node:module'
import { build } from 'esbuild'
import type { Chance } from './Chance'
import type { TimeGlobals } from './VirtualTime'

/** The code of a process, ready to be started as often as wanted, each time with its own modules. */
export type Program<T> = (globals: TimeGlobals, chance: Chance, onLog: (line: string) => void) => T

const requireHere = createRequire(`${process.cwd()}/package.json`)

/** Packages stay outside, shared by all: they hold no state of the app. */
export async function buildProgram<T>(entry: string): Promise<Program<T>> {
  const { outputFiles } = await build({
    entryPoints: [entry],
    bundle: true,
    write: false,
    platform: 'node',
    target: 'node20',
    format: 'cjs',
    packages: 'external',
    resolveExtensions: ['.node.ts', '.ts', '.tsx', '.mjs', '.js', '.json'],
    sourcemap: 'inline',
    logLevel: 'warning',
  })
  const names = ['setTimeout', 'setInterval', 'setImmediate'] as const
  const clears = ['clearTimeout', 'clearInterval', 'clearImmediate', 'Date'] as const
  const parameters = [...names, ...clears, 'require', 'console', 'module', 'exports']
  const run = new Function(...parameters, outputFiles[0]?.text ?? '')
  return (globals, chance, onLog) => {
    const module = { exports: {} }
    const values = [...names, ...clears].map((name) => globals[name])
    run(...values, requireFor(chance), createConsole(onLog), module, module.exports)
    return module.exports as T
  }
}

/** Ids and tokens come from the seed too; they decide the order of equal positions. */
function requireFor(chance: Chance) {
  const seeded = {
    ...crypto,
    randomFillSync: chance.fill,
    randomBytes: (size: number) => chance.fill(Buffer.alloc(size)),
  }
  return (name: string) => (name === 'node:crypto' ? seeded : requireHere(name))
}

function createConsole(onLog: (line: string) => void) {
  const write = (...parts: unknown[]) =>
    onLog(parts.map((part) => (part instanceof Error ? part.stack : String(part))).join(' '))
  return { ...console, log: write, warn: write, error: write, info: write }
}
