import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { TABLET, testApp } from './helpers/harness'

const app = testApp()

const findTask = (page: Page, name: string, checked: boolean) =>
  page.getByRole('checkbox', { name, checked })

test('what is done offline outlives a reload, and reaches the other window afterwards', async () => {
  const name = 'Call the dentist'
  const first = await app.openSignedIn()
  const second = await app.openSignedIn(TABLET)
  await findTask(second, name, false).waitFor()
  await findTask(first, name, false).waitFor()

  await app.cutService(first)
  await findTask(first, name, false).click()
  await findTask(first, name, true).waitFor()
  await first.reload()
  await findTask(first, name, true).waitFor()
  await findTask(second, name, false).waitFor()

  await app.restoreService(first)
  await findTask(second, name, true).waitFor()
})

test('whoever signs out with changes that nobody has seen yet is asked first', async () => {
  const page = await app.openSignedIn()
  const task = page.getByRole('checkbox', { checked: false }).first()
  await task.waitFor()
  await app.cutService(page)
  await task.click()
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  await press('Menu')
  await press('Logout')
  const question = page.getByRole('alertdialog', { name: 'Unsynced Changes' })
  await question.waitFor()
  await press('Cancel')
  await question.waitFor({ state: 'detached' })
  await press('Logout')
  await press('Discard Changes')
  await page.getByRole('button', { name: 'Log In' }).waitFor()
})
