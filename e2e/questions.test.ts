import { test } from 'node:test'
import { consentLogin } from '../service/demoLogin'
import { testApp } from './helpers/harness'

const app = testApp()

test('the question about mails with offers is answered once', async () => {
  const page = await app.openSignedIn({ login: consentLogin })
  const question = page.getByRole('dialog', { name: /^Looking for offers/ })
  await question.waitFor()
  await page.getByRole('button', { name: 'Yes!' }).click()
  await question.waitFor({ state: 'detached' })
  await page.getByRole('heading', { name: 'Home' }).waitFor()
  await page.reload()
  await page.getByRole('heading', { name: 'Home' }).waitFor()
  await page.waitForTimeout(3000)
  await question.waitFor({ state: 'detached' })
})

test('a version that the service refuses can only be updated or signed out of', async () => {
  const page = await app.openSignedIn()
  await page.getByRole('heading', { name: 'Home' }).waitFor()
  app.demandUpdate()
  await page.getByRole('checkbox').first().click()
  await page.getByText('Tovra has changed').waitFor()
  await page.getByRole('heading', { name: 'Home' }).waitFor({ state: 'detached' })
  await page.getByRole('button', { name: 'LOGOUT' }).click()
  // The refused tick was never sent.
  await page.getByRole('button', { name: 'Discard Changes' }).click()
  await page.getByRole('button', { name: 'LOGOUT' }).waitFor({ state: 'detached' })
  await page.getByRole('button', { name: 'UPDATE' }).waitFor()
})
