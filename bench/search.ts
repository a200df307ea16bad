import type { Page } from 'playwright-core'
import type { RunningApp } from '../e2e/helpers/harness'
import type { Print } from './browser'
import { compareTasks, timeEvent } from './manyTasks'
import { median } from './measure'

const SEARCHES = 9
/** The search begins when the typing has paused for so long. */
const PAUSE = 300

/** From the text to the first of a hundred hits on the device. */
async function timeSearches(page: Page, app: RunningApp): Promise<number> {
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('button', { name: 'Search', exact: true }).last().click()
  const field = page.getByRole('searchbox')
  await field.waitFor()
  await app.cutService(page)
  const times: number[] = []
  for (let run = 0; run < SEARCHES; run += 1) {
    const event = { name: 'input', pattern: 'windmill\\s+\\d' }
    times.push((await timeEvent(page, event, () => field.fill('windmill'))) - PAUSE)
    await field.fill('')
    await page.getByText('No Results').waitFor()
  }
  return median(times.slice(1))
}

/** The search without a network. Aim: at most 4 times as long. */
export const measureSearch = (folder: string, print: Print): Promise<void> =>
  compareTasks(folder, print, async (page, app) => ({
    'search-offline': await timeSearches(page, app),
  }))
