import type { Page } from 'playwright-core'
import type { RunningApp } from '../e2e/helpers/harness'
import { waitUntilQuiet } from '../e2e/helpers/quiet'
import { measureWork } from '../e2e/helpers/scriptTime'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { TestClient, type TestedService, update } from '../service/testing/TestClient'
import type { Print } from './browser'
import { compareTasks, timePress } from './manyTasks'
import { median } from './measure'

const OPENINGS = 9
const CHANGES = 30
const DAY = 24 * 60 * 60 * 1000

/** From the press in the menu to the first tasks. */
async function timeOpenings(page: Page): Promise<number> {
  const times: number[] = []
  for (let run = 0; run < OPENINGS; run += 1) {
    if (run > 0) await page.goBack()
    await page.getByRole('button', { name: 'Menu' }).click()
    const entry = page.getByRole('button', { name: 'Calendar', exact: true })
    await entry.waitFor()
    await waitUntilQuiet(page)
    times.push(await timePress(entry, 'Overdue\\d+\\D'))
    await waitUntilQuiet(page)
  }
  // The first one also loads the screen.
  return median(times.slice(1))
}

/** What the page does for a task that somebody else moves to another day of the shown week. */
async function timeChanges(page: Page, service: TestedService): Promise<number> {
  const colleague = await TestClient.signIn(service, secondLogin.email)
  const task = taskId('autumn', 'Order oak for the first thirty tables')
  const times: number[] = []
  for (let change = 0; change < CHANGES; change += 1) {
    const date = new Date(Date.now() - (change % 2) * DAY).toISOString()
    const move = async () => {
      await colleague.send(
        update('TASK', task, (patches) => patches.update('dueAt', { date, hasTime: true })),
      )
      await page.waitForTimeout(200)
    }
    times.push(await measureWork(page, move, 'ScriptDuration'))
  }
  return median(times)
}

/** The week calendar. Aims: at most 4 times as long to open, at most 2 times for a change. */
export const measureCalendar = (folder: string, print: Print): Promise<void> =>
  compareTasks(folder, print, async (page: Page, { service }: RunningApp) => ({
    'calendar-open': await timeOpenings(page),
    'calendar-change': await timeChanges(page, service),
  }))
