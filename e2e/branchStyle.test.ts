import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { branchId } from '../service/demo/createMap'
import { secondLogin } from '../service/demoLogin'
import { startApp, TABLET, testApp } from './harness'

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

  await first.getByRole('button', { name: 'Add a cover image...' }).click()
  await first.getByRole('button', { name: 'Search Unsplash...' }).click()
  await first.getByRole('textbox').last().waitFor()
})
