/*
 * Checks, on a gallery page without the whole app, that the list of people starts with the choice
 * of nobody and that the box at its end keeps its tick after the list has closed and opened again.
 */
import { test } from 'node:test'
import { testGallery } from './helpers/harness'

const gallery = testGallery('taskForm')

test('the list of people offers nobody first, and asks for the usual choice at its end', async () => {
  const page = await gallery.openPage({ path: `/taskForm/${encodeURIComponent('Task pickers')}` })
  const row = page.getByRole('combobox', { name: 'Assignee' })
  await row.click()
  await page.getByRole('option').first().click()
  await row.getByText('No assignment').waitFor()
  await row.click()
  await page.getByRole('checkbox', { name: 'Always assign me', checked: false }).click()
  await page.getByRole('option').first().waitFor({ state: 'detached' })
  await row.click()
  await page.getByRole('checkbox', { name: 'Always assign me', checked: true }).waitFor()
  await page.getByRole('option', { name: 'Ann Lee' }).click()
  await row.getByText('Ann Lee').waitFor()
})
