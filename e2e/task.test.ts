/*
 * Checks the screen of a task while others rename it, delete it or delete its board. Pages stand
 * for people who look or type, and clients of `signInOther` change things on the service behind
 * their backs. The helpers split the work: `rename` only opens the name's field and leaves typing
 * and saving to the test, and `remove` only builds a change, which has no effect until it is sent.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { TestClient, update } from '../service/testing/TestClient'
import { TABLET, testApp } from './helpers/harness'

const app = testApp()

const SIDEBOARD = 'Build the first prototype of the sideboard'
const CHAIR = 'Sketch the reading chair'
const BOARD = `/projects/${documentId('autumn')}`

/** Another device of somebody's. */
const signInOther = (email?: string) => {
  return TestClient.signIn(app.service, email)
}
/**
 * An entry of `openers` that names no board passes `undefined` here and so gets 'autumn'.
 */
const remove = (name: string, board = 'autumn') =>
  update('TASK', taskId(board, name), (patches) => patches.update('deleted', true))

const findTitle = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true, level: 1 })

/**
 * The name is a button until it is pressed and a text field after that. The field comes back as a
 * locator, so the caller has to await this before filling it.
 */
const rename = async (page: Page, name: string) => {
  await page.getByRole('button', { name, exact: true }).click()
  return page.getByRole('textbox', { name: 'Task name' })
}

test('a name that is being typed outlives what others call the task', async () => {
  const path = `/tasks/${taskId('autumn', CHAIR)}`
  const first = await app.openSignedIn({ path })
  const second = await app.openSignedIn({ ...TABLET, path, login: secondLogin })
  // Filled but not confirmed: the text exists in this page alone while the other one saves its own
  // name.
  await (await rename(first, CHAIR)).fill('  Sketch the low chair ')
  const field = await rename(second, CHAIR)
  await field.fill('Draw the chair')
  await field.press('Enter')
  await findTitle(first, 'Draw the chair').waitFor()
  // A press elsewhere leaves the field as it is.
  await first.getByRole('tab', { name: 'Info' }).click()
  // The later save wins, so the other page has to show this name too.
  await first.getByRole('button', { name: 'Save' }).click()
  await findTitle(second, 'Sketch the low chair').waitFor()

  // Who typed nothing changes nothing.
  const untouched = await rename(first, 'Sketch the low chair')
  await (await rename(second, 'Sketch the low chair')).fill(CHAIR)
  await second.keyboard.press('Enter')
  await findTitle(first, CHAIR).waitFor()
  // The field was opened under the older name. If Enter sent that back, it would undo what the
  // other page has just saved.
  await untouched.press('Enter')
  await first.getByRole('button', { name: CHAIR, exact: true }).waitFor()
  await (await rename(first, CHAIR)).fill('Nothing')
  // Escape drops the typed text, so the button carries the old name again.
  await first.keyboard.press('Escape')
  await first.getByRole('button', { name: CHAIR, exact: true }).waitFor()
})

/** Where a task can be opened from: the address, the title there if it has one, a task that it lists. */
const openers: [path: string, title: string | null, task: string, board?: string][] = [
  [BOARD, 'Autumn Collection', 'Sketch the hall bench with a shoe rack'],
  ['/all-tasks/my-planner', 'My Planner', 'Order oak for the first thirty tables'],
  ['/all-tasks/calendar', 'Calendar', 'Call the dentist', ''],
  ['/all-tasks/search', null, 'Find a second workshop for upholstery'],
]

/**
 * `isVisible` answers at once without waiting, so a page with a search must show its box before
 * this is called. The search then narrows the list to the task.
 */
async function openTask(page: Page, name: string): Promise<void> {
  const search = page.getByRole('searchbox')
  if (await search.isVisible()) await search.fill(name)
  await page.getByRole('button', { name, exact: true }).first().click()
  await findTitle(page, name).waitFor()
}

test('who looks at a task that somebody deletes is told once, and led one step back', async () => {
  const tablet = await signInOther()
  for (const [path, title, name, board] of openers) {
    // The search has no title, so its box tells that the list is there.
    const findList = (page: Page) => (title ? findTitle(page, title) : page.getByRole('searchbox'))
    const page = await app.openSignedIn({ path })
    await findList(page).waitFor()
    await openTask(page, name)
    // Leaves the name's field open, so the deletion arrives in the middle of an edit.
    await rename(page, name)
    await tablet.send(remove(name, board))
    const message = page.getByText('You no longer have access to this task.')
    await message.waitFor()
    await findList(page).waitFor()
    // Counted once the list is back, when a second message would make it two. The path tells which
    // opener failed.
    assert.equal(await message.count(), 1, path)
    await page.close()
  }
})

test('a task goes with its board, and its screen with both', async () => {
  const priya = await signInOther(secondLogin.email)
  const fromBoard = await app.openSignedIn({ path: BOARD })
  // Opened straight from its address, with no board below it, unlike the page that goes through
  // the board.
  const fromLink = await app.openSignedIn({ path: `/tasks/${taskId('autumn', SIDEBOARD)}` })
  await openTask(fromBoard, SIDEBOARD)
  await findTitle(fromLink, SIDEBOARD).waitFor()
  // The history lies above the task.
  await fromLink.getByRole('button', { name: 'More' }).click()
  await fromLink.getByRole('menuitem', { name: 'See task history' }).click()
  await findTitle(fromLink, 'Full task history').waitFor()
  const board = documentId('autumn')
  // Only the board is marked as deleted; both pages must conclude from it that the task is gone.
  await priya.send(update('PROJECT', board, (patches) => patches.update('deleted', true)))
  // The message goes by itself, on each page in its own time.
  const leaves = async (page: Page) => {
    await page.getByText('The Task Board this task was in was deleted!').waitFor()
    await page.getByText('My Planner').first().waitFor()
    assert.equal(new URL(page.url()).pathname, '/')
  }
  // Watched side by side: one after the other, the second message could be gone before anybody
  // waits for it.
  await Promise.all([fromBoard, fromLink].map(leaves))
})
