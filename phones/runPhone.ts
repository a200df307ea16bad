// node scripts/run.mjs phones/runPhone.ts android|ios [WORD]: one phone, which opens every screen, or
// only those whose name or address has that word.
import type { PhoneSystem } from '../scripts/phoneBundles'
import { createPhone } from './createPhone'
import type { Phone } from './Phone'
import { beginning, planTour, type Step, startAgain } from './tour'

/** Gives whether the step went as it should. */
async function run(phone: Phone, { name, run }: Step): Promise<boolean> {
  await run(phone).catch((error) => phone.report(error))
  const faults = phone.takeFaults()
  if (faults.length > 0) console.log(`Failed on ${phone.system}: ${name}\n  ${faults.join('\n  ')}`)
  return faults.length === 0
}

/** More of them tell nothing new. */
const MOST_FAULTS = 10

async function main(system: PhoneSystem, word = ''): Promise<void> {
  const { phone, records } = await createPhone(system)
  const tour = planTour(records).filter(({ name }) => name.includes(word))
  let [passed, failed] = [0, 0]
  for (const step of [...beginning, ...tour]) {
    if (await run(phone, step)) passed += 1
    else {
      failed += 1
      // What comes next must not fail with it.
      const canGoOn = !beginning.includes(step) && failed < MOST_FAULTS
      if (!canGoOn || !(await run(phone, startAgain))) break
    }
  }
  phone.destroy()
  console.log(`${system}: ${passed} passed, ${failed} failed`)
  process.exit(failed > 0 ? 1 : 0)
}

const [system, word] = process.argv.slice(2)
void main(system as PhoneSystem, word)
