/*
 * Presses, taps and pulls rows of tasks on gallery pages and checks what they report. A row tells
 * of a press or a hold through the hash of the address, so a hash that is still empty shows that
 * no row took the press for itself.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { testGallery } from './helpers/harness'

const gallery = testGallery('tasks')

/** What the row told of the last press. */
const readHash = (page: Page) => new URL(page.url()).hash

test('a row opens its task and ticks it, by keyboard as by finger', async () => {
  const page = await gallery.openPage({ path: '/tasks/Open%20tasks' })
  await page.getByRole('button', { name: 'Order new fabric' }).focus()
  await page.keyboard.press('Tab')
  await page.keyboard.press('Space')
  await page.getByRole('checkbox', { name: 'Order new fabric', checked: true }).waitFor()
  await page.keyboard.press('Space')
  await page.getByRole('checkbox', { name: 'Order new fabric', checked: false }).waitFor()
  // Space on the checkbox ticked and unticked the task without opening it.
  assert.equal(readHash(page), '')
  await page.keyboard.press('Shift+Tab')
  await page.keyboard.press('Enter')
  await page.waitForURL('**#plain')
  // `force` skips Playwright's check that the text itself would receive the tap, so it may land on
  // whatever of the row lies over it.
  await page.getByText('Due Tomorrow').tap({ force: true })
  await page.waitForURL('**#high')
})

test('a held row tells where in its card it is held; the picture’s button is its own', async () => {
  const page = await gallery.openPage({ path: '/tasks/Cover%20image' })
  await page.getByRole('button', { name: 'Larger cover image', pressed: false }).tap()
  await page.getByRole('button', { name: 'Larger cover image', pressed: true }).waitFor()
  assert.equal(readHash(page), '')
  const card = await page
    .getByRole('button', { name: 'Draw the window', exact: true })
    .boundingBox()
  // The press below is 150 pixels down and has to be inside the card.
  assert.ok(card && card.height > 200)
  await page.mouse.move(card.x + 100, card.y + 150)
  await page.mouse.down()
  // A mouse lifts it by pulling.
  await page.mouse.move(card.x + 105, card.y + 150)
  // The numbers are where the press began, not where the mouse is after its pull of 5 pixels: 100,
  // not 105.
  await page.waitForURL('**#cover,100,150')
  await page.mouse.up()
})
