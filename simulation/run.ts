// node scripts/run.mjs simulation/run.ts [--seeds N] [--from SEED]: runs that many simulations of
// clients that edit together, lose the network and crash. A seed that fails is the same every time.
import { mkdirSync, writeFileSync } from 'node:fs'
import { parseArgs } from 'node:util'
import { runSeed } from './runSeed'
import { buildPrograms, type Programs, World } from './World'

const { values } = parseArgs({
  options: { seeds: { type: 'string', default: '50' }, from: { type: 'string', default: '1' } },
})

async function run(programs: Programs, seed: number): Promise<boolean> {
  const world = new World(programs, seed)
  const faults = await runSeed(world).catch((error: Error) => [error.stack ?? String(error)])
  await world.close()
  if (faults.length === 0) return true
  mkdirSync('.cache', { recursive: true })
  const report = `.cache/simulation-${seed}.log`
  writeFileSync(report, [...world.lines, ...faults].join('\n'))
  console.log(`Seed ${seed} failed: ${faults.slice(0, 5).join('\n  ')}\n  Its log: ${report}`)
  return false
}

async function main(): Promise<void> {
  const programs = await buildPrograms()
  const first = Number(values.from)
  const count = Number(values.seeds)
  let failed = 0
  for (let seed = first; seed < first + count; seed += 1) {
    if (!(await run(programs, seed))) failed += 1
  }
  console.log(`simulations: ${count - failed} passed, ${failed} failed`)
  process.exit(failed > 0 ? 1 : 0)
}

void main()
