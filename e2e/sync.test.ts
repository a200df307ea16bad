import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { demoLogin } from '../service/demoLogin'
import { TABLET, testApp } from './harness'

const app = testApp()

async function signIn(page: Page): Promise<void> {
  await page.getByLabel('Email address').fill(demoLogin.email)
  await page.getByLabel('Password').fill(demoLogin.password)
  await page.getByRole('button', { name: 'Sign in' }).click()
  await page.getByRole('status').getByText('Online', { exact: true }).waitFor()
}

/** The names of the first board's tasks that the page shows, once there are some. */
async function readTasks(page: Page): Promise<string[]> {
  const rows = page.getByRole('button', { name: /^Rename / })
  await rows.first().waitFor()
  return rows.allInnerTexts()
}

async function rename(page: Page, from: string, to: string): Promise<void> {
  await page.getByRole('button', { name: `Rename ${from}`, exact: true }).click()
  await page.getByLabel('Task name').fill(to)
  await page.getByLabel('Task name').press('Enter')
}

const shows = (page: Page, name: string) => page.getByText(name, { exact: true }).waitFor()

test('a change shows in another window at once, and one made offline outlives a reload', async () => {
  const first = await app.openPage()
  await signIn(first)
  const second = await app.openPage(TABLET)
  await signIn(second)

  const [name = ''] = await readTasks(first)
  await rename(first, name, 'Order new chairs')
  await shows(second, 'Order new chairs')

  await app.cutService(first)
  await rename(first, 'Order new chairs', 'Order six chairs')
  await first.reload()
  await shows(first, 'Order six chairs')
  await first
    .getByRole('status')
    .getByText(/^Offline/)
    .waitFor()
  await shows(second, 'Order new chairs')

  await app.restoreService(first)
  await shows(second, 'Order six chairs')
  await first.getByRole('status').getByText('Online', { exact: true }).waitFor()
  assert.deepEqual((await readTasks(first)).sort(), (await readTasks(second)).sort())
})
