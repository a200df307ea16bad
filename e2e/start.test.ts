import assert from 'node:assert/strict'
import { test } from 'node:test'
import { testApp } from './harness'

const app = testApp()

test('an address that only a user may see leads everybody else to the sign-in', async () => {
  const page = await app.openPage({ path: '/tasks/T1?token=secret' })
  await page.getByText('Welcome to Tovra').waitFor()
  assert.equal(page.url().replace(/^https?:..[^/]+/, ''), '/auth/onboarding')
})

test('a screen’s address opens it over the home screen, before and after a reload', async () => {
  const page = await app.openSignedIn({ path: '/help' })
  const help = page.getByText('Help and Support')
  const home = page.getByRole('heading', { name: 'Home' })
  await help.waitFor()
  await page.reload()
  await help.waitFor()
  await page.goBack()
  await home.waitFor()
  await page.goForward()
  await help.waitFor()
  await page.goBack()
  await home.waitFor()
  assert.equal(new URL(page.url()).pathname, '/')
})

test('a screen whose code can’t be fetched opens as soon as there is a network', async () => {
  const page = await app.openSignedIn()
  const menu = page.getByRole('button', { name: 'Menu' })
  await menu.waitFor()
  await page.context().route('**/SettingsScreen*', (route) => route.abort())
  const refused = page.waitForEvent('requestfailed')
  await menu.click()
  await page.getByRole('button', { name: 'Settings' }).click()
  await refused
  await page.context().unroute('**/SettingsScreen*')
  await page.getByText('App Settings').waitFor()
})
