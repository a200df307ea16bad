/*
 * Plays through the planner as signed-in users meet it: planning and dragging tasks, swiping
 * between columns, leaving for other screens and coming back, adding a task from a link and
 * reading the guide. The tests share one app and its service, so what one of them changes there
 * stays for those after it. Touches go through a finger that is put on the page once and then
 * pressed, moved and lifted at measured spots, which is why cards must be in place before they are
 * measured.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { taskId } from '../service/demo/taskId'
import { newcomerLogin, secondLogin } from '../service/demoLogin'
import { TestClient, update } from '../service/testing/TestClient'
import { type Finger, putFinger, type Spot } from './helpers/finger'
import { TABLET, testApp } from './helpers/harness'
import { soon } from './helpers/soon'

const app = testApp()

const PATH = '/all-tasks/my-planner'
const OAK = 'Order oak for the first thirty tables'

const findCard = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/**
 * Aims 60 pixels in from the left edge and at half the height: a card at 20, 100 that is 40 high
 * is touched at 80, 120.
 */
async function findSpot(page: Page, name: string): Promise<Spot> {
  const box = await findCard(page, name).boundingBox()
  assert.ok(box, name)
  return { x: box.x + 60, y: box.y + box.height / 2 }
}

/** What comes to lie under the finger takes no notice of the second press. */
async function pressTwice(page: Page, finger: Finger, name: string): Promise<void> {
  // Measured once, before the first press, because the button may be gone by the second. Asking
  // for it again would then fail instead of pressing whatever has taken its place.
  const box = await page.getByRole('button', { name, exact: true }).boundingBox()
  assert.ok(box, name)
  for (let press = 0; press < 2; press += 1) {
    await finger.press({ x: box.x + box.width / 2, y: box.y + box.height / 2 })
    await finger.lift()
    await page.waitForTimeout(120)
  }
}

/** The cards of the first column from top to bottom, with a tick for those that are done. */
async function readNow(page: Page): Promise<string[]> {
  const boxes = await page.getByRole('checkbox').all()
  const cards = await Promise.all(
    boxes.map(async (box) => ({
      place: await box.boundingBox(),
      text: `${(await box.isChecked()) ? '✓ ' : ''}${await box.getAttribute('aria-label')}`,
    })),
  )
  // Only boxes that start less than 100 pixels from the left belong to the first column; those
  // without a place are dropped. Sorting by height is needed because the page may hold the cards
  // in another order than it shows them.
  return cards
    .flatMap(({ place, text }) => (place && place.x < 100 ? [{ y: place.y, text }] : []))
    .sort((one, other) => one.y - other.y)
    .map(({ text }) => text)
}

test('a day is planned and done while somebody else completes one of its tasks', async () => {
  const colleague = await TestClient.signIn(app.service, secondLogin.email)
  const page = await app.openSignedIn({ path: PATH })
  await page.getByRole('button', { name: 'Add tasks' }).tap()
  await page.getByRole('menuitem', { name: 'Unplanned' }).tap()
  // What is done can be planned, too, and says so.
  await page.getByRole('combobox', { name: 'Renew the fire insurance, Completed' }).waitFor()
  for (const name of ['Sharpen the planes', 'Return the library books']) {
    // Searches for "RPEN THE PLANES" and "URN THE LIBRARY BOOKS", so the search has to match
    // inside a word and ignore case.
    await page.getByRole('searchbox').fill(name.slice(3).toUpperCase())
    // Until the search has narrowed the list to one task, several planner pickers are there and
    // the tap below couldn't tell which one is meant.
    await page.waitForFunction(
      () => document.querySelectorAll('[role=combobox][aria-label^="My Planner"]').length === 1,
    )
    await page.getByText(name, { exact: true }).waitFor()
    await page.getByRole('combobox', { name: 'My Planner' }).tap()
    await page.getByRole('option', { name: 'Now' }).tap()
  }
  // Ends the search alone.
  await page.getByRole('searchbox').press('Escape')
  const finger = await putFinger(page)
  await pressTwice(page, finger, 'SAVE')

  await findCard(page, 'Return the library books').waitFor()
  // The target is measured before the drag starts, as cards may move aside once one is held.
  const top = await findSpot(page, 'Call the dentist')
  await finger.hold(await findSpot(page, 'Return the library books'))
  await finger.move(top)
  const complete = update('TASK', taskId('autumn', OAK), (patches) =>
    patches.update('status', 'COMPLETED'),
  )
  // The colleague's change arrives while the card is still held. The finger moves once more and
  // lifts only after that, so the drag has to outlast the update.
  await colleague.send(complete)
  await finger.move({ x: top.x, y: top.y - 10 })
  await finger.lift()
  await page.getByRole('checkbox', { name: 'Return the library books' }).tap()

  // The dragged card was dropped on the dentist's place and comes first; the task that the
  // colleague completed keeps its place and gains a tick.
  const day = ['✓ Return the library books', 'Call the dentist', `✓ ${OAK}`, 'Sharpen the planes']
  await page.getByRole('checkbox', { name: OAK, checked: true }).waitFor()
  assert.deepEqual(await readNow(page), day)
  // A second sign-in reads the day from the service, which shows that the order was saved and not
  // just drawn on the first page.
  const second = await app.openSignedIn({ ...TABLET, path: PATH })
  await second.getByRole('checkbox', { name: /library/, checked: true }).waitFor()
  assert.deepEqual(await readNow(second), day)
})

test('columns that another screen hides are in place when it goes, also on a phone turned meanwhile', async () => {
  const [upright, sideways] = [
    { width: 360, height: 640 },
    { width: 640, height: 360 },
  ]
  const page = await app.openSignedIn({ path: PATH, viewport: upright })
  const card = findCard(page, 'Holiday plans for August')
  const finger = await putFinger(page)
  await card.waitFor()
  // Two swipes of 200 pixels to the left, each in 6 steps, bring the card's column into view. The
  // waits of 500 and 1000 milliseconds let the columns come to rest.
  for (const column of [1, 2]) {
    await finger.press({ x: 300, y: 450 })
    await finger.move({ x: 100, y: 450 }, 6)
    await finger.lift()
    await page.waitForTimeout(column * 500)
  }
  await card.tap()
  await page.getByRole('tab', { name: 'Notes' }).waitFor()
  // Turned while the task covers the planner, so the columns get their new width unseen.
  await page.setViewportSize(sideways)
  await page.goBack()
  await soon(async () => {
    const box = await card.boundingBox()
    // The whole card must lie within the 640 pixels of the turned window. A planner still scrolled
    // for a width of 360 would leave it cut off or outside.
    assert.ok(box && box.x >= 0 && box.x + box.width <= sideways.width, JSON.stringify(box))
  })
})

test('a press that another screen has covered before it ends opens nothing', async () => {
  const page = await app.openSignedIn({ ...TABLET, path: PATH })
  const card = findCard(page, OAK)
  await card.waitFor()
  await page.getByRole('button', { name: /^Notifications/ }).click()
  await page.waitForURL('**/notifications**')
  // Going back leaves the notifications one step ahead in the history, so that they can come up
  // later without another press.
  await page.goBack()
  const { x, y } = await findSpot(page, OAK)
  await page.mouse.move(x, y)
  await page.mouse.down()
  // The button is down on the card when the other screen arrives and is let go above that one.
  await page.goForward()
  await card.waitFor({ state: 'hidden' })
  await page.mouse.up()
  // A screen that opened by mistake would need a moment to change the address, so the check waits
  // for it.
  await page.waitForTimeout(500)
  assert.match(page.url(), /notifications/)

  // What helps people to press tells neither a pointer nor a place.
  await page.getByRole('button', { name: 'Back', exact: true }).evaluate((button) => {
    // Events made like this carry no coordinates and report 0, 0 wherever the button lies. The
    // detail of 1 marks them as a single press.
    for (const type of ['mousedown', 'mouseup', 'click']) {
      button.dispatchEvent(new MouseEvent(type, { bubbles: true, cancelable: true, detail: 1 }))
    }
  })
  await card.waitFor()
})

test('a link to a new task opens the form once', async () => {
  const page = await app.openSignedIn({ path: `${PATH}?new=true` })
  const field = page.getByLabel('Task name')
  await field.fill('Buy candles')
  await field.press('Enter')
  await findCard(page, 'Buy candles').press('Enter')
  await page.getByRole('heading', { name: 'My Planner' }).waitFor({ state: 'detached' })
  await page.goBack()
  // The keyboard goes on from there.
  await page.locator('[aria-label="Buy candles"]:focus').waitFor()
  // The link's new=true must not open the form a second time, neither on the way back nor after
  // the reload below.
  assert.equal(await field.count(), 0)
  await page.reload()
  await findCard(page, 'Buy candles').waitFor()
  assert.equal(await field.count(), 0)
})

/** Once it rests in the middle of the window, and has been looked at. */
async function waitForPage(page: Page, title: string): Promise<void> {
  await page.waitForFunction((text) => {
    const headings = [...document.querySelectorAll('[role=heading], h1')]
    const box = headings.find((each) => each.textContent === text)?.getBoundingClientRect()
    // Left and right edge add up to the window's width when the heading is centred: 100 and 700 in
    // a window of 800 leave 0. Less than 2 allows the middle to be off by under one pixel.
    return box && Math.abs(box.left + box.right - innerWidth) < 2
  }, title)
  await page.waitForTimeout(500)
}

test('the guide is read once, with the keyboard too', async () => {
  const options = { ...TABLET, path: PATH, login: newcomerLogin }
  const page = await app.openSignedIn(options)
  await waitForPage(page, 'Home to getting things done')
  const titles = ['Add a task', 'Plan your tasks', 'Plan from anywhere', "That's your Planner!"]
  // Each key waits for its page to settle before the next one is pressed, so none is lost in a
  // movement.
  for (const title of titles) {
    await page.keyboard.press('ArrowRight')
    await waitForPage(page, title)
  }
  // Behind the arrow that leads back stands the page's own button.
  for (let tab = 0; tab < 2; tab += 1) await page.keyboard.press('Tab')
  await page.locator(':focus').getByText('GOT IT').waitFor()
  await page.keyboard.press('Enter')
  const guide = page.getByRole('heading', { name: 'Home to getting things done' })
  await guide.waitFor({ state: 'detached' })

  // The same user signs in anew, so that the guide stays away because the service knows it was
  // read.
  const second = await app.openSignedIn(options)
  await second.getByText('Add new tasks here').first().waitFor()
  assert.equal(await second.getByRole('heading', { name: 'Add a task' }).count(), 0)
  await second.getByRole('button', { name: 'More options' }).click()
  await second.getByRole('menuitem', { name: 'Open help guide' }).click()
  await waitForPage(second, 'Home to getting things done')
  // The keys of another screen don't turn it.
  await second.getByRole('button', { name: 'Notifications' }).click()
  await second.getByRole('heading', { name: 'Notifications' }).waitFor()
  await second.keyboard.press('ArrowRight')
  await second.goBack()
  // Had the arrow key reached the guide behind the notifications, it would now show "Add a task".
  await waitForPage(second, 'Home to getting things done')
})
