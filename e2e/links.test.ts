import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { testApp } from './harness'

const app = testApp()

const mapPath = (key: string) => `/mindmaps/${documentId(key)}`

/** Stands for the screens that aren't built yet. */
const waitForScreen = (page: Page) => page.getByText('This screen is still to come.').waitFor()

test('a link to a public map opens without an account, one to a private map asks for it', async () => {
  const visitor = await app.openPage({ path: mapPath('woods') })
  await waitForScreen(visitor)
  await visitor.waitForURL(`**${mapPath('woods')}`)
  await visitor.reload()
  await waitForScreen(visitor)
  await visitor.waitForURL(`**${mapPath('woods')}`)

  const stranger = await app.openPage({ path: mapPath('garden') })
  await stranger.getByRole('button', { name: 'Log In' }).waitFor()
  await stranger.waitForURL('**/auth/onboarding')
})

test('a link to a task opens it over the home screen', async () => {
  const path = `/tasks/${taskId('autumn', 'sketch')}`
  const page = await app.openSignedIn({ path })
  await waitForScreen(page)
  await page.waitForURL(`**${path}`)
  await page.getByRole('button', { name: 'Back' }).click()
  await page.getByRole('heading', { name: 'Home' }).waitFor()
})
