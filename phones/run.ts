// npm run phones [-- android|ios] [--presses|--odd] [WORD]: opens every screen of what phones get, or only those
// whose address or name has that word. With "--presses" it tries whatever can be pressed there, with "--odd"
// every odd value that a record may hold.
import { buildPhoneBundles } from '../scripts/phoneBundles'
import { need, runCommand } from '../scripts/runCommand'

const SYSTEMS = ['android', 'ios']

async function runPhone(
  system: string,
  words: string[],
): Promise<[passed: number, failed: number]> {
  const args = ['scripts/run.mjs', 'phones/runPhone.ts', system, ...words]
  const { output } = await runCommand('node', args, { isShown: true })
  const [, passed, failed] = output.match(/^\w+: (\d+) passed, (\d+) failed$/m) ?? []
  return [Number(passed ?? 0), Number(failed ?? 1)]
}

async function main(args: string[]): Promise<void> {
  await need(buildPhoneBundles())
  const words = args.filter((arg) => !SYSTEMS.includes(arg))
  const named = args.filter((arg) => SYSTEMS.includes(arg))
  const systems = named.length > 0 ? named : SYSTEMS
  const counts = await Promise.all(systems.map((system) => runPhone(system, words)))
  const passed = counts.reduce((sum, [count]) => sum + count, 0)
  const failed = counts.reduce((sum, [, count]) => sum + count, 0)
  console.log(`phones: ${passed} passed, ${failed} failed`)
  process.exit(failed > 0 ? 1 : 0)
}

void main(process.argv.slice(2))
