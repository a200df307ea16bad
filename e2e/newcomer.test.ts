/*
 * Takes a new account through its first use, once for each entry of `hands`, so that the same
 * steps run with a mouse in a large window and with a finger on a phone. A run signs up, makes a
 * board and turns through its guide, adds categories and a task, writes a note on a whiteboard and
 * starts a chat. All of this happens in one page and each step builds on the one before, so the
 * first failure ends the run. A separate test before them checks how a list of addresses with a
 * wrong entry is answered on a phone.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { lookAtCards } from './helpers/boardCards'
import { putFinger, swipe } from './helpers/finger'
import { PHONE, testApp } from './helpers/harness'
import { letPass } from './helpers/letPass'
import { signUp } from './helpers/newcomers'
import { soon } from './helpers/soon'

const app = testApp()

const DESKTOP = { viewport: { width: 1440, height: 900 }, hasTouch: false, isMobile: false }

interface Hand {
  device: typeof DESKTOP
  press: (what: Locator) => Promise<void>
  /** Goes on to the next page of a guide. */
  turn: (page: Page) => Promise<void>
}

/**
 * The keys end up in the names of the tests. Playwright's `tap` needs a context with touch, so
 * `press` has to suit the `device` beside it.
 */
const hands: Record<string, Hand> = {
  'a mouse in a large window': {
    device: DESKTOP,
    press: (what) => what.click(),
    turn: (page) => page.getByRole('button', { name: 'Next page' }).click(),
  },
  'a finger on a phone': {
    device: PHONE,
    press: (what) => what.tap(),
    turn: async (page) => swipe(await putFinger(page), 350, 50),
  },
}

/** Whether it is on the page of the guide that is seen. */
async function isInView(page: Page, what: Locator): Promise<boolean> {
  // A missing box gives x = -1, which counts as out of view. In a window of 1440 pixels, a button
  // at 1400 that is 60 wide ends at 1460 and is out of view, too.
  const { x = -1, width = 0 } = (await what.boundingBox()) ?? {}
  return x >= 0 && x + width <= (page.viewportSize()?.width ?? 0)
}

test('who invites a list with something else in it is shown that, and what is wrong with it', async () => {
  const page = await signUp(app, { fullname: 'Nia Rees', email: 'nia@example.test' }, PHONE)
  // The last one stands right above the buttons, and its error behind them.
  const list = `Ann, ${'bcdefg'.replace(/./g, '$&@example.test, ')}`
  await page.getByLabel('Enter email address').first().fill(list)
  const button = page.getByRole('button', { name: 'CONTINUE' })
  await button.tap()
  await soon(async () => {
    // The whole list went into one field, so a focused field with nothing but Ann shows that the
    // list was divided.
    assert.equal(await page.locator('input:focus').inputValue(), 'Ann')
    const error = await page.getByText('Invalid email address').boundingBox()
    const bar = await button.boundingBox()
    assert.ok(error && bar && error.y + error.height <= bar.y, JSON.stringify([error, bar]))
  })
})

for (const [name, { device, press, turn }] of Object.entries(hands)) {
  test(`the first ten minutes of a newcomer with ${name}`, async () => {
    const email = `nia${device.viewport.width}@example.test`
    const page = await signUp(app, { fullname: 'Nia Rees', email }, device)
    const button = (label: string | RegExp) =>
      page.getByRole('button', { name: label, exact: true }).filter({ visible: true }).last()
    const pressAll = async (...labels: (string | RegExp)[]) => {
      for (const label of labels) await press(button(label))
    }
    const choose = async (opener: string, label: string) => {
      await pressAll(opener)
      await press(page.getByRole('menuitem', { name: label }))
    }
    await pressAll('ADD LATER', 'Create a Task Board')
    await page.locator('input:focus').waitFor()
    await page.keyboard.type('Shop')
    await pressAll('Create')

    const end = button('GOT IT')
    await end.waitFor()
    // Playwright also calls a button visible that lies beside the window, so waiting for it
    // doesn't tell that the last page is reached. After ten turns without it the test fails.
    for (let turns = 0; !(await isInView(page, end)); turns += 1) {
      assert.ok(turns < 10, 'the guide has no end')
      await turn(page)
      await letPass(page, 400)
    }
    await press(end)

    for (const category of ['To do', 'Doing', 'Done']) {
      await choose('Add tasks', 'New Category')
      await page.getByLabel('Category name').and(page.locator(':focus')).waitFor()
      await page.keyboard.type(category)
      await pressAll('ADD')
      await page.getByRole('heading', { name: category }).waitFor()
    }
    await choose('Add tasks', 'New Task')
    await page.getByLabel('Task name').and(page.locator(':focus')).waitFor()
    await page.keyboard.type('Paint the door')
    await pressAll('ADD')
    // The large window expects the task in the first category made, the phone in the last one.
    const category = device === DESKTOP ? 'To do' : 'Done'
    await soon(async () =>
      assert.deepEqual((await lookAtCards(page))[category], ['Paint the door']),
    )

    await pressAll('Back', 'Create a Whiteboard')
    await page.getByLabel('Whiteboard name').and(page.locator(':focus')).waitFor()
    await page.keyboard.type('Colours')
    await pressAll('Create whiteboard')
    await choose('Add', 'Note')
    // Nobody waits until the editor has opened.
    await page.keyboard.type('Greet')
    // Greet loses its t and gains an n, so Green only comes out if the early keys, Backspace among
    // them, are kept in order.
    await page.keyboard.press('Backspace')
    await page.keyboard.type('n')
    await page.locator('[contenteditable]:focus', { hasText: 'Green' }).waitFor()
    await pressAll('Done')
    await button('Green').waitFor()

    await pressAll('Back', /^Chat/, 'Get started')
    // At once, it would be half of a double press.
    await letPass(page, 500)
    await pressAll('Got it', 'New chat')
    await page.getByRole('searchbox').and(page.locator(':focus')).waitFor()
    await page.keyboard.type('ann@example.test')
    await pressAll('ann@example.test', 'START')
    await page.getByRole('heading', { name: 'ann@example.test' }).waitFor()
  })
}
