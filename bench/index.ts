// npm run bench [MEASURE]: one line a measure, its name and the ratio of two things timed in the same run.
import { spawnSync } from 'node:child_process'
import { installCrashReporting } from '../src/app/setup/crashReporting'
import { useHttp as plugIn } from '../src/platform/http/index.node'
import { measureApply } from './apply'
import { measureEdit } from './edit'
import { measureLayout, measureMove, measureTidyLayout } from './layout'
import { measureLoad } from './load'
import { measureMemory, measureStart } from './start'

const measures: Record<string, () => Promise<number>> = {
  start: measureStart,
  memory: measureMemory,
  load: measureLoad,
  apply: measureApply,
  edit: measureEdit,
  layout: measureLayout,
  'layout-tidy': measureTidyLayout,
  'layout-move': measureMove,
}

async function print(name: string): Promise<void> {
  // Log lines cost what they cost in the app.
  installCrashReporting()
  plugIn(() => ({ abort() {} }))
  const ratio = await measures[name]?.()
  process.stdout.write(`${name} ${ratio?.toFixed(2) ?? 'is no measure'}\n`)
  process.exit(0)
}

/** Each in a process of its own: what one leaves in memory would weigh on the next. */
function measureAll(): void {
  for (const name of Object.keys(measures)) {
    const program = ['--expose-gc', 'scripts/run.mjs', 'bench/index.ts', name]
    spawnSync(process.execPath, program, { stdio: 'inherit' })
  }
}

const [only] = process.argv.slice(2)
if (only) void print(only)
else measureAll()
