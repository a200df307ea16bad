/*
 * Checks the progress, completion, planner and levels of a task, mostly with two users who have it
 * open at once. What one of them does is awaited on the other's page, which shows that it went
 * through the service. Where something must not be sent, the requests of a page are collected and
 * compared. The tests share one app and its tasks, so what one leaves behind is there for the
 * next.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { putFinger, putMouse, type Spot } from './helpers/finger'
import { TABLET, testApp } from './helpers/harness'
import { waitUntilQuiet } from './helpers/quiet'
import { soon } from './helpers/soon'

const app = testApp()

const chair = `/tasks/${taskId('autumn', 'Sketch the reading chair')}`
const instructions = `/tasks/${taskId('autumn', 'Write the assembly instructions')}`

const findSlider = (page: Page) => page.getByRole('slider', { name: 'Progress' })

const waitForPercent = (page: Page, percent: number) =>
  page.locator(`[role=slider][aria-valuenow="${percent}"]`).waitFor()

const waitForLevel = (page: Page, name: string) =>
  page.getByRole('radio', { name, exact: true, checked: true }).first().waitFor()

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** Where the knob lies at a percentage; it is 24 wide. */
async function findSpot(page: Page, percent: number): Promise<Spot> {
  // Without a box there is no slider to be seen, and `assert.fail` ends the test by throwing.
  const { x, y, width, height } = (await findSlider(page).boundingBox()) ?? assert.fail()
  // The knob's centre runs from 12 pixels inside the left edge to 12 inside the right one. On a
  // slider 324 wide, 60 percent lies at 12 + 300 × 0.6 = 192 from its left.
  return { x: x + 12 + ((width - 24) * percent) / 100, y: y + height / 2 }
}

/** The percentages that a page sends. */
function noteReports(page: Page): number[] {
  // The caller gets this very list and it goes on growing, so the same variable can be compared
  // again later.
  const reports: number[] = []
  page.on('request', (request) => {
    const sent = request.postData() ?? ''
    // This searches the text of the request, where the value has to follow right after the path.
    // One request may hold several of them.
    for (const [, percent] of sent.matchAll(/"\/percentComplete","value":(\d+)/g)) {
      reports.push(Number(percent))
    }
  })
  return reports
}

test('a finger, a mouse and keys move the progress, and the tabs stay where they are', async () => {
  const first = await app.openSignedIn({ path: chair })
  const second = await app.openSignedIn({ ...TABLET, path: chair, login: secondLogin })
  await Promise.all([waitForPercent(first, 60), waitForPercent(second, 60)])
  const [reports, others] = [noteReports(first), noteReports(second)]
  // Where the knob would lie at 0 serves as a mark: if the tabs had slid sideways under the
  // finger, it would be elsewhere at the end.
  const place = await findSpot(first, 0)

  const finger = await putFinger(first)
  await finger.press(await findSpot(first, 60))
  await finger.move(await findSpot(first, 20))
  // What somebody else sets meanwhile comes second to the finger.
  await findSlider(second).focus()
  // One step is 5, from 60 to 65.
  await second.keyboard.press('ArrowRight')
  await second.getByRole('radio', { name: 'Important', exact: true }).click()
  // The level was set after the progress, so its arrival shows that the other user's changes do
  // get through while the finger is down. The slider must show 20 all the same.
  await waitForLevel(first, 'Important')
  await waitForPercent(first, 20)
  // Nothing has been sent by the first page yet: only lifting the finger does that.
  assert.deepEqual([reports, others], [[], [65]])
  await finger.lift()
  await waitForPercent(second, 20)
  // On a busy machine the other page may tell of it first.
  await soon(async () => assert.deepEqual(reports, [20]))

  // Who scrolls from here wants to change nothing.
  const { x, y } = await findSpot(first, 90)
  // The finger goes 200 pixels straight down from the place of 90 percent. Neither the touch nor
  // the way may set the progress, so the list is still [20] at the end.
  await finger.press({ x, y })
  await finger.move({ x, y: y + 200 })
  await finger.lift()

  const mouse = putMouse(second)
  await mouse.press(await findSpot(second, 20))
  await mouse.move(await findSpot(second, 95))
  // The mouse turns back before it is let go. What counts is where it ends, 5, not the 95 it
  // passed.
  await mouse.move(await findSpot(second, 5))
  await mouse.lift()
  await waitForPercent(first, 5)
  // A press beside the knob, without pulling, takes it there.
  await mouse.press(await findSpot(second, 50))
  await mouse.lift()
  await waitForPercent(first, 50)
  assert.deepEqual(reports, [20])
  assert.deepEqual(await findSpot(first, 0), place)
  await second.getByRole('tab', { name: 'Info', selected: true }).waitFor()
})

test('a completed task is celebrated once, archived and taken up again', async () => {
  const confetti = (page: Page) => page.locator('img[src*="confetti-sprite"]').first()
  const first = await app.openSignedIn({ path: instructions })
  const second = await app.openSignedIn({ ...TABLET, path: instructions, login: secondLogin })
  // The second half of a double press hits what has come in the place of the button.
  const pressTwice = (name: string) => first.getByRole('button', { name, exact: true }).dblclick()
  await pressTwice('Completed')
  // Had the second click undone the first, the task wouldn't stay completed.
  await first.getByText('Task completed!').waitFor()
  // Under another screen the confetti waits for its user.
  await first.getByRole('link', { name: 'You' }).click()
  await first.waitForURL(/chat/)
  await press(second, 'Say congrats')
  await second.getByText('Congratulations from you').waitFor()
  // That something doesn't appear can only be checked after giving it the time to do so.
  await first.waitForTimeout(1000)
  assert.equal(await confetti(first).count(), 0)
  await first.goBack()
  await confetti(first).waitFor({ state: 'attached' })
  await first.getByText('Congratulations from Priya Nair').waitFor()
  // After a reload the congratulations are still there, but the confetti must not come a second
  // time.
  await first.reload()
  await first.getByText('Congratulations from Priya Nair').waitFor()
  await first.waitForTimeout(1000)
  assert.equal(await confetti(first).count(), 0)

  await pressTwice('Archive task')
  // The other user's page tells whether the double click was taken for one press, as an unarchived
  // task would say 'Task completed!' again.
  await second.getByText('Task archived!').waitFor()
  await pressTwice('Unarchive')
  await second.getByText('Task completed!').waitFor()
  // Archiving and taking back has cleared the earlier congratulations.
  assert.equal(await first.getByText('Congratulations').count(), 0)
  await pressTwice('Uncomplete')
  await waitForPercent(first, 0)
  assert.equal(await first.getByRole('dialog').count(), 0)
  await second.getByText('Task completed!').waitFor({ state: 'detached' })
})

test('a planner is one’s own, and the levels are everybody’s', async () => {
  const first = await app.openSignedIn({ path: chair })
  const second = await app.openSignedIn({ path: chair, login: secondLogin })
  const planner = (page: Page) => page.getByRole('combobox', { name: 'My Planner' })
  const plan = async (zone: string) => {
    // The name opens the list, as the row beside it does.
    await first.getByRole('heading', { name: 'My Planner' }).click()
    await first.getByRole('option', { name: zone, exact: true }).click()
    // The choice has to be shown and the focus back on the planner, so that the keyboard goes on
    // from there. 'Not set' is shown as 'Plan this'.
    await planner(first)
      .filter({ hasText: zone === 'Not set' ? 'Plan this' : zone })
      .and(first.locator(':focus'))
      .waitFor()
  }
  await plan('Soon')
  await plan('Not set')
  await plan('Next')
  await first.getByRole('radio', { name: 'Very Urgent' }).click()
  const effort = first.getByRole('radiogroup', { name: 'Effort' })
  await effort.getByRole('radio', { name: 'Small' }).click()
  await waitForLevel(second, 'Very Urgent')
  await waitForLevel(second, 'Small')
  // Both levels were set after the planner and have arrived by now, so a planner that was shared
  // would have shown by this point.
  assert.match(await planner(second).innerText(), /Plan this/)
})

test('what is chosen is seen in the high-contrast colours of a system, too', async () => {
  const page = await app.openSignedIn({ path: instructions, forcedColors: 'active' })
  for (const [role, name] of [
    ['radio', 'Very Urgent'],
    ['tab', 'Notes'],
  ] as const) {
    const choice = page.getByRole(role, { name })
    await choice.waitFor()
    await waitUntilQuiet(page)
    // The two pictures may differ only by the choice. So the mouse is moved away, lest its hover
    // count, and both are taken when the page is quiet.
    const before = await choice.screenshot()
    await choice.click()
    await page.mouse.move(0, 0)
    await waitUntilQuiet(page)
    assert.ok(!before.equals(await choice.screenshot()), name)
  }
})

test('who loses the right while they hold the slider changes nothing, and learns why', async () => {
  const first = await app.openSignedIn({ path: chair })
  const second = await app.openSignedIn({
    path: `/projects/${documentId('autumn')}?view=FEED`,
    login: secondLogin,
  })
  await press(second, 'More options')
  await second.getByRole('menuitem', { name: 'Task Board details' }).click()
  const before = await findSlider(first).getAttribute('aria-valuenow')
  const finger = await putFinger(first)
  await finger.press(await findSpot(first, Number(before)))
  await finger.move(await findSpot(first, 95))
  // The other user archives the whole board while the finger still holds the knob near 95 percent.
  await second.getByRole('switch', { name: 'Archive Task Board' }).click()
  await press(second, 'Yes')
  await first.getByRole('slider', { disabled: true }).waitFor()
  await finger.lift()
  // Lifting the finger afterwards must not set anything: the slider goes back to where it was
  // before the press.
  await waitForPercent(first, Number(before))
  // The controls that no longer work still take a press, and answer it with the reason.
  for (const name of ['Progress', 'On Hold']) {
    await press(first, name)
    await first.getByRole('alertdialog', { name: 'Archived Task Board' }).waitFor()
    await press(first, 'OK')
  }
  await first.getByRole('combobox', { name: 'My Planner' }).click()
  await first.getByRole('alertdialog', { name: 'Sorry' }).waitFor()
})
