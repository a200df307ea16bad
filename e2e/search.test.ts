import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { taskId } from '../service/demo/taskId'
import { TestClient, update } from '../service/testing/TestClient'
import { testApp } from './helpers/harness'

const app = testApp()

const PATH = '/all-tasks/search'
const TASK = 'Find a name for the collection'

const getField = (page: Page) => page.getByRole('searchbox')
const getHit = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const getTop = async (view: Locator) => Math.round((await view.boundingBox())?.y ?? Number.NaN)

/** Keeps the answers to searches back until the result is called. */
async function holdAnswers(page: Page): Promise<() => void> {
  let release = () => {}
  const released = new Promise<void>((resolve) => {
    release = resolve
  })
  await page.route(/\/search\?/, async (route) => {
    await released
    // The page may have given up by now.
    await route.continue().catch(() => {})
  })
  return release
}

test('a hit opens, and back leads to the same place among the hits as they are now', async () => {
  const page = await app.openSignedIn({ path: PATH })
  await getField(page).and(page.locator(':focus')).waitFor()
  await page.keyboard.type('the')
  await page.getByRole('button', { name: 'Clear' }).waitFor()
  const hit = getHit(page, TASK)
  while (!(await hit.isVisible())) {
    await page.mouse.move(200, 500)
    await page.mouse.wheel(0, 400)
    await page.waitForTimeout(50)
  }
  await hit.scrollIntoViewIfNeeded()
  const top = await getTop(hit)
  await hit.tap()
  await page.waitForURL('**/tasks/*')

  const client = await TestClient.signIn(app.service)
  const rename = update('TASK', taskId('autumn', TASK), (patches) => patches.update('name', 'Name'))
  await client.send(rename)
  await page.getByText('Name', { exact: true }).filter({ visible: true }).first().waitFor()
  await page.goBack()
  await getHit(page, 'Name').waitFor()
  assert.equal(await getTop(getHit(page, 'Name')), top)
  assert.equal(await getField(page).inputValue(), 'the')
})

test('further rows come to a browser that calls itself busy, as for two seconds after a scroll', async () => {
  const page = await app.openSignedIn({ path: PATH })
  await page.addInitScript(() => {
    window.requestIdleCallback = () => 0
  })
  await page.reload()
  await getField(page).fill('the')
  await getHit(page, 'Plaster the back room').waitFor({ state: 'attached' })
})

test('an answer that comes after the text was cleared shows nothing', async () => {
  const page = await app.openSignedIn({ path: PATH })
  const release = await holdAnswers(page)
  const asked = page.waitForRequest(/\/search\?/)
  await getField(page).fill('oak')
  await asked
  await getField(page).press('Escape')
  release()
  await page.waitForTimeout(500)
  assert.equal(await getField(page).inputValue(), '')
  await page.getByText('No Results').waitFor()
  // The key has cleared the field, and the screen is still there for the next search.
  await page.keyboard.type('oak')
  await getHit(page, 'Order oak for the first thirty tables').waitFor()
})

test('without a network the device’s own tasks and branches are found, by keyboard too', async () => {
  const page = await app.openSignedIn({ path: PATH })
  await getField(page).waitFor()
  await page.context().setOffline(true)
  await getField(page).fill('council')
  await getHit(page, 'Ask the council about the awning').waitFor()
  const notice = page.getByText(/^Your device is offline/)
  await notice.waitFor()
  await page.getByRole('combobox', { name: 'Search in' }).tap()
  await page.getByRole('option', { name: 'Branches' }).tap()
  await getField(page).fill('sawmill')
  const branch = getHit(page, 'The sawmill')
  await branch.waitFor()
  await page.context().setOffline(false)
  await notice.waitFor({ state: 'detached' })
  await getField(page).focus()
  while (!(await branch.and(page.locator(':focus')).count())) await page.keyboard.press('Tab')
  await page.keyboard.press('Enter')
  await page.waitForURL('**/mindmaps/*')
})
