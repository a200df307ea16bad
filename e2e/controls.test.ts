import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { workshop } from '../service/demo/chats/workshop'
import { branchId } from '../service/demo/createMap'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { chatPath, openChat } from './helpers/chats'
import { waitForWords } from './helpers/controls'
import { TABLET, testApp } from './helpers/harness'
import { waitUntilQuiet } from './helpers/quiet'

const app = testApp()

const pressFocused = async (page: Page, name: string) => {
  await page.getByRole('button', { name, exact: true }).last().focus()
  await page.keyboard.press('Enter')
}

test('a card that the keyboard moves keeps the focus, and its place is said', async () => {
  const page = await app.openSignedIn({ path: `/projects/${documentId('autumn')}` })
  const name = 'Find a second workshop for upholstery'
  const card = page.getByRole('button', { name, exact: true })
  await card.press('Alt+Shift+ArrowUp')
  await waitForWords(page, /^Production, 1$/)
  // Each column draws it anew; the second press is there at once.
  await page.keyboard.press('Alt+Shift+ArrowRight')
  await page.keyboard.press('Alt+Shift+ArrowRight')
  await waitForWords(page, /^In the shop, \d$/)
  await card.and(page.locator(':focus')).press('Enter')
  await page.getByRole('combobox', { name: 'Category' }).getByText('In the shop').waitFor()
  // The page begins at its start: the focus is looked for again only on the screen where it was.
  await page.waitForTimeout(500)
  assert.equal(await page.locator(':focus').count(), 0)
})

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

  await page.goto(new URL('/chat', page.url()).href)
  await page.getByRole('button', { name: 'Opening party' }).press('Enter')
  await page.getByRole('textbox', { name: 'Message Opening party' }).waitFor()
  await pressFocused(page, 'More options')
  await page.getByRole('menuitem', { name: 'Close' }).press('Enter')
  const next = page.getByRole('button', { name: 'Aiko Tanaka, Tomás Rivera, Grace Okafor' })
  await next.and(page.locator(':focus')).waitFor()

  await page.goto(new URL(`/branches/${branchId('opening', 'Guests')}`, page.url()).href)
  await page.getByRole('tab', { name: /^Children/ }).press('Enter')
  await page.getByRole('button', { name: 'The sawmill' }).press('Enter')
  await page.getByRole('heading', { name: 'The sawmill' }).waitFor()
  await pressFocused(page, 'More options')
  await page.getByRole('menuitem', { name: 'Delete branch' }).press('Enter')
  await pressFocused(page, 'Yes')
  const sibling = page.getByRole('button', { name: 'The mayor?' })
  await sibling.and(page.locator(':focus')).waitFor()

  await page.goto(new URL(`/mindmaps/${documentId('opening')}`, page.url()).href)
  for (const name of ['Programme', 'More', 'Cut branch']) await pressFocused(page, name)
  const branch = page.getByRole('button', { name: 'The shop itself' })
  await branch.and(page.locator(':focus')).waitFor()

  await page.goto(new URL(`/mindmaps/${documentId('year')}/idea-bank`, page.url()).href)
  await pressFocused(page, 'Multi-Select')
  await page.getByRole('checkbox').first().and(page.locator(':focus')).waitFor()
})

test('a switch shows that the keyboard has reached it', async () => {
  const page = await app.openSignedIn({ path: `/mindmaps/${documentId('year')}/share` })
  const control = page.getByRole('switch').first()
  await control.waitFor()
  await waitUntilQuiet(page)
  const before = await page.screenshot()
  await control.focus()
  await waitUntilQuiet(page)
  assert.ok(!before.equals(await page.screenshot()))
})

test('a button keeps the focus while it is busy', async () => {
  const page = await app.openSignedIn({ path: `/mindmaps/${'0'.repeat(24)}` })
  const again = page.getByRole('button', { name: 'Try again' })
  await again.waitFor()
  await page.context().route(`${app.serviceUrl}/**`, () => {})
  await again.press('Enter')
  await again.and(page.locator('[aria-busy="true"]')).waitFor()
  for (const key of ['Shift+Tab', 'Tab']) await page.keyboard.press(key)
  assert.ok(await again.evaluate((button) => button === document.activeElement))
})

test('a screen reader hears which screen has come and what a search has found', async () => {
  const mouse = { hasTouch: false, isMobile: false }
  const page = await app.openSignedIn({ ...mouse, path: '/all-tasks/search' })
  await page.getByRole('searchbox').fill('oa')
  await page.keyboard.press('Enter')
  await page.keyboard.type('k')
  assert.equal(await page.getByRole('searchbox').inputValue(), 'oak')
  await waitForWords(page, /^\d+ results?$/)
  assert.equal(await page.title(), 'Search - Tovra')
  // Readers jump to it, past all else on the page.
  assert.equal(await page.getByRole('main').count(), 1)
})

test('a dialog silences what it covers, and a menu that opened it gets the focus back', async () => {
  const page = await app.openSignedIn({ path: `/projects/${documentId('autumn')}` })
  const board = page.getByRole('heading', { name: 'Autumn Collection' })
  await board.waitFor()
  await pressFocused(page, 'Add tasks')
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
  const form = page.getByRole('dialog', { name: 'New Task' })
  await form.getByRole('combobox', { name: 'Category' }).press('Enter')
  await page.getByRole('option').first().waitFor()
  assert.deepEqual([await board.count(), await form.count()], [0, 0])
  await page.keyboard.press('Escape')
  await form.waitFor()
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: 'Add tasks' }).and(page.locator(':focus')).waitFor()
  await board.waitFor()
})

test('Enter that is held down presses nothing that the focus comes back to', async () => {
  const page = await app.openSignedIn({ path: '/all-tasks/my-planner' })
  const holdUntil = async (name: string) => {
    await page.keyboard.down('Enter')
    await page.getByRole('button', { name, exact: true }).and(page.locator(':focus')).waitFor()
    await page.keyboard.down('Enter')
    await page.keyboard.up('Enter')
  }
  await pressFocused(page, 'Call the dentist')
  await page.getByRole('tab', { name: 'Notes' }).waitFor()
  await page.getByRole('button', { name: 'Back' }).last().focus()
  await holdUntil('Call the dentist')
  await pressFocused(page, 'Add tasks')
  await page.getByRole('menuitem', { name: 'New Task' }).press('Enter')
  await page.getByRole('textbox', { name: 'Task name' }).fill('Water the plants')
  await holdUntil('Add tasks')
  assert.equal(await page.getByRole('menu').count(), 0)
  assert.equal(await page.getByRole('checkbox', { name: 'Water the plants' }).count(), 1)
})

test('Enter that is held down adds no lines to the text that it has opened', async () => {
  const page = await app.openSignedIn({ path: `/whiteboards/${documentId('window')}` })
  const openByHolding = async (name: string, text: Locator) => {
    await page.getByRole('button', { name, exact: true }).focus()
    await page.keyboard.down('Enter')
    await text.and(text.page().locator(':focus')).waitFor()
    const before = await text.innerText()
    await page.keyboard.down('Enter')
    await page.keyboard.up('Enter')
    assert.equal(await text.innerText(), before)
    await page.keyboard.press('Enter')
    assert.notEqual(await text.innerText(), before)
  }
  await pressFocused(page, 'The reading chair')
  await openByHolding('Edit', page.getByRole('textbox'))
  await page.goto(
    new URL(`/tasks/${taskId('autumn', 'Sketch the reading chair')}`, page.url()).href,
  )
  await page.getByRole('tab', { name: 'Notes' }).click()
  const editor = page.frameLocator('iframe[title="Edit notes"]')
  await openByHolding('Edit notes', editor.getByRole('textbox', { name: 'Notes' }))
})

test('a refused form leads to the first wrong field, which says what is wrong', async () => {
  const page = await app.openPage({ path: '/auth/register' })
  await pressFocused(page, 'Sign up')
  await page.getByRole('textbox', { name: 'Full name' }).fill('Ann Lee')
  await pressFocused(page, 'Sign up')
  const field = page.getByRole('textbox', { name: 'Email Address' }).and(page.locator(':focus'))
  const note = await field.getAttribute('aria-describedby')
  assert.equal(await page.locator(`[id="${note}"]`).innerText(), 'Please enter your email address.')
})

test('comments are read from the oldest on, and whoever sends one by keys writes on', async () => {
  const path = `/branches/${branchId('opening', 'Cinnamon buns')}?tab=COMMENTS`
  const page = await app.openSignedIn({ path })
  const articles = page.getByRole('article')
  await articles.filter({ hasText: 'Of course!' }).waitFor()
  await page.getByRole('textbox', { name: 'Add comment' }).fill('Twelve, please')
  // The other one stands above the keyboard of a phone.
  await page.getByRole('button', { name: 'Send', exact: true }).first().press('Enter')
  await articles.filter({ hasText: 'Twelve, please' }).waitFor()
  const texts = (await articles.allInnerTexts()).join()
  assert.match(texts, /Sofia bakes.*Of course!.*Twelve, please/s)
  await page.getByRole('textbox', { name: 'Add comment' }).and(page.locator(':focus')).waitFor()
})

test('Enter makes what was named on a tablet, too, when it has a keyboard', async () => {
  const page = await app.openSignedIn({ ...TABLET, path: `/projects/${documentId('autumn')}` })
  await page.getByRole('button', { name: 'Add tasks' }).waitFor()
  await page.keyboard.press('Tab')
  await pressFocused(page, 'Add tasks')
  await page.getByRole('menuitem', { name: 'New Category' }).press('Enter')
  await page.getByRole('textbox', { name: 'Category name' }).fill('Evenings')
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: 'Edit Evenings' }).waitFor()
})
