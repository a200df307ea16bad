import { test } from 'node:test'
import { testGallery } from './helpers/harness'

const gallery = testGallery('branches')

test('an idea is changed with the keyboard alone, or with the bar of its row', async () => {
  const page = await gallery.openPage({ path: '/branches/Ideas' })
  const edit = page.getByRole('button', { name: 'EDIT' })
  const field = page.getByRole('textbox', { name: 'Branch' })
  const card = page.getByRole('button', { name: /^Oak/ })
  await edit.first().focus()
  await page.keyboard.press('Enter')
  await field.and(page.locator(':focus')).fill('Oak and ash')
  await page.keyboard.press('Enter')
  await page.waitForURL('**#save-Oak%20and%20ash-oak')
  await card.and(page.locator(':focus')).waitFor()

  await page.keyboard.press('Tab')
  await page.keyboard.press('Enter')
  await field.waitFor()
  await page.keyboard.press('Escape')
  await page.waitForURL('**#cancel-oak')

  await edit.last().tap()
  await page.getByRole('button', { name: 'Delete' }).tap()
  await page.waitForURL('**#delete-long')
})
