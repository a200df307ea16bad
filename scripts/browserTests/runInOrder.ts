// Runs test files in the order in which they are given: `node --test` would sort them by name.
import { basename } from 'node:path'
import { run } from 'node:test'
import { spec } from 'node:test/reporters'

/** In milliseconds. Only what hangs takes so long, for a whole file. */
const LIMIT = 600_000

const SLOWEST = 10

const times: { name: string; file: string; seconds: number }[] = []

const events = run({ files: process.argv.slice(2), concurrency: 4, timeout: LIMIT })
for (const kind of ['test:pass', 'test:fail'] as const)
  events.on(kind, ({ name, file = '', nesting, details }) => {
    if (nesting === 0)
      times.push({ name, file: basename(file), seconds: details.duration_ms / 1000 })
  })
events.on('test:fail', () => {
  process.exitCode = 1
})
events.compose(new spec()).on('end', printSlowest).pipe(process.stdout)

function printSlowest(): void {
  times.sort((one, other) => other.seconds - one.seconds)
  console.log('\nThe slowest tests:')
  for (const { name, file, seconds } of times.slice(0, SLOWEST))
    console.log(`${seconds.toFixed(1)} s  ${file}: ${name}`)
}
