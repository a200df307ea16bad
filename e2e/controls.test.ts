import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { workshop } from '../service/demo/chats/workshop'
import { chatPath, openChat } from './helpers/chats'
import { waitForWords } from './helpers/controls'
import { testApp } from './helpers/harness'

const app = testApp()

const pressFocused = async (page: Page, name: string) => {
  await page.getByRole('button', { name, exact: true }).last().focus()
  await page.keyboard.press('Enter')
}

test('the keyboard goes on next to what it has deleted', async () => {
  const { page, say, text } = await openChat(app, 'ellen', chatPath(workshop))
  await say('Who has the key?')
  const message = page.locator('[tabindex="0"]', { has: text('Who has the key?') }).last()
  await message.focus()
  await page.keyboard.press('Enter')
  await pressFocused(page, 'Delete Message')
  await pressFocused(page, 'Yes')
  await message.waitFor({ state: 'detached' })
  await page.locator('[role="article"] :focus').waitFor()

  await page.goto(new URL('/notifications', page.url()).href)
  const dismiss = page.getByRole('button', { name: 'Dismiss', exact: true }).first()
  const first = await dismiss.elementHandle()
  await dismiss.press('Enter')
  await page.waitForFunction((button) => !button?.isConnected, first)
  await page.locator('[role="article"] :focus').waitFor()
})

test('a screen reader hears which screen has come and what a search has found', async () => {
  const page = await app.openSignedIn({ path: '/all-tasks/search' })
  await page.getByRole('searchbox').fill('oak')
  await waitForWords(page, /^\d+ results?$/)
  assert.equal(await page.title(), 'Search - Tovra')
})
