import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { branchId } from '../service/demo/createMap'
import { documentId } from '../service/demo/documents'
import { secondLogin } from '../service/demoLogin'
import { type Finger, putFinger, putMouse, type Spot } from './finger'
import { startApp, TABLET, testApp } from './harness'

const app = testApp(startApp)

const path = `/mindmaps/${documentId('opening')}`
const findBranch = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

async function findMiddle(page: Page, name: string): Promise<Spot> {
  const box = await findBranch(page, name).boundingBox()
  assert.ok(box, name)
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 }
}

/** The keyboard brings a branch into view; then a finger finds it. */
async function tap(page: Page, name: string): Promise<void> {
  await findBranch(page, name).focus()
  await page.waitForTimeout(500)
  const { x, y } = await findMiddle(page, name)
  await page.touchscreen.tap(x, y)
}

async function addBranch(page: Page, parent: string, name: string): Promise<void> {
  await tap(page, parent)
  await page.getByRole('button', { name: 'Add a child branch', exact: true }).click()
  await page.keyboard.type(name)
  await page.keyboard.press('Enter')
  await findBranch(page, name).waitFor()
  // Leaves the new branch, which the map has moved to.
  await page.waitForTimeout(500)
  await page.keyboard.press('Escape')
  await page.getByRole('toolbar').waitFor({ state: 'detached' })
}

async function drag(page: Page, finger: Finger, name: string, by: Spot): Promise<void> {
  const { x, y } = await findMiddle(page, name)
  await finger.press({ x, y })
  await finger.move({ x: x + by.x, y: y + by.y })
  await finger.lift()
}

/** The map as it opens, as a picture. */
async function drawAnew(page: Page): Promise<Buffer> {
  await page.goto(new URL(path, page.url()).href)
  await findBranch(page, 'Food and drink').waitFor()
  // Pictures come last.
  await page.waitForTimeout(4000)
  return page.screenshot({ clip: { x: 0, y: 110, width: 1024, height: 650 } })
}

test('two people draw one map at once, and see the same one', async () => {
  const [first, second] = await Promise.all([
    app.openSignedIn({ ...TABLET, path }),
    app.openSignedIn({ ...TABLET, path, login: secondLogin }),
  ])
  const finger = await putFinger(second)
  await findBranch(second, 'Guests').waitFor()
  await Promise.all([
    addBranch(first, 'Food and drink', 'Lemonade'),
    drag(second, finger, 'The shop itself', { x: -30, y: 150 }),
  ])
  await findBranch(second, 'Lemonade').waitFor()

  // What is under a finger stays, whatever others do.
  const held = await findMiddle(second, 'Food and drink')
  await finger.press(held)
  await finger.move({ x: held.x + 20, y: held.y - 60 })
  await tap(first, 'Programme')
  await first.getByRole('button', { name: 'Style', exact: true }).click()
  await first.getByRole('tab', { name: 'Style', exact: true }).waitFor()
  await first.goBack()
  await findBranch(first, 'Guests').waitFor()
  await first.keyboard.press('Escape')
  await addBranch(first, 'Programme', 'Old friends')
  assert.equal(await findBranch(second, 'Old friends').count(), 0)
  await finger.lift()
  await findBranch(second, 'Old friends').waitFor()

  await second.waitForTimeout(1500)
  const pictures = await Promise.all([first, second].map(drawAnew))
  assert.ok(pictures[0]?.equals(pictures[1] as Buffer), 'the two see different maps')
})

test('a branch that goes while somebody moves it leaves nothing behind', async () => {
  const [first, second] = await Promise.all([
    app.openSignedIn({ ...TABLET, path }),
    app.openSignedIn({
      path: `/branches/${branchId('opening', 'The shop itself')}`,
      login: secondLogin,
    }),
  ])
  const mouse = putMouse(first)
  const at = await findMiddle(first, 'The shop itself')
  await mouse.press(at)
  await mouse.move({ x: at.x, y: at.y + 100 })
  await second.getByRole('button', { name: 'More options' }).last().click()
  await second.getByRole('menuitem', { name: 'Delete branch' }).click()
  await second
    .getByRole('button', { name: /^(Yes|OK|Delete)/ })
    .first()
    .click()
  await first.waitForTimeout(1500)
  await mouse.lift()
  await findBranch(first, 'The shop itself').waitFor({ state: 'detached' })
  await findBranch(first, 'Guests').waitFor()
})
