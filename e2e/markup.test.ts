import assert from 'node:assert/strict'
import { test } from 'node:test'
import { testGallery } from './helpers/harness'

const gallery = testGallery('markup')

test('links in texts open a screen, a page outside, or nothing that is unsafe', async () => {
  const page = await gallery.openPage({ path: '/markup', permissions: ['clipboard-read'] })
  const readClipboard = () => page.evaluate(() => navigator.clipboard.readText())

  await page.getByRole('link', { name: 'Website relaunch' }).first().click()
  await page.getByRole('status').getByText('Opens Project-board').waitFor()
  await page.getByRole('link', { name: 'Choose the colours' }).first().press('Enter')
  await page.getByRole('status').getByText('Opens Task-task').waitFor()

  const address = page.getByRole('link', { name: 'https://example.com/a' })
  await page
    .context()
    .route('https://example.com/**', (route) => route.fulfill({ body: 'Outside' }))
  const opening = page.waitForEvent('popup')
  await address.tap()
  const outside = await opening
  await outside.getByText('Outside').waitFor()
  assert.match(outside.url(), /\?with=a&query=too$/)
  assert.equal(await outside.evaluate(() => window.opener), null)
  await outside.close()

  // A long press copies, and the click at its end opens nothing.
  await address.click({ delay: 700 })
  await page.getByRole('status').getByText('Copied URL to clipboard').waitFor()
  assert.match(await readClipboard(), /^https:\/\/example\.com\/a.*too$/)
  assert.equal(page.context().pages().length, 1)

  const trap = page.getByRole('link', { name: 'A trap' })
  await trap.press('Enter')
  const alert = page.getByRole('alertdialog', { name: "Can't open browser" })
  await alert.getByRole('button', { name: 'COPY LINK' }).press('Enter')
  await page.waitForFunction(
    async () => (await navigator.clipboard.readText()) === 'javascript:alert(1)',
  )
  assert.ok(await trap.evaluate((link) => link === document.activeElement))
})

test('a text is copied as it is seen, with its links', async () => {
  const page = await gallery.openPage({
    path: '/markup',
    hasTouch: false,
    isMobile: false,
    permissions: ['clipboard-read', 'clipboard-write'],
  })
  const words = page.getByText("I'm done")
  await words.evaluate((run) => getSelection()?.selectAllChildren(run.closest('[dir]') ?? run))
  await page.keyboard.press('Control+C')
  const text = await page.evaluate(() => navigator.clipboard.readText())
  assert.match(text, /^@Bo Chen I'm done .*\nSee https:\S+=too or write to ann@example\.com\. /)

  // Some of a link can be selected without opening it, or copying its address.
  const link = page.getByRole('link', { name: 'https://example.com/a' })
  const { x = 0, y = 0 } = (await link.boundingBox()) ?? {}
  await page.evaluate(() => getSelection()?.empty())
  await page.mouse.move(x + 2, y + 8)
  await page.mouse.down()
  await page.mouse.move(x + 5, y + 28, { steps: 5 })
  await page.waitForTimeout(700)
  await page.mouse.up()
  assert.match(await page.evaluate(() => String(getSelection())), /^https:\S+\/\w+$/)
  assert.equal(await page.evaluate(() => navigator.clipboard.readText()), text)
  assert.equal(page.context().pages().length, 1)
  await Promise.all([page.waitForEvent('popup'), link.click()])
})
