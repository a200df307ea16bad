/*
 * Works the gallery's pickers, form, dialogs, top bar and image search by touch, mouse and
 * keyboard, and reads the outcome from roles, focus, toasts and measured boxes. Each test opens a
 * section of its own through one helper and so starts from a fresh page. Where the place of an
 * open list is checked, the page has to come to rest before the box is read, or the numbers would
 * belong to a movement.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { testGallery } from './helpers/harness'
import { letPass } from './helpers/letPass'
import { waitUntilQuiet } from './helpers/quiet'
import { soon } from './helpers/soon'

const gallery = testGallery('pickers')

/**
 * Section names hold spaces, which have to be escaped in a path: "Picker places" becomes
 * "Picker%20places".
 */
const open = (section: string) =>
  gallery.openPage({ path: `/pickers/${encodeURIComponent(section)}` })

/**
 * Playwright gives null for an element that isn't visible. The assertion ends the test there, so
 * callers can use the numbers without a check of their own.
 */
const getBox = async (widget: Locator) => {
  const box = await widget.boundingBox()
  assert.ok(box)
  return box
}

const waitForToast = (page: Page, text: string | RegExp) =>
  page.getByRole('status').getByText(text).waitFor()

test('a list opens over its row, towards the farther edge, and closes with the choice', async () => {
  const page = await open('Picker places')
  const upper = page.getByRole('combobox', { name: 'Upper' })
  const list = page.getByRole('listbox')
  await waitUntilQuiet(page)
  const row = await getBox(upper)
  await upper.tap()
  await waitUntilQuiet(page)
  const below = await getBox(list)
  assert.equal(below.x, row.x)
  // Two pixels of play between row and list: a row at 100 that is 48 high lets the list start
  // anywhere from 146 to 150.
  assert.ok(Math.abs(below.y - (row.y + row.height)) <= 2)
  assert.ok(below.y + below.height <= 844)

  // One that can't be chosen keeps the list open.
  await page.getByRole('option', { name: 'By votes' }).tap({ force: true })
  await page.getByRole('option', { name: 'By name' }).tap()
  await list.waitFor({ state: 'hidden' })
  await upper.getByText('By name').waitFor()

  const last = page.getByRole('combobox', { name: 'Last' })
  const lastRow = await getBox(last)
  await last.tap()
  await waitUntilQuiet(page)
  const above = await getBox(list)
  // This list opens upwards. It must start inside the window and may cover at most 20 pixels of
  // its row: with the row at 700, it has to end at 720 or higher up.
  assert.ok(above.y >= 0 && above.y + above.height <= lastRow.y + 20)
  // A tap in the corner, away from the list, closes it without a choice.
  await page.touchscreen.tap(5, 5)
  await list.waitFor({ state: 'hidden' })
})

test('a list that has closed takes no press, and a double press doesn’t reach the row under it', async () => {
  const page = await open('Picker places')
  await page.getByRole('combobox', { name: 'Upper' }).click()
  // Click and count run in one go inside the page, with a single timer turn between them. Separate
  // calls from the test would give a list that is slow to close more time to go, and the count
  // would prove less.
  const left = await page.getByRole('option', { name: 'By name' }).evaluate(async (entry) => {
    entry.dispatchEvent(new MouseEvent('click', { bubbles: true }))
    await new Promise((resolve) => setTimeout(resolve))
    return document.querySelectorAll('[role="dialog"]').length
  })
  assert.equal(left, 0)

  await page.getByRole('combobox', { name: 'Upper' }).click()
  // The expanded button inside the dialog is the one that closes the list, not the row on the page
  // that opened it.
  const top = page.getByRole('dialog').getByRole('button', { expanded: true })
  const { x, y } = await getBox(top)
  // The first press closes the list, so the second comes down where the row is. After a short wait
  // the count shows whether that press has opened the list again.
  await page.mouse.dblclick(x + 20, y + 10)
  await page.waitForTimeout(100)
  assert.equal(await page.getByRole('listbox').count(), 0)
})

test('an open list stays on a screen that is turned', async () => {
  const page = await open('Picker places')
  await page.getByRole('combobox', { name: 'Lower' }).tap()
  await page.getByRole('listbox').waitFor()
  // Swaps the sides while the list is open, so its place has to be worked out anew for a window
  // only 390 high.
  await page.setViewportSize({ width: 844, height: 390 })
  await waitUntilQuiet(page)
  const list = await getBox(page.getByRole('listbox'))
  const header = await getBox(page.getByRole('dialog').getByText('Choose an order'))
  assert.ok(list.height > 200 && list.y >= 0)
  // On the turned screen the header stands below the list, and both fit: a list from 0 to 330
  // needs a header that starts at 330 or lower and ends by 390.
  assert.ok(header.y >= list.y + list.height && header.y + header.height <= 390)
})

test('arrow keys move through a list and through colours, letters to a choice', async () => {
  const page = await open('Picker places')
  const upper = page.getByRole('combobox', { name: 'Upper' })
  // Focus moves some time after a key, so the text of the focused element is asked for repeatedly
  // until it fits.
  const expectFocus = (text: string) =>
    soon(async () => {
      assert.equal(await page.evaluate(() => document.activeElement?.textContent), text)
    })
  await upper.press('Enter')
  await page.getByRole('option', { name: 'By name' }).waitFor()
  await expectFocus('By name')
  // One that can't be chosen is left out, one that isn't drawn yet is not.
  for (let step = 0; step < 26; step += 1) await page.keyboard.press('ArrowDown')
  // The 26 steps from "By name" end on Order 25. One step back and Enter then choose Order 24.
  await expectFocus('Order 25')
  await page.keyboard.press('ArrowUp')
  await page.keyboard.press('Enter')
  await upper.getByText('Order 24').waitFor()
  await page.getByRole('listbox').waitFor({ state: 'hidden' })
  // Focus has to return to the picker when the list closes, or the next Enter would go nowhere.
  await upper.and(page.locator(':focus')).waitFor()
  await upper.press('Enter')
  await page.getByRole('option', { name: 'Order 24' }).waitFor()
  await expectFocus('Order 24')
  // Each "o" goes one entry on among those that start with it: from Order 24 to 25, then to 26.
  await page.keyboard.type('oo')
  await expectFocus('Order 26')
  // Typed letters gather into one search until a pause. Without it "by n" would be added to the
  // "oo" from before and find nothing.
  await letPass(page, 1100)
  // The space is a part of the name, and doesn't choose yet.
  await page.keyboard.type('by n')
  const byName = page.getByRole('option', { name: 'By name' })
  await byName.and(page.locator(':focus')).waitFor()

  const colours = await open('Swatches')
  // Goes one colour on with the key, takes it with the space bar and waits until that colour is
  // the checked one. The second call depends on the first, as it starts from the colour chosen
  // there.
  const choose = async (key: string, number: number) => {
    await colours.keyboard.press(key)
    await colours.keyboard.press('Space')
    await colours.getByRole('radio', { name: `Color ${number}`, checked: true }).waitFor()
  }
  await colours.getByRole('radio', { checked: true }).focus()
  await choose('ArrowRight', 4)
  await choose('ArrowUp', 3)
})

test('the list waits until the keyboard has gone', async () => {
  const page = await open('Picker places')
  // Puts the focus into a text field first, so that the picker is tapped while a keyboard would be
  // up.
  await page.getByRole('textbox', { name: 'Name' }).tap()
  await page.getByRole('combobox', { name: 'Upper' }).tap()
  await page.getByRole('option', { name: 'By name' }).tap()
  await page.getByRole('listbox').waitFor({ state: 'hidden' })
})

test('a board and a category are chosen, and a locked picker tells why it is', async () => {
  const page = await open('Pickers')
  await page.getByRole('combobox', { name: 'Locked' }).tap()
  await waitForToast(page, 'Only the owner can change this')
  // The toast has come by now, so a list that opened along with it would be counted here.
  assert.equal(await page.getByRole('listbox').count(), 0)

  const category = page.getByRole('combobox', { name: 'Category' })
  await category.tap()
  const names = await page.getByRole('option').allInnerTexts()
  const interviews = 'Interviews with people who have never used it'
  // Compares the order as well as the names, with the entry for no category in front.
  assert.deepEqual(names, [
    'None',
    'Research',
    'analytics',
    interviews,
    'Design',
    'Icons',
    'Arrows',
  ])
  await page.getByRole('option', { name: 'None' }).tap()
  await category.getByText('No category').waitFor()

  await page.getByRole('button', { name: 'Move' }).tap()
  await page.getByRole('option', { name: 'Garden' }).tap()
  await page.getByRole('listbox').waitFor({ state: 'hidden' })
  await page.getByRole('combobox', { name: 'Task Board' }).getByText('Garden').waitFor()
})

test('a form shows what is wrong, and a press beside it or Escape closes it', async () => {
  const page = await open('Form')
  const form = page.getByRole('dialog', { name: 'Create a Task' })
  await form.getByRole('button', { name: 'CREATE' }).tap()
  await form.getByText('Please enter a name').waitFor()
  // A tap on the form's own title must not count as one beside it: the steps that follow need the
  // form open.
  await form.getByText('Create a Task').tap()
  await form.getByRole('combobox', { name: 'Category' }).tap()
  await page.getByRole('option', { name: 'Research' }).tap()
  // Escape closes what is on top.
  await form.getByRole('combobox', { name: 'Category' }).tap()
  await page.keyboard.press('Escape')
  await page.getByRole('listbox').waitFor({ state: 'hidden' })
  // This point lies outside the form. The same tap closes the overlay dialog in a later test.
  await page.touchscreen.tap(200, 60)
  await form.waitFor({ state: 'hidden' })

  // Opening it again with a name filled in shows the other way out: a valid form closes by itself.
  await page.getByRole('button', { name: 'Open' }).tap()
  await form.getByRole('textbox').fill('Book the hall')
  await form.getByRole('button', { name: 'CREATE' }).tap()
  await form.waitFor({ state: 'hidden' })
})

test('an overlay dialog takes the back button and leaves the page usable behind it', async () => {
  const page = await open('Overlay dialog')
  const dialog = page.getByRole('dialog')
  await dialog.getByText('Repeat this task').tap()
  await page.waitForTimeout(400)
  await page.keyboard.press('Escape')
  await dialog.waitFor({ state: 'hidden' })
  // The label counts the presses, so the change from 0 to 1 proves that the tap reached the page
  // once the dialog had gone.
  await page.getByRole('button', { name: 'Pressed 0 times' }).tap()
  await page.getByRole('button', { name: 'Pressed 1 times' }).waitFor()

  await page.getByRole('button', { name: 'Open' }).tap()
  await dialog.getByRole('combobox').tap()
  await page.getByRole('option', { name: 'Weekly' }).tap()
  await page.getByRole('combobox').getByText('Weekly').waitFor()
  await page.getByRole('listbox').waitFor({ state: 'hidden' })
  await dialog.getByRole('button', { name: 'WHY?' }).tap()
  const hint = page.getByRole('heading', { name: 'A new task comes when this one is done' })
  await hint.waitFor()
  await page.waitForTimeout(400)
  // With the hint on top of the dialog, Escape takes the hint alone. The dialog is still there for
  // the tap beside it.
  await page.keyboard.press('Escape')
  await hint.waitFor({ state: 'hidden' })
  await page.touchscreen.tap(200, 60)
  await dialog.waitFor({ state: 'hidden' })
})

test('the top bar tells what is new and opens the screens that it names', async () => {
  const page = await open('Live top bars')
  const bell = page.getByRole('button', { name: 'Notifications' }).first()
  assert.equal(await bell.innerText(), '12')
  await bell.tap()
  await waitForToast(page, 'Opens Notifications {"view":"UNREAD"}')
  await page.getByRole('button', { name: 'Home' }).tap()
  await waitForToast(page, 'Leaves Home')
  await page.getByRole('button', { name: 'More options' }).tap()
  assert.ok(await page.getByRole('menuitem').last().isDisabled())
  await page.getByRole('menuitem', { name: 'Help & Support' }).tap()
  await waitForToast(page, 'Opens Help')
})

test('photos are found while typing, page by page, and one is taken', async () => {
  const page = await open('Image search')
  await page.getByRole('searchbox').pressSequentially('sea')
  await page.getByText('25 results for sea').waitFor()
  const last = page.getByRole('button', { name: 'sea 25', exact: true })
  // Further results are drawn only as the list is scrolled, so the wheel turns until the last of
  // the 25 shows. The pause leaves time for the next ones to arrive.
  while (!(await last.isVisible())) {
    await page.mouse.move(200, 400)
    await page.mouse.wheel(0, 2000)
    await page.waitForTimeout(100)
  }
  await last.tap()
  // Names count from 1 and ids from 0, so "sea 25" is taken as sea-24.
  await waitForToast(page, 'Takes sea-24')
  await page.getByRole('button', { name: 'Open' }).tap()
  // The search starts empty when it is opened again, without the words typed before.
  assert.equal(await page.getByRole('searchbox').inputValue(), '')
  await page.getByRole('searchbox').fill('nothing')
  await page.getByText('No results for nothing').waitFor()
})
