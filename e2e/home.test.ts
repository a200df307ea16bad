import assert from 'node:assert/strict'
import { test } from 'node:test'
import { TABLET, testApp } from './helpers/harness'
import { waitUntilQuiet } from './helpers/quiet'

const app = testApp()

test('a task that is ticked on the home screen is ticked in another window too', async () => {
  const first = await app.openSignedIn()
  const second = await app.openSignedIn(TABLET)
  const task = { name: 'Call the dentist' }
  await second.getByRole('checkbox', { ...task, checked: false }).waitFor()
  await first.getByRole('checkbox', task).click()
  await second.getByRole('checkbox', { ...task, checked: true }).waitFor()
})

test('the menu leads to the settings, and the browser back home', async () => {
  const page = await app.openSignedIn()
  const pictures: (string | null)[] = []
  page.on('request', (request) => {
    const { pathname, searchParams } = new URL(request.url())
    if (pathname.endsWith('/images') && request.method() === 'GET') {
      pictures.push(searchParams.get('id'))
    }
  })
  const menu = page.getByRole('button', { name: 'Menu' })
  const settings = page.getByRole('button', { name: 'Settings' })
  await menu.click()
  await settings.waitFor()
  await page.keyboard.press('Escape')
  await settings.waitFor({ state: 'detached' })
  await menu.click()
  await settings.click()
  await page.waitForURL('**/settings')
  await page.goBack()
  await page.getByRole('heading', { name: 'Recently opened' }).click()
  await page.locator('img[src^="data:"]').first().waitFor({ state: 'attached' })
  assert.ok(pictures.length > 0)
  assert.deepEqual(pictures, [...new Set(pictures)], 'each picture is fetched once')
})

test('pictures on the coloured bar are seen in the high-contrast colours of a system, too', async () => {
  const page = await app.openSignedIn()
  const button = page.getByRole('button', { name: /^Notifications/ })
  await button.waitFor()
  await waitUntilQuiet(page)
  const picture = button.locator('[style*="mask"]')
  const show = (visibility: string) =>
    picture.evaluate((element: HTMLElement, value) => {
      element.style.visibility = value
    }, visibility)
  for (const colorScheme of ['light', 'dark'] as const) {
    await page.emulateMedia({ forcedColors: 'active', colorScheme })
    const seen = await button.screenshot()
    await show('hidden')
    assert.ok(!seen.equals(await button.screenshot()), `nothing to be seen, ${colorScheme}`)
    await show('visible')
  }
})
