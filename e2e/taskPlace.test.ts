/*
 * Moves a task between boards, people and branches of mind maps while a second person has it open.
 * Ellen mostly acts in one window and Priya watches or acts in another, and a client without a
 * window changes roles or reads what the service holds. A choice is made through pick and its
 * arrival awaited with shows, often on the other page. Several steps change something while a list
 * or dialog is open on it, which has to follow or close. The tests share one app, and four of them
 * the same task.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { userId } from '../service/demo/Demo'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { TestClient, update } from '../service/testing/TestClient'
import { TABLET, testApp } from './helpers/harness'
import { press } from './helpers/press'
import { setPriyasRole } from './helpers/setPriyasRole'

const app = testApp()

const id = taskId('autumn', 'Sketch the reading chair')
const path = `/tasks/${id}`

const findPicker = (page: Page, name: string) => page.getByRole('combobox', { name, exact: true })

const findOption = (page: Page, name: string) => page.getByRole('option', { name, exact: true })

const shows = (picker: Locator, choice: string) =>
  picker.getByText(choice, { exact: true }).waitFor()

/**
 * Chooses an entry and returns only when the list is gone from the page, so that the next step can
 * start on a clear screen.
 */
async function pick(page: Page, picker: string, choice: string): Promise<void> {
  await findPicker(page, picker).click()
  await findOption(page, choice).click()
  // What is pressed through a list that is still fading would be looked for on the other tabs.
  await page.getByRole('option').first().waitFor({ state: 'detached' })
}

test('a task is moved from both sides, but not to a board that can only be read', async () => {
  const client = await TestClient.signIn(app.service)
  const ellen = await app.openSignedIn({ path })
  const priya = await app.openSignedIn({ ...TABLET, path, login: secondLogin })
  const { body } = await client.call('GET', `/api/v2/tasks/${id}`)
  // Remembered from before the move, because the test later renames this category when the task no
  // longer belongs to it.
  const oldCategory = body.tasks[0].groupId

  // Priya's list is left open on purpose: the move that Ellen makes next has to replace the
  // entries in it.
  await findPicker(priya, 'Category').click()
  await findOption(priya, 'Sketches').waitFor()
  await pick(ellen, 'Task Board', 'New Shop on Harbour Street')
  // A category belongs to its board, so the task arrives on the new one without any.
  await shows(findPicker(ellen, 'Category'), 'No category')
  await shows(findPicker(priya, 'Task Board'), 'New Shop on Harbour Street')
  // The categories of the other board can't be chosen any more.
  await findOption(priya, 'Sketches').waitFor({ state: 'detached' })

  // What happens to the old category is no matter of the task.
  await client.send(update('GROUP', oldCategory, (patches) => patches.update('name', 'Drawings')))
  await findPicker(priya, 'Category').click()
  // Nobody has opened that board here yet.
  await findOption(priya, 'Builders').waitFor()
  // The entry is taken by its place and its text read from the page, so the test doesn't rely on
  // the order of the categories.
  const category = await priya.getByRole('option').nth(1).innerText()
  await findOption(priya, category).click()
  await shows(findPicker(ellen, 'Category'), category)
  await shows(findPicker(ellen, 'Task Board'), 'New Shop on Harbour Street')

  // The board is still offered to Priya, but choosing it brings a refusal, and the task keeps its
  // board and category.
  await setPriyasRole(client, 'PROJECT', 'next-year', 'READ_ONLY')
  await pick(priya, 'Task Board', 'Plans for Next Year')
  await priya.getByRole('alertdialog', { name: 'Sorry' }).waitFor()
  await press(priya, 'OK')
  await shows(findPicker(priya, 'Category'), category)

  await pick(ellen, 'Task Board', 'Autumn Collection')
  await shows(findPicker(priya, 'Task Board'), 'Autumn Collection')
  await findPicker(priya, 'Task Board').click()
  await findOption(priya, 'New Shop on Harbour Street').waitFor()
  // Losing the right to edit closes the list that is open. Pressing the picker again then explains
  // why instead of opening it.
  await setPriyasRole(client, 'PROJECT', 'autumn', 'READ_ONLY')
  await priya.getByRole('option').first().waitFor({ state: 'detached' })
  await findPicker(priya, 'Task Board').click()
  await priya.getByRole('alertdialog', { name: 'Sorry' }).waitFor()
  // Gives Priya her role back, since she edits this same task again in the tests below.
  await setPriyasRole(client, 'PROJECT', 'autumn', 'ADMIN')
})

test('a task of the inbox goes to a board before others can have it', async () => {
  const name = 'Question about a broken chair leg'
  const page = await app.openSignedIn({ path: `/tasks/${taskId('inbox', name)}` })
  // A task of the inbox has no board whose members could be assigned, so the move comes first and
  // the people after it.
  await page.getByRole('link', { name: 'Move this task' }).click()
  await findOption(page, 'Custom Orders').click()
  await shows(findPicker(page, 'Task Board'), 'Custom Orders')
  await press(page, 'Add assignees')
  await page.getByRole('checkbox', { name: 'Tomás Rivera' }).click()
  await press(page, 'DONE')
  await page.getByRole('button', { name: 'Remove Tomás Rivera' }).waitFor()
})

test('people are assigned while others join the board and the task', async () => {
  const client = await TestClient.signIn(app.service, secondLogin.email)
  const ellen = await app.openSignedIn({ path })
  const priya = await app.openSignedIn({ ...TABLET, path, login: secondLogin })
  // Without the second argument a box is found whether it is ticked or not.
  const findPerson = (name: string, checked?: boolean) =>
    ellen.getByRole('checkbox', { name, checked })
  const findRemoval = (page: Page, name: string) =>
    page.getByRole('button', { name: `Remove ${name}` })

  await press(ellen, 'Add assignees')
  await findPerson('Tomás Rivera').click()
  await press(ellen, 'ADD MEMBERS TO TASK BOARD?')
  await findPerson('Carys Llewelyn').click()
  await press(ellen, 'DONE')
  // Carys was only made a member of the board by the step before, so she comes into this list
  // without a tick and has to be chosen, while Tomás keeps his.
  await findPerson('Carys Llewelyn', false).click()
  await findPerson('Tomás Rivera', true).waitFor()
  const own = { userId: userId('priya') }
  await client.send(
    update('TASK', id, (patches) =>
      patches.add('assigned', { ...own, byUserId: own.userId, addedAt: new Date() }, own),
    ),
  )
  // Priya has assigned herself in the meantime, so the open list must stop offering her without
  // losing what Ellen has ticked.
  await findPerson('Priya Nair').waitFor({ state: 'detached' })
  await press(ellen, 'DONE')
  for (const name of ['Priya Nair', 'Tomás Rivera', 'Carys Llewelyn']) {
    await findRemoval(priya, name).waitFor()
  }
  await findRemoval(priya, 'Tomás Rivera').click()
  await findRemoval(ellen, 'Tomás Rivera').waitFor({ state: 'detached' })

  const owner = await TestClient.signIn(app.service)
  await press(priya, 'Add assignees')
  await priya.getByRole('checkbox', { name: 'Tomás Rivera' }).click()
  // The role changes while Tomás is ticked but not yet confirmed. The dialog has to close, and the
  // buttons for removing people go with the right to use them.
  await setPriyasRole(owner, 'PROJECT', 'autumn', 'READ_ONLY')
  await priya.getByRole('dialog').waitFor({ state: 'detached' })
  assert.equal(await findRemoval(priya, 'Carys Llewelyn').count(), 0)
  // Sooner it would count as a double press.
  await priya.waitForTimeout(1000)
  await press(priya, 'Add assignees')
  await priya.getByRole('alertdialog', { name: 'Sorry' }).waitFor()
})

test('a link goes to the map that was chosen last, and stays when that can’t be loaded', async () => {
  const client = await TestClient.signIn(app.service)
  const ellen = await app.openSignedIn({ path })
  const priya = await app.openSignedIn({ ...TABLET, path, login: secondLogin })
  // These are looked up afresh at each use, so they stay good when the pickers go away and come
  // back.
  const [map, branch] = [findPicker(ellen, 'Mind Map'), findPicker(ellen, 'Branch')]
  await shows(findPicker(priya, 'Branch'), 'Reading chair')
  await pick(ellen, 'Branch', 'Sideboard')
  await shows(findPicker(priya, 'Branch'), 'Sideboard')

  const request = (key: string) => `**/papers/${documentId(key)}*`
  // The request for this map fails as if there were no connection. The picker must then fall back
  // to the map and the branch that the task is still linked to.
  await ellen.route(request('chair'), (route) => route.abort())
  await pick(ellen, 'Mind Map', 'What Makes a Good Chair?')
  await ellen.getByText('Please check your internet connection and try again.').waitFor()
  await shows(map, 'Our Year')
  await shows(branch, 'Sideboard')

  let answer = () => {}
  // Holds this map back until answer is called, which leaves time to choose another one while the
  // first is still loading.
  await ellen.route(request('customers'), async (route) => {
    await new Promise<void>((done) => {
      answer = done
    })
    // The page may have given up the request by then, and continuing it would fail, which is of no
    // interest here.
    await route.continue().catch(() => {})
  })
  await pick(ellen, 'Mind Map', 'Who Buys from Us')
  await ellen.getByRole('progressbar').waitFor()
  await pick(ellen, 'Mind Map', 'Opening Day')
  await shows(findPicker(priya, 'Branch'), 'Opening Day')
  // The late answer comes after Opening Day has been linked. It must neither replace that choice
  // nor add a second picker.
  answer()
  await shows(branch, 'Opening Day')
  assert.equal(await map.count(), 1)
  // The page could look right and the service still hold a link too many, so the map that was
  // passed over is read from there.
  const { body } = await client.call('GET', `/api/v2/papers/${documentId('customers')}`)
  const linked = body.paperItems.filter(
    (each: { linkedEntities: unknown[] }) => each.linkedEntities.length,
  )
  assert.deepEqual(linked, [])

  await pick(ellen, 'Mind Map', 'None')
  // With no map chosen the picker disappears altogether, and the button for adding one leads back
  // to it.
  await map.waitFor({ state: 'detached' })
  await press(ellen, 'Add to another Mind Map')
  await pick(ellen, 'Mind Map', 'Our Year')
  await shows(findPicker(priya, 'Branch'), 'Our Year')
  assert.equal(await map.count(), 1)

  await findPicker(priya, 'Branch').click()
  await setPriyasRole(client, 'PAPER', 'year', 'READ_ONLY')
  await priya.getByRole('option').first().waitFor({ state: 'detached' })
  await findPicker(priya, 'Mind Map').click()
  await priya.getByRole('alertdialog', { name: 'Sorry' }).waitFor()
})

test('a task of a map’s own board always shows that map', async () => {
  const page = await app.openSignedIn({
    path: `/tasks/${taskId('opening tasks', 'Write to the neighbours')}`,
  })
  const branch = findPicker(page, 'Branch')
  await shows(branch, 'No Branch')
  await pick(page, 'Branch', 'Neighbours')
  await shows(branch, 'Neighbours')
  // Choosing no branch leaves the picker where it is, because the map belongs to the task's board
  // and not to the link.
  await pick(page, 'Branch', 'No Branch')
  await shows(branch, 'No Branch')
  await press(page, 'Open Mind Map')
  await page.waitForURL(new RegExp(documentId('opening')))
})

test('whoever would put a task of the service’s templates on a map of theirs hears that they can’t', async () => {
  const client = await TestClient.signIn(app.service)
  const { body } = await client.call('GET', `/api/v2/projects/${documentId('template-launch')}`)
  // It doesn't matter which of the template's tasks this is, so the first one that the service
  // lists is opened.
  const page = await app.openSignedIn({ path: `/tasks/${body.tasks[0]._id}` })
  await press(page, 'Add to another Mind Map')
  await page.getByRole('alertdialog', { name: 'Sorry' }).waitFor()
})
