import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { branchId } from '../service/demo/createMap'
import { documentId } from '../service/demo/documents'
import { secondLogin } from '../service/demoLogin'
import { drawAtRandom, fold, photograph } from './helpers/drawAtRandom'
import { type Finger, putFinger, putMouse, type Spot } from './helpers/finger'
import { startApp, TABLET, testApp } from './helpers/harness'
import { makeRandom } from './helpers/makeRandom'
import { findBranch, findMiddle } from './helpers/mapSheet'
import { waitUntilQuiet } from './helpers/quiet'
import { soon } from './helpers/soon'

const app = testApp(startApp)

const path = `/mindmaps/${documentId('opening')}`

/** The keyboard brings a branch into view; then a finger finds it. */
async function tap(page: Page, name: string): Promise<void> {
  await findBranch(page, name).focus()
  await waitUntilQuiet(page)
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
  await waitUntilQuiet(page)
  await page.keyboard.press('Escape')
  await page.getByRole('toolbar').waitFor({ state: 'detached' })
  // Anywhere else the keyboard would take the map along.
  await findBranch(page, name).and(page.locator(':focus')).waitFor()
}

async function drag(page: Page, finger: Finger, name: string, by: Spot): Promise<void> {
  const { x, y } = await findMiddle(page, name)
  await finger.take({ x, y })
  await finger.move({ x: x + by.x, y: y + by.y })
  await finger.lift()
}

/** From its own page. */
async function deleteBranch(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'More options' }).last().click()
  await page.getByRole('menuitem', { name: 'Delete branch' }).click()
  await page
    .getByRole('button', { name: /^(Yes|OK|Delete)/ })
    .first()
    .click()
}

/** The map as it opens, as a picture. */
async function drawAnew(page: Page): Promise<Buffer> {
  await page.goto(new URL(path, page.url()).href)
  await findBranch(page, 'Food and drink').waitFor()
  await waitUntilQuiet(page)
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
  await finger.take(held)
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
  await soon(async () => {
    const pictures = await Promise.all([first, second].map(drawAnew))
    assert.ok(pictures[0]?.equals(pictures[1] as Buffer), 'the two see different maps')
  })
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
  await deleteBranch(second)
  await first.waitForTimeout(1500)
  await mouse.lift()
  await findBranch(first, 'The shop itself').waitFor({ state: 'detached' })
  await findBranch(first, 'Guests').waitFor()
})

test('the keyboard chooses branches together, and what others delete is chosen no longer', async () => {
  const page = await app.openSignedIn({ ...TABLET, path })
  const press = async (name: string) => {
    await findBranch(page, name).focus()
    await page.keyboard.press('Enter')
  }
  const isOn = (name: string) => findBranch(page, name).and(page.locator(':focus')).waitFor()
  await press('Multi-Select')
  await page.getByRole('toolbar', { name: 'Multi-Select' }).waitFor()
  await isOn('Opening Day')
  for (const name of ['With', 'Without']) await press(name)
  await page.getByText('2 ITEMS SELECTED').waitFor()
  const other = await app.openSignedIn({
    path: `/branches/${branchId('opening', 'With')}`,
    login: secondLogin,
  })
  await deleteBranch(other)
  await page.getByText('1 ITEM SELECTED').waitFor()
  assert.equal(await findBranch(page, 'Connect branches').isDisabled(), true)
  await press('Delete')
  await press('Yes')
  await findBranch(page, 'Without').waitFor({ state: 'detached' })
  await findBranch(page, 'Multi-Select').waitFor()
  await isOn('Soup, if it’s cold')
})

/** What they do is the same for a seed, but not who is faster. */
for (const [map, seed, isCutOff] of [
  ['opening', 12, true],
  ['year', 50, false],
] as const) {
  test(`two people do anything at once, and see the same map "${map}"`, async () => {
    const path = `/mindmaps/${documentId(map)}`
    const pages = await Promise.all([
      app.openSignedIn({ ...TABLET, path }),
      app.openSignedIn({ ...TABLET, path, login: secondLogin }),
    ])
    const painters = await Promise.all(
      pages.map(async (page, person) => {
        await page.getByRole('button', { name: 'Multi-Select' }).waitFor()
        return { page, finger: await putFinger(page), random: makeRandom(2 * seed + person) }
      }),
    )
    if (isCutOff) await app.cutService(pages[0])
    const [first = 0, second = 0] = await Promise.all(painters.map((each) => drawAtRandom(each, 7)))
    if (isCutOff) await app.restoreService(pages[0])
    // There may be none in view.
    if (painters[0]) await fold(painters[0]).catch(() => {})
    // How much gets done depends on the machine.
    assert.ok(first > 0 && second > 0, `they did only ${first} and ${second} things`)
    // Whoever was cut off tries again after some seconds.
    await pages[0].waitForTimeout(isCutOff ? 20_000 : 4000)
    await soon(async () => {
      const [one, other] = await Promise.all(painters.map(photograph))
      assert.ok(one?.equals(other as Buffer), 'the two see different maps')
    })
  })
}
