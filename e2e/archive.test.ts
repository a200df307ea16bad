/*
 * Walks a phone page through the list of completed tasks: the introduction is dismissed, the
 * service is cut so that another week fails to load, and the week loaded before must still show
 * its task. After that task is unticked, a second sign-in checks what was stored rather than what
 * the first page remembers.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import { PHONE, testApp } from './helpers/harness'

const app = testApp()

const PATH = '/all-tasks/completed'

test('the archive tells once what it is for, and keeps what is held when no answer comes', async () => {
  const page = await app.openSignedIn({ ...PHONE, path: PATH })
  await page.getByRole('button', { name: 'Get started' }).click()
  const task = page.getByRole('button', { name: 'Stool for the harbour master' })
  await task.waitFor()

  await app.cutService(page)
  await page.getByRole('button', { name: 'Last Week' }).click()
  await page.getByText('Loading archived tasks failed').first().waitFor()
  await page.getByRole('button', { name: 'This Week' }).click()
  await task.waitFor()
  await app.restoreService(page)

  // Whoever unticks a task has it back on its board.
  await page.getByRole('checkbox', { name: 'Stool for the harbour master' }).click()
  await task.waitFor({ state: 'detached' })

  const second = await app.openSignedIn({ ...PHONE, path: PATH })
  // A count doesn't wait, so the two counts below need a loaded list first; on an empty page 0
  // would prove nothing.
  await second.getByRole('button', { name: 'Two shelves for the bakery' }).waitFor()
  assert.equal(await second.getByRole('button', { name: 'Get started' }).count(), 0)
  assert.equal(await second.getByText('Stool for the harbour master').count(), 0)
  await second.getByRole('button', { name: 'More' }).click()
  await second.getByText('Open help guide').click()
  await second.getByRole('button', { name: 'Get started' }).waitFor()
})
