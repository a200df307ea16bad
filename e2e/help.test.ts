import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { testApp } from './helpers/harness'

const app = testApp()

const startChatGuide = (page: Page) =>
  page.getByRole('group', { name: 'Chat' }).getByRole('button', { name: 'START GUIDE' }).click()

/** Turns to the next page of the guide, and waits until it rests there. */
async function swipeLeft(page: Page): Promise<void> {
  await page.mouse.move(330, 400)
  await page.mouse.down()
  await page.mouse.move(60, 400, { steps: 5 })
  await page.mouse.up()
  await page.waitForTimeout(700)
}

test('the chat guide is read to its end, or left with the back button', async () => {
  const page = await app.openSignedIn()
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('button', { name: 'Help & Support' }).click()
  const help = page.getByRole('heading', { name: 'Help and Support' })
  await startChatGuide(page)
  await page.getByRole('heading', { name: /^Chat, talk, speak/ }).waitFor()
  assert.equal(await help.count(), 0)
  await swipeLeft(page)
  await swipeLeft(page)
  await page.getByRole('button', { name: 'GOT IT' }).click()
  await help.waitFor()

  await startChatGuide(page)
  await help.waitFor({ state: 'detached' })
  await page.goBack()
  await help.waitFor()
  await page.goBack()
  await help.waitFor({ state: 'detached' })
  assert.equal(new URL(page.url()).pathname, '/')
})

test('the support gets mail at its own address', async () => {
  const page = await app.openSignedIn({ path: '/help' })
  const [mail] = await Promise.all([
    page.waitForRequest(/^mailto:/),
    page.getByRole('button', { name: 'Contact Us' }).click(),
  ])
  assert.equal(mail.url(), 'mailto:support@tovra.test')
})
