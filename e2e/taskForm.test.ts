/*
 * Creates tasks through the form in a browser while a colleague without a window listens to what
 * the service sends out. The page shows what the person at the form sees; receiveTasks and
 * waitForTask show what has really been created, and how often. Most of the steps are about timing
 * and focus: double presses, keys that are typed without a click, and changes or links that arrive
 * while the form is open. Where a test types on the bare keyboard, the focus has to be right
 * already, and that is part of what is tested.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { TestClient, update } from '../service/testing/TestClient'
import type { TaskAttributes } from '../src/models/tasks/taskAttributes'
import { TABLET, testApp } from './helpers/harness'
import { press } from './helpers/press'
import { waitUntilQuiet } from './helpers/quiet'

const app = testApp()

/** Takes part in everything without a window. */
const signInColleague = () => TestClient.signIn(app.service, secondLogin.email)

const openForm = async (page: Page) => {
  await press(page, 'Add tasks')
  await page.getByRole('menuitem', { name: 'New Task' }).click()
}

/**
 * The list has to match by its whole name, while a part of the name is enough for the entry.
 */
const choose = async (page: Page, list: string, entry: string) => {
  await page.getByRole('combobox', { name: list, exact: true }).click()
  await page.getByRole('option', { name: entry }).click()
}

/** What the colleague has been told of new tasks since the last look. */
async function receiveTasks(colleague: TestClient): Promise<Partial<TaskAttributes>[]> {
  // What is received here isn't seen by the next call, so a test can wait for one task and then
  // ask whether another has followed.
  const messages = await colleague.receive()
  return messages
    .filter(({ type, data }) => type === 'CREATE_ENTITY' && data.type === 'TASK')
    .map(({ data }) => data.attributes as Partial<TaskAttributes>)
}

/**
 * Asks again every 200 ms and sets no limit of its own. It gives back the first new task it meets.
 */
async function waitForTask(colleague: TestClient): Promise<Partial<TaskAttributes>> {
  for (;;) {
    const [task] = await receiveTasks(colleague)
    if (task) return task
    await new Promise((resolve) => setTimeout(resolve, 200))
  }
}

test('a task for others keeps its name while its board gets another, and they see it', async () => {
  const colleague = await signInColleague()
  const board = documentId('autumn')
  const page = await app.openSignedIn({ path: `/projects/${board}` })
  await openForm(page)
  const name = page.getByRole('textbox', { name: 'Task name' })
  await name.fill('Oil the samples')
  await choose(page, 'Category', 'Sketches')
  // The board is renamed while the form is half filled in. Neither the typed name nor the chosen
  // category may be lost when the page draws the new name.
  await colleague.send(update('PROJECT', board, (patches) => patches.update('name', 'Winter Wood')))
  // The name may stand behind the form, so it is enough that it is in the page; waiting for it to
  // be visible would ask for more.
  await page.getByText('Winter Wood').first().waitFor({ state: 'attached' })
  assert.equal(await name.inputValue(), 'Oil the samples')
  await page.getByRole('combobox', { name: 'Category' }).getByText('Sketches').waitFor()

  // The words do what the button beside them does, which has the focus then.
  await page.getByText('Add assignees').click()
  const chooser = page.getByRole('dialog', { name: 'Add Assignees' })
  await chooser.getByRole('checkbox', { name: /Priya/ }).click()
  await chooser.getByRole('button', { name: 'DONE' }).click()
  await chooser.waitFor({ state: 'detached' })
  // Once the chooser is gone the focus has to be back on the button that opened it, or somebody
  // working by keys would lose their place.
  await page.locator('[aria-label="Add assignees"]:focus').waitFor()
  await press(page, 'ADD')
  await press(page, 'Oil the samples')
  await page.waitForURL('**/tasks/*')

  const path = new URL(page.url()).pathname
  // The second person opens the address that the first one was led to, which shows that the task
  // can be reached by those it is assigned to.
  const second = await app.openSignedIn({ ...TABLET, path, login: secondLogin })
  await second.getByRole('heading', { name: 'Oil the samples' }).waitFor()
  const { assigned } = await waitForTask(colleague)
  // The list has to hold the colleague alone, so whoever creates a task isn't added to it unasked.
  assert.deepEqual(
    assigned?.map(({ userId }) => userId),
    [colleague.userId],
  )
})

test('whoever takes a person off a new task by keys doesn’t assign themselves with the next Enter', async () => {
  const page = await app.openSignedIn({ path: `/projects/${documentId('autumn')}` })
  await openForm(page)
  await press(page, 'Add assignees')
  const chooser = page.getByRole('dialog', { name: 'Add Assignees' })
  await chooser.getByRole('checkbox', { name: /Priya/ }).click()
  await chooser.getByRole('button', { name: 'DONE' }).click()
  await chooser.waitFor({ state: 'detached' })
  await page.keyboard.press('Tab')
  // The pressed button disappears together with the person. The focus must then be on the button
  // for adding, so that the next Enter doesn't land on something that assigns the user.
  await page.getByRole('button', { name: 'Remove Priya Nair' }).press('Enter')
  await page.locator('[aria-label="Add assignees"]:focus').waitFor()
})

test('a task with a date goes to the chosen board, once for two presses', async () => {
  const colleague = await signInColleague()
  const page = await app.openSignedIn({ path: '/all-tasks/calendar' })
  // The form comes between the presses, and can be typed into all the same.
  await page.getByRole('button', { name: 'New Task' }).dblclick()
  const name = page.getByRole('textbox', { name: 'Task name' })
  await name.waitFor()
  await waitUntilQuiet(page)
  // Nothing has been clicked in the form, so the text arrives only if the field took the focus by
  // itself.
  await page.keyboard.type('Measure the window')
  // A double click normally selects the word beneath it, and here the form has come up under the
  // pointer by the second press.
  assert.equal(await page.evaluate(() => String(getSelection())), '')
  await choose(page, 'Task Board', 'New Shop on Harbour Street')
  assert.equal(await name.inputValue(), 'Measure the window')
  // The wheels come to where the button was.
  await page.getByRole('button', { name: /^Due / }).dblclick({ delay: 80 })
  await press(page, 'OK')
  await page.getByRole('button', { name: /^Due / }).waitFor()
  // The Swedish format writes a date as year-month-day, in the zone of the browser. Cutting up an
  // ISO string would give the day in UTC, which can be another one.
  const today = await page.evaluate(() => new Date().toLocaleDateString('sv-SE'))
  await page.getByRole('button', { name: 'ADD', exact: true }).dblclick()
  const { name: taskName, dueAt, projectId } = await waitForTask(colleague)
  assert.deepEqual([taskName, projectId], ['Measure the window', documentId('shop')])
  assert.deepEqual(dueAt, { date: `${today}T00:00:00.000Z`, hasTime: false })
  // Gives a second task time to arrive. The first has been taken out by waitForTask, so the list
  // has to be empty.
  await page.waitForTimeout(700)
  assert.deepEqual(await receiveTasks(colleague), [])
})

test('a planned task is there with Enter, and not with Escape', async () => {
  const page = await app.openSignedIn({ path: '/all-tasks/my-planner' })
  await openForm(page)
  await page.getByRole('textbox', { name: 'Task name' }).and(page.locator(':focus')).waitFor()
  // The name is still empty, so Enter has to bring the message and leave the form open with the
  // focus in the field, where "Rest" is typed next.
  await page.keyboard.press('Enter')
  await page.getByRole('alert').getByText('Please enter a name').waitFor()
  await page.keyboard.type('Rest')
  await page.keyboard.press('Enter')
  await page.getByRole('checkbox', { name: 'Rest' }).waitFor()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await openForm(page)
  await page.getByRole('textbox', { name: 'Task name' }).fill('Never')
  await press(page, 'ADD')
  // Escape follows the press at once, before the button has acted, and has to win: the form closes
  // and no task is made.
  await page.keyboard.press('Escape')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  // Longer than the button takes to act.
  await page.waitForTimeout(700)
  assert.equal(await page.getByRole('checkbox', { name: 'Never' }).count(), 0)
})

test('a link from another window opens above forms and lists, which wait with what is set there', async () => {
  const page = await app.openSignedIn({ path: '/all-tasks/my-planner' })
  const openOther = async () => {
    const other = await page.context().newPage()
    const task = `/tasks/${taskId('autumn', 'Coat hooks from offcuts')}`
    await other.goto(new URL(task, page.url()).href)
    // The waiting is done on the first page and not on the new one, because the link has to open
    // in the window that was there already.
    await page.getByRole('heading', { name: 'Coat hooks from offcuts' }).waitFor()
    await other.close()
  }
  await openForm(page)
  const name = page.getByRole('textbox', { name: 'Task name' })
  await name.fill('Oil the samples')
  await openOther()
  // The form is only hidden beneath the task. If it were closed instead, the text would be gone
  // after Back.
  await name.waitFor({ state: 'hidden' })
  await press(page, 'Back')
  await name.click()
  assert.equal(await name.inputValue(), 'Oil the samples')
  // The form still has to work after its return, so it is sent with Enter; then the focus goes
  // back to the button it was opened from.
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: 'Add tasks' }).and(page.locator(':focus')).waitFor()

  await press(page, 'Add tasks')
  await page.getByRole('menuitem', { name: 'Unplanned' }).click()
  const search = page.getByRole('searchbox')
  await search.fill('oak')
  await openOther()
  await search.waitFor({ state: 'hidden' })
  await press(page, 'Back')
  assert.equal(await search.inputValue(), 'oak')
})
