import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { putFinger, putHand, putMouse, type Spot } from './helpers/finger'
import { testGallery } from './helpers/harness'
import { letPass } from './helpers/letPass'
import { soon } from './helpers/soon'

const gallery = testGallery('board', 'sortable')

/** So high that no list has to scroll: a browser then doesn't tell when a touch has become a swipe. */
const HIGH = { viewport: { width: 390, height: 2400 } }
const LONG = 500

async function findMiddle(
  page: Page,
  name: RegExp,
  role: 'button' | 'checkbox' = 'button',
): Promise<Spot> {
  const box = await page.getByRole(role, { name }).first().boundingBox()
  assert.ok(box, String(name))
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 }
}

const expectCopies = (page: Page, count: number) =>
  soon(async () => {
    const copies = page.locator('[aria-hidden]').getByRole('button', { includeHidden: true })
    assert.equal(await copies.count(), count)
  })

for (const [path, name] of [
  ['/board/Categories', /^Sketches 2:/],
  ['/sortable/Checklist', /^Book the hall$/],
] as const) {
  test(`only a finger that holds still and a mouse that pulls lift a row: ${path}`, async () => {
    const page = await gallery.openPage({ path, ...HIGH })
    const finger = await putFinger(page)
    const { x, y } = await findMiddle(page, name)
    // Faster than a press is felt.
    await Promise.all([
      finger.press({ x, y }),
      finger.move({ x, y: y - 60 }, 1),
      finger.move({ x, y: y - 120 }, 1),
    ])
    await letPass(page, LONG)
    await expectCopies(page, 0)
    await finger.lift()
    await letPass(page, LONG)
    await expectCopies(page, 0)

    const place = await findMiddle(page, name)
    await finger.hold(place)
    await expectCopies(page, 1)
    await finger.lift()
    await expectCopies(page, 0)

    const mouse = putMouse(page)
    await mouse.hold(place)
    await expectCopies(page, 0)
    await mouse.move({ x: place.x + 3, y: place.y + 4 }, 1)
    await expectCopies(page, 1)
    await mouse.lift()
    await expectCopies(page, 0)

    // The browser's menu keeps the button's release to itself.
    await mouse.press(place)
    await mouse.move({ x: place.x, y: place.y + 9 }, 2)
    await expectCopies(page, 1)
    const session = await page.context().newCDPSession(page)
    await session.send('Input.dispatchMouseEvent', { type: 'mouseMoved', ...place, buttons: 0 })
    await expectCopies(page, 0)
  })
}

test('a mouse takes a card by its check box, too, and ticks nothing with that', async () => {
  const page = await gallery.openPage({ path: '/board/Categories', ...HIGH })
  const mouse = putMouse(page)
  const box = await findMiddle(page, /^Sketches 2:/, 'checkbox')
  await mouse.press(box)
  await mouse.move({ x: box.x + 2, y: box.y + 9 }, 2)
  await expectCopies(page, 1)
  await mouse.lift()
  await expectCopies(page, 0)
  await page.getByRole('checkbox', { name: /^Sketches 2:/, checked: false }).waitFor()
})

test('a card falls with the finger that holds it, though another one stays and moves', async () => {
  const page = await gallery.openPage({ path: '/board/Categories', ...HIGH })
  const hand = await putHand(page)
  const holding = { ...(await findMiddle(page, /^Sketches 2:/)), id: 1 }
  const other = { x: 200, y: 1500, id: 2 }
  await hand.press(holding)
  await letPass(page, LONG)
  await expectCopies(page, 1)
  await hand.move({ x: 0, y: 30 }, holding)
  await hand.press(other)
  await hand.lift(holding)
  await expectCopies(page, 0)
  await hand.move({ x: 0, y: -80 }, other)
  await hand.lift(other)
  await expectCopies(page, 0)
})

test('a finger ticks nothing that others have moved below it', async () => {
  const page = await gallery.openPage({ path: '/board/Categories', ...HIGH })
  const findBox = (name: RegExp) => page.getByRole('checkbox', { name })
  const finger = await putFinger(page)
  const place = await findMiddle(page, /^Sketches 2:/, 'checkbox')
  await finger.press(place)
  await page.evaluate(() => {
    const { boardCards } = globalThis as unknown as { boardCards: { remove(id: string): void } }
    boardCards.remove('Sketches 2')
  })
  await soon(async () => {
    assert.deepEqual(await findMiddle(page, /^Sketches 3:/, 'checkbox'), place)
  })
  await finger.lift()
  await findBox(/^Sketches 5:/).tap()
  await findBox(/^Sketches 5:/)
    .and(page.getByRole('checkbox', { checked: true }))
    .waitFor()
  assert.equal(await findBox(/^Sketches 3:/).isChecked(), false)
})
