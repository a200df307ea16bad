import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { workshop } from '../service/demo/chats/workshop'
import { chatPath, openChat } from './chats'
import { findFaults, waitForWords } from './controls'
import { testApp } from './harness'
import { inTurns } from './inTurns'
import { waitUntilQuiet } from './quiet'
import { screens } from './screens'

const app = testApp()

test('every control of every screen has a name, and keys reach it', async () => {
  const faults: Record<string, string[]> = {}
  // Screens follow each other in the windows that are open already.
  const free = new Map<string | undefined, Page[]>()
  await inTurns(screens, async ({ name, path, login, steps }) => {
    const pages = free.get(login?.email) ?? []
    free.set(login?.email, pages)
    let page = pages.pop()
    if (page) await page.goto(new URL(path, page.url()).href)
    else {
      page = await (login ? app.openSignedIn({ path, login }) : app.openPage({ path }))
      const rating = page.getByRole('dialog', { name: 'Rate Tovra?' })
      await page.addLocatorHandler(rating, () => press(rating, 'No Thanks'))
    }
    // One screen has no title, but a box to tick.
    await page.locator('h1:visible, [role="checkbox"]:visible').first().waitFor()
    await waitUntilQuiet(page)
    if (steps) {
      await steps(page)
      await waitUntilQuiet(page)
    }
    const found = await findFaults(page)
    if (found.length > 0) faults[name] = [...new Set(found)]
    pages.push(page)
  })
  assert.deepEqual(faults, {})
})

const press = (area: Locator, name: string) => area.getByRole('button', { name }).click()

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
