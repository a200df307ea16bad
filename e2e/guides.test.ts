/*
 * Drives the guides and the fields of the gallery in a browser, by finger, mouse and keyboard.
 * Each test opens its own page, acts on it and then reads either the log that the page writes or
 * the measured place of an element. Checks on things that are still moving are wrapped in soon.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { putFinger } from './helpers/finger'
import { TABLET, testGallery } from './helpers/harness'
import { soon } from './helpers/soon'

const gallery = testGallery('guides', 'fields')

/**
 * Options are spread last, so a test can replace the path as well as add settings.
 */
const open = (options = {}) => gallery.openPage({ path: '/guides/Tour', ...options })

/**
 * The log holds the whole history, such as "page 1, page 2". Matching it exactly therefore also
 * proves that no other page was reported in between.
 */
const waitForLog = (page: Page, log: string) =>
  page.getByTestId('log').getByText(log, { exact: true }).waitFor()

/** Where the moving disc of a page is. */
const findDisc = (page: Page, index: number) =>
  page
    .locator('svg g path')
    .nth(index)
    .evaluate((disc) => Math.round(disc.getBoundingClientRect().x - innerWidth / 2))

/**
 * A start to the right of the end moves the content left, towards the next page.
 */
async function swipe(page: Page, from: number, to: number): Promise<void> {
  const finger = await putFinger(page)
  await finger.press({ x: from, y: 300 })
  await finger.move({ x: to, y: 300 }, 8)
  await finger.lift()
}

test('a tour turns with a finger, and only the current page moves', async () => {
  const page = await open()
  // Both places are taken before anything is awaited. Once the first disc has moved, the second
  // still has to be where it was.
  const [first, second] = [await findDisc(page, 0), await findDisc(page, 1)]
  await soon(async () => assert.notEqual(await findDisc(page, 0), first))
  assert.equal(await findDisc(page, 1), second)

  await swipe(page, 350, 50)
  await waitForLog(page, 'page 1')
  await page.getByRole('button', { name: 'Last page' }).tap()
  await waitForLog(page, 'page 1, page 2')
  // On the last page this button leads back to the first, which the log adds as page 0.
  await page.getByRole('button', { name: 'GOT IT' }).tap()
  await waitForLog(page, 'page 1, page 2, page 0')
})

test('no pages fly by for whoever wants less motion', async () => {
  const page = await open({ reducedMotion: 'reduce' })
  // The handle keeps the set alive in the browser, so the listener goes on filling it after this
  // call. Scroll events of an element do not bubble, hence the capture.
  const places = await page.evaluateHandle(() => {
    const seen = new Set<number>()
    const note = ({ target }: Event) => seen.add((target as Element).scrollLeft)
    document.addEventListener('scroll', note, { capture: true })
    return seen
  })
  await page.getByRole('button', { name: 'Last page' }).tap()
  await waitForLog(page, 'page 2')
  // A jump leaves a single scroll position behind; an animated turn would leave several.
  assert.equal(await places.evaluate((seen) => seen.size), 1)
})

test('a tour turns with a mouse and keeps its page when the window changes', async () => {
  const page = await open(TABLET)
  await page.getByText('Swipe left').waitFor()
  await page.mouse.move(700, 300)
  await page.mouse.down()
  await page.mouse.move(300, 300, { steps: 5 })
  await page.mouse.up()
  await waitForLog(page, 'page 1')
  await page.setViewportSize({ width: 600, height: 900 })
  // Gives a wrong page change after the resize time to reach the log before it is read again.
  await page.waitForTimeout(800)
  await waitForLog(page, 'page 1')
  await soon(async () => {
    const box = await page.getByText('Invite your team').boundingBox()
    assert.ok(box && box.x >= 0 && box.x + box.width <= 600)
  })
})

test('in a wide window a guide has buttons and dots, and Escape leaves it', async () => {
  const page = await open({ ...TABLET, path: '/guides/Planner' })
  const press = (name: string) => page.getByRole('button', { name }).click()
  // A page beside the current one may exist in the document too, so the title has to lie fully
  // between the edges of the window.
  const expectShown = (title: string) =>
    soon(async () => {
      const box = await page.getByText(title).boundingBox()
      assert.ok(box && box.x >= 0 && box.x + box.width <= TABLET.viewport.width, title)
    })
  await press('Next page')
  await expectShown('Add a task')
  // Only what is seen can be reached.
  const leaving = page.getByRole('button', { name: 'DISMISS' })
  // The button is already in the document but inside an inert part, as its page is not the current
  // one.
  await soon(async () =>
    assert.ok(await leaving.evaluate((button) => button.closest('[inert]') !== null)),
  )
  // Of five dots the third is in the middle, so the fifth lies two steps of 14 pixels to the
  // right, 28 in all. The click lands 5 pixels above the row, so a dot has to react a little
  // outside of it too.
  const middle = TABLET.viewport.width / 2
  const row = (await page.getByTestId('dots').boundingBox()) ?? assert.fail()
  // The last of five.
  await page.mouse.click(middle + 2 * 14, row.y - 5)
  await expectShown("That's your Planner!")
  await press('Previous page')
  await expectShown('Plan from anywhere')
  // Escape does not leave at once; the question still has to be answered.
  await page.keyboard.press('Escape')
  await press('YES, QUIT GUIDE')
  await waitForLog(page, 'quit')
})

test('leaving a tour asks first', async () => {
  const page = await open()
  await page.getByRole('button', { name: 'DISMISS' }).tap()
  // After a refusal the tour has to be open still, or the second dismissal would find no button.
  await page.getByRole('button', { name: 'NO, CONTINUE' }).tap()
  await page.getByRole('button', { name: 'DISMISS' }).tap()
  await page.getByRole('button', { name: 'YES, QUIT GUIDE' }).tap()
  await waitForLog(page, 'quit true')
})

test('a label leaves the inside of its field to the text', async () => {
  const page = await gallery.openPage({ path: '/fields/Outlined fields' })
  const field = page.getByRole('textbox', { name: 'Full name' })
  const label = page.getByText('Full name')
  const expectInside = async (expected: boolean) => {
    // Waits for the label to settle, so that a check cannot pass on the place it is just leaving.
    await page.waitForTimeout(250)
    await soon(async () => {
      const [inner, outer] = [await label.boundingBox(), await field.boundingBox()]
      // Inside means that the label starts below the top edge of the field. A missing box gives
      // null, which equals neither true nor false and fails the check.
      assert.equal(inner && outer && inner.y > outer.y, expected)
    })
  }
  await expectInside(true)
  await page.getByRole('button', { name: 'Focus name' }).tap()
  assert.equal(await field.evaluate((input) => input === document.activeElement), true)
  await expectInside(false)
  await field.blur()
  await expectInside(true)
})

/** The last row that is drawn. */
const findLastRow = (page: Page) =>
  page
    .getByText(/^Today \d+$/)
    .evaluateAll((rows) => Math.max(...rows.map((row) => Number(row.textContent?.split(' ')[1]))))

test('a paused list draws no further rows until it is resumed', async () => {
  const page = await gallery.openPage({ path: '/fields/List in sections' })
  const list = page.getByTestId('chats')
  const press = (name: string) => page.getByRole('button', { name, exact: true }).tap()
  await page.getByText('Today 5', { exact: true }).waitFor()
  await press('Pause')
  // Resuming something else must not wake the paused list.
  await press('Resume other')
  const last = await findLastRow(page)
  // Scrolls 4720 pixels down directly, which would normally call for more rows.
  await list.evaluate((view) => Object.assign(view, { scrollTop: 40 * 118 }))
  // That nothing is drawn cannot be awaited, so the list gets half a second to do it wrongly.
  await page.waitForTimeout(500)
  assert.equal(await findLastRow(page), last)
  await press('Resume')
  await page.getByText(`Today ${last + 1}`, { exact: true }).waitFor()
  await press('To the top')
  await page.waitForFunction(() => document.querySelector('[data-testid=chats]')?.scrollTop === 0)
})
