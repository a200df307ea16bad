import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { branchId } from '../service/demo/createMap'
import { secondLogin } from '../service/demoLogin'
import { startApp, TABLET, testApp } from './helpers/harness'

const app = testApp(startApp)

const find = (page: Page, name: string, checked?: boolean) =>
  page.getByRole('radio', { name, exact: true, checked })

test('the look and the words that two people give a central idea are there for both', async () => {
  const path = `/branches/${branchId('opening', 'Opening Day')}?tab=STYLE`
  const [first, second] = await Promise.all([
    app.openSignedIn({ path }),
    app.openSignedIn({ ...TABLET, path, login: secondLogin }),
  ])
  await find(first, 'Sticker 3').click()
  await find(second, 'Sticker 3', true).waitFor()
  await find(second, 'Shape 5').click()
  await find(first, 'Shape 5', true).waitFor()
  await find(first, 'Sticker 3', false).waitFor()

  const title = first.getByRole('textbox', { name: 'Text' })
  await title.click()
  await title.press('End')
  await first.keyboard.type(' at last')
  await title.blur()
  await second.getByText('Opening Day at last').first().waitFor()

  // A mouse selects the text, and doesn't turn the page.
  const written = second.getByRole('textbox', { name: 'Text' })
  await written.scrollIntoViewIfNeeded()
  const box = await written.boundingBox()
  assert.ok(box)
  await second.mouse.move(box.x + box.width - 5, box.y + box.height / 2)
  await second.mouse.down()
  await second.mouse.move(box.x + 5, box.y + box.height / 2, { steps: 5 })
  await second.mouse.up()
  await second.keyboard.type('Party')
  await written.blur()
  await first.getByText('Party', { exact: true }).first().waitFor()

  await first.getByRole('button', { name: 'Add a cover image...' }).click()
  await first.getByRole('button', { name: 'Search Unsplash...' }).click()
  const search = first.getByRole('searchbox')
  await search.and(first.locator(':focus')).fill('chair')
  await first.getByRole('button', { name: 'chair', exact: true }).click()
  for (const page of [first, second]) {
    await page.getByRole('button', { name: 'Remove Cover' }).waitFor()
  }
})

test('a mouse chooses what it presses, also after a Tab that led nowhere', async () => {
  const path = `/branches/${branchId('opening', 'The shop itself')}?tab=STYLE`
  const page = await app.openSignedIn({ path, viewport: { width: 1024, height: 500 } })
  await find(page, 'Connector 2', true).waitFor()
  const title = page.getByRole('textbox', { name: 'Text' })
  // There is nothing else between the tabs and the text.
  await page.getByRole('tab', { name: /^Children/ }).press('Tab')
  await title.and(page.locator(':focus')).waitFor()
  // The field's own bar takes the key.
  await page.keyboard.press('Tab')
  await find(page, 'Connector 10').click()
  await find(page, 'Connector 10', true).waitFor()
})
