/*
 * Opens two gallery sections, each on a fresh page, and checks what lies over the page and what
 * lets touches pass to it. The first test presses a button while panels are up, then opens and
 * closes a panel's dialog; the second measures the falling strips and waits for them to leave,
 * once on request and once unprompted.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import { testGallery } from './helpers/harness'

const gallery = testGallery('overlayHost')

test('panels let touches beside them through, and their dialogs lie above them', async () => {
  const page = await gallery.openPage({ path: '/overlayHost/Overlay' })
  await page.getByRole('button', { name: 'Add panels' }).tap()
  await page.getByRole('button', { name: 'Pressed 0' }).tap()
  await page.getByRole('button', { name: 'Pressed 1' }).waitFor()
  await page.getByRole('button', { name: 'Open from First' }).tap()
  const dialog = page.getByRole('dialog', { name: 'Dialog of First' })
  await dialog.getByText('Above its panel').waitFor()
  await page.keyboard.press('Escape')
  await dialog.waitFor({ state: 'hidden' })
})

test('confetti falls over the whole window, lets touches through and goes', async () => {
  const page = await gallery.openPage({ path: '/overlayHost/Confetti' })
  const strip = page.locator('img[src*="confetti-sprite"]')
  await strip.first().waitFor({ state: 'attached' })
  assert.equal(await strip.count(), 21)
  const { width, height } = (await strip.first().boundingBox()) ?? { width: 0, height: 0 }
  // Three times 390 makes a strip 1170 wide.
  assert.deepEqual([width, Math.round(height)], [3 * 390, 860])
  await page.getByRole('button', { name: 'Stop' }).tap()
  // One second is enough after Stop; the six seconds further down cover a run that nobody stops.
  await strip.first().waitFor({ state: 'detached', timeout: 1000 })
  await page.getByRole('button', { name: 'Start' }).tap()
  await strip.first().waitFor({ state: 'attached' })
  await strip.first().waitFor({ state: 'detached', timeout: 6000 })
})
