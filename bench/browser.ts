// npm run bench:browser [SUBJECT]: how long people wait in a browser. One line a measure, with the ratio
// to something that is timed in the same run.
import { installBrowser } from '../scripts/browser'
import { need } from '../scripts/runCommand'
import { buildWebApp, WEB_APP } from '../scripts/webApp'
import { measureBigAccount } from './bigAccount'
import { measureCalendar } from './calendar'
import { measureChats } from './chats'
import { measureColdStart } from './coldStart'
import { measureIdle } from './idle'
import { measureMaps } from './maps'
import { measureSearch } from './search'
import { measureTaps } from './taps'
import { measureWhiteboards } from './whiteboards'

export type Print = (name: string, value: string) => void

const subjects: Record<string, (folder: string, print: Print) => Promise<void>> = {
  start: measureColdStart,
  taps: measureTaps,
  calendar: measureCalendar,
  search: measureSearch,
  maps: measureMaps,
  whiteboards: measureWhiteboards,
  chats: measureChats,
  account: measureBigAccount,
  idle: measureIdle,
}

async function main([only]: string[]): Promise<void> {
  await need(installBrowser())
  await need(buildWebApp())
  for (const [subject, measure] of Object.entries(subjects)) {
    if (only && only !== subject) continue
    await measure(WEB_APP, (name, value) => process.stdout.write(`${name} ${value}\n`))
  }
  process.exit(0)
}

main(process.argv.slice(2)).catch((error) => {
  console.error(error)
  process.exit(1)
})
