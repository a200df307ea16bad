/*
 * Drives the calendar and a project page in a browser and checks what filters hide, show again and
 * remember. The tests open a signed-in page through app, work the filter panel by keyboard, finger
 * or mouse, and then look at which tasks are left. count() answers at once, so a waitFor() that
 * proves the list has changed has to come before it; otherwise the old list would be counted.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { documentId } from '../service/demo/documents'
import { PHONE, TABLET, testApp } from './helpers/harness'
import { soon } from './helpers/soon'

const app = testApp()

const PATH = '/all-tasks/calendar'

/**
 * A string fits any part of the accessible name and ignores case, so 'Filters' also fits 'Clear
 * Filters' and 'Filters in effect: 1'. Taps, clicks and waits throw if several elements fit, so a
 * name must be distinct at the moment it is used.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })

/**
 * Looks only among the days, so that the same words elsewhere on the page don't count.
 */
const task = (page: Page, name: string) => page.getByTestId('days').getByText(name)

/** Goes on with the Tab key until the focus is on a button or field of that name. */
async function tabTo(page: Page, name: string, key = 'Tab'): Promise<void> {
  // The callback runs in the browser, where it can't see the variables of this module, so the name
  // goes in as an argument. An aria-label wins over the text, and unlike getByRole this comparison
  // heeds case.
  const isThere = () =>
    page.evaluate((wanted) => {
      const focused = document.activeElement
      return (focused?.getAttribute('aria-label') ?? focused?.textContent)?.includes(wanted)
    }, name)
  // The focus is checked before the first press, so a target that already has it costs no key.
  // After 60 presses without success the test fails instead of going round the page for ever.
  for (let tabs = 0; !(await isThere()); tabs += 1) {
    assert.ok(tabs < 60, `${name} can't be reached`)
    await page.keyboard.press(key)
  }
}

test('the calendar is filtered by keyboard', async () => {
  // These two come after the spread so that they win over what TABLET says of touch.
  const page = await app.openSignedIn({ ...TABLET, hasTouch: false, isMobile: false, path: PATH })
  await task(page, 'Call the dentist').waitFor()
  await tabTo(page, 'Filters')
  await page.keyboard.press('Enter')
  await tabTo(page, 'Keywords')
  await page.keyboard.press('Enter')
  // Whoever has a keyboard types at once.
  await page.getByRole('textbox').and(page.locator(':focus')).waitFor()
  // The open bracket would be a syntax error in a regular expression built from the raw text. The
  // two Backspaces below then cut 'THIRTY (' down to 'THIRTY', which relies on Enter leaving the
  // text in the field.
  await page.keyboard.type('THIRTY (')
  await page.keyboard.press('Enter')
  await page.keyboard.press('Backspace')
  await page.keyboard.press('Backspace')
  await tabTo(page, 'THIRTY', 'Shift+Tab')
  await page.keyboard.press('Enter')
  await button(page, 'Remove THIRTY').waitFor()
  // The field is ready for the next word.
  await page.keyboard.type('dentist')
  // Shift+Tab goes backwards, because what is offered for the typed word comes before the field in
  // the order of focus.
  await tabTo(page, 'dentist', 'Shift+Tab')
  await page.keyboard.press('Enter')
  await page.keyboard.press('Escape')
  await button(page, 'Clear Filters').waitFor({ state: 'detached' })

  // One word is enough for a task to stay: the dentist has only the second, the oak order only the
  // first, and in small letters. The legs have neither and go.
  await task(page, 'Tighten the legs').waitFor({ state: 'detached' })
  assert.equal(await task(page, 'Call the dentist').count(), 1)
  assert.equal(await task(page, 'Order oak for the first thirty tables').count(), 1)
  // The focus is back on the button.
  await button(page, 'Filters in effect: 1').waitFor()
  // Two keywords count as one filter in the name of the button. No Tab is needed before this
  // Enter, since the focus has come back.
  await page.keyboard.press('Enter')
  await tabTo(page, 'Keywords')
  await page.keyboard.press('Enter')
  await tabTo(page, 'Must match all')
  // Now a task needs both words. 'Call the dentist' lacks 'thirty' and has to go.
  await page.keyboard.press('Space')
  await page.keyboard.press('Escape')
  await task(page, 'Call the dentist').waitFor({ state: 'detached' })

  await page.keyboard.press('Enter')
  await tabTo(page, 'Keywords')
  await page.keyboard.press('Enter')
  await tabTo(page, 'Remove THIRTY', 'Shift+Tab')
  await page.keyboard.press('Enter')
  // Not on what removes the next one.
  await page.getByRole('textbox').and(page.locator(':focus')).waitFor()
})

test('filters chosen by finger stay until they are cleared', async () => {
  const page = await app.openSignedIn({ ...PHONE, path: PATH })
  await task(page, 'Call the dentist').waitFor()
  await button(page, 'Filters').tap()
  await button(page, 'My Planner').tap()
  await button(page, 'Now').tap()
  await button(page, 'Task Boards').tap()
  await page.getByRole('textbox').fill('o')
  // The second tap of a double one doesn't choose what has moved there.
  await button(page, 'Autumn Collection').dblclick()
  await button(page, 'Remove Autumn Collection').waitFor()
  // A second choice made by the double click would give a second button whose name begins with
  // 'Remove'.
  assert.equal(await button(page, /^Remove /).count(), 1)
  await button(page, 'Close').tap()
  await task(page, 'Call the dentist').waitFor({ state: 'detached' })
  assert.equal(await task(page, 'Order oak for the first thirty tables').count(), 1)
  assert.equal(await task(page, 'Answer the questions').count(), 0)

  // A zone and a project are two kinds of filter and count as 2, unlike the two keywords of the
  // test by keyboard.
  await button(page, 'Filters in effect: 2').tap()
  await button(page, /Task Boards.*Autumn Collection/).waitFor()
  // The back button leaves the panel, not the calendar.
  await page.goBack()
  // A press right after the last one would count as a double press.
  await page.waitForTimeout(500)
  await button(page, 'Filters in effect: 2').tap()
  await button(page, /My Planner.*Now/).waitFor()
  await button(page, 'Clear Filters').tap()
  await task(page, 'Call the dentist').waitFor()
  await button(page, 'Filters').waitFor()
})

test('what a filter opens at the lower edge comes into view', async () => {
  const page = await app.openSignedIn({ viewport: { width: 1180, height: 700 }, path: PATH })
  await button(page, 'Filters').click()
  await button(page, 'Status').click()
  const choice = button(page, 'Not Started')
  await choice.waitFor()
  // Asks what is drawn 20 pixels from the left and 4 above the lower edge of the chip. With a
  // lower edge at 710 in this window of 700 the point is at 706, where elementFromPoint gives null
  // and contains(null) is false. Something lying over the chip gives false too.
  const isSeen = () =>
    choice.evaluate((chip) => {
      const { left, bottom } = chip.getBoundingClientRect()
      return chip.contains(document.elementFromPoint(left + 20, bottom - 4))
    })
  await soon(async () => assert.ok(await isSeen()))
})

test('a new task that the filter hides is told of, and opens from there', async () => {
  const page = await app.openSignedIn({ ...PHONE, path: `/projects/${documentId('autumn')}` })
  // Copies that are in the page but not visible are left out, so that the counts below are of what
  // a user sees.
  const card = page.getByRole('checkbox', { name: 'Oil the hinges' }).filter({ visible: true })
  const addTask = async () => {
    await button(page, 'Add tasks').tap()
    await page.getByRole('menuitem', { name: 'New Task' }).tap()
    // Keys go to whatever has the focus, so typing must wait until the field has it.
    await page.getByLabel('Task name').and(page.locator(':focus')).waitFor()
    await page.keyboard.type('Oil the hinges')
    // Without exact, 'ADD' would fit 'Add tasks' as well.
    await page.getByRole('button', { name: 'ADD', exact: true }).tap()
  }
  await button(page, 'Filters').tap()
  await button(page, 'Importance').tap()
  await button(page, 'Very High').tap()
  await button(page, 'Close').tap()
  // The task is made with a name only, so it lacks the importance that the filter asks for.
  await addTask()
  await page.getByText('Your filter hides the new task.').waitFor()
  assert.equal(await card.count(), 0)
  await button(page, 'VIEW').tap()
  await page.getByRole('heading', { name: 'Oil the hinges' }).waitFor()
  await page.goBack()

  // What the filter shows needs no words.
  await button(page, 'Filters in effect: 1').tap()
  await button(page, 'Clear Filters').tap()
  await addTask()
  // nth counts from 0, so this waits for two cards: the task that was hidden before and the new
  // one of the same name.
  await card.nth(1).waitFor()
  assert.equal(await page.getByText('Your filter hides the new task.').count(), 0)
})
