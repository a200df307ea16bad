// node scripts/run.mjs phones/look.ts android|ios [LINK]: prints the views of one screen, as
// "tasks/…", or of the first one.
import { buildPhoneBundles, type PhoneSystem } from '../scripts/phoneBundles'
import { need } from '../scripts/runCommand'
import { createPhone } from './createPhone'
import type { View } from './native'
import { beginning } from './tour'

function print({ name, props, children }: View, depth: number): void {
  console.log(`${'  '.repeat(depth)}${name} ${JSON.stringify(props)}`)
  for (const child of children) print(child, depth + 1)
}

async function main(system: PhoneSystem, link?: string): Promise<void> {
  await need(buildPhoneBundles())
  const { phone } = await createPhone(system)
  for (const { run } of link === undefined ? beginning.slice(0, 1) : beginning) await run(phone)
  if (link) phone.open(link)
  await phone.untilQuiet()
  for (const view of phone.views) print(view, 0)
  console.log(phone.takeFaults().join('\n'))
  phone.destroy()
  process.exit()
}

const [system, link] = process.argv.slice(2)
void main(system as PhoneSystem, link)
