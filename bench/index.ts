// npm run bench: one line a measure, its name and the ratio of two things timed in the same run.
import { installCrashReporting } from '../src/app/setup/crashReporting'
import { useHttp as plugIn } from '../src/platform/http/index.node'
import { measureApply } from './apply'
import { measureEdit } from './edit'
import { measureLayout, measureMove, measureTidyLayout } from './layout'
import { measureMemory, measureStart } from './start'

const print = (name: string, ratio: number) => process.stdout.write(`${name} ${ratio.toFixed(2)}\n`)

async function main(): Promise<void> {
  // Log lines cost what they cost in the app.
  installCrashReporting()
  plugIn(() => ({ abort() {} }))
  print('start', await measureStart())
  print('memory', await measureMemory())
  print('apply', await measureApply())
  print('edit', await measureEdit())
  print('layout', await measureLayout())
  print('layout-tidy', await measureTidyLayout())
  print('layout-move', await measureMove())
  process.exit(0)
}

void main()
