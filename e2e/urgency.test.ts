/*
 * Drags tasks between the columns of a board sorted by urgency, and chooses whose tasks a list
 * shows. In the first test the second user acts in the browser, while a client without a screen
 * makes changes in between, even during a drag. One record of expected cards grows along with the
 * steps and is compared again after each of them, also on a freshly opened page and after a
 * refused drop.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { TestClient, update } from '../service/testing/TestClient'
import { carry, lookAtCards } from './helpers/boardCards'
import { testApp } from './helpers/harness'
import { setPriyasRole } from './helpers/setPriyasRole'
import { soon } from './helpers/soon'

const app = testApp()

const BOARD = documentId('autumn')
const WIDE = { viewport: { width: 1440, height: 900 } }
const CHAIR = 'Sketch the reading chair'
const NAME = 'Find a name for the collection'
const PROTOTYPE = 'Build the first prototype of the sideboard'

/** Soon: a dialog that closes is still there for a moment. */
const expectCards = (page: Page, expected: Record<string, string[]>) =>
  soon(async () => assert.deepEqual(await lookAtCards(page), expected))

test('tasks become urgent where they are dropped, by those who may, and others see it', async () => {
  const ellen = await TestClient.signIn(app.service)
  const path = `/projects/${BOARD}?view=URGENCY_LISTS`
  const page = await app.openSignedIn({ ...WIDE, path, login: secondLogin })
  const card = (name: string) => page.getByRole('checkbox', { name, exact: true })
  // The last column is drawn last.
  await card(PROTOTYPE).waitFor()
  // Read before anything moves, so that the expected list can be made from it. A missing column
  // counts as empty.
  const { Normal = [] } = await lookAtCards(page)

  const mouse = await carry(page, CHAIR, NAME)
  // The task is renamed while it hangs under the mouse. The drop must still move it, now under its
  // new name.
  const rename = update('TASK', taskId('autumn', CHAIR), (task) => task.update('name', 'Sketch'))
  await ellen.send(rename)
  await card('Sketch').first().waitFor()
  await mouse.lift()
  // The chair leaves "Normal" and lands in "Urgent" right before the card it was carried to.
  const cards = {
    Normal: Normal.filter((name) => name !== CHAIR),
    Urgent: ['Order oak for the first thirty tables', 'Sketch', NAME],
    'Very Urgent': [PROTOTYPE],
  }
  await expectCards(page, cards)

  await page.getByRole('heading', { name: 'Very Urgent' }).dblclick()
  await page.getByLabel('Task name').fill('Call the sawmill')
  await page.getByRole('button', { name: 'ADD', exact: true }).click()
  // This changes the expected record itself, so the comparisons that follow include the new task.
  cards['Very Urgent'].push('Call the sawmill')
  await expectCards(page, cards)
  // A new page, signed in without secondLogin, has only what the service hands out, so this shows
  // that the changes were stored there.
  await expectCards(await app.openSignedIn({ ...WIDE, path }), cards)

  const late = await carry(page, 'Sketch', 'Call the sawmill')
  await setPriyasRole(ellen, 'PROJECT', 'autumn', 'READ_ONLY')
  // When this button goes, the page knows of the new role, while the card is still being held.
  await page.getByRole('button', { name: 'New Task' }).waitFor({ state: 'detached' })
  await late.lift()
  await page.getByRole('alertdialog', { name: 'Sorry' }).getByRole('button').click()
  // The refused drop has to leave the cards as they were.
  await expectCards(page, cards)
})

test('whose tasks are listed can be chosen, also while the service is away', async () => {
  const page = await app.openSignedIn({ ...WIDE, path: '/all-tasks/list' })
  await page.getByRole('checkbox', { name: 'Call the dentist' }).waitFor()
  // The list is shown first, so the device has its data before the service goes away.
  await app.cutService(page)
  // The words before a list open it, too.
  await page.getByText('All tasks for', { exact: true }).click()
  await page.getByRole('option', { name: 'Priya Nair' }).click()
  await page.getByText('You are viewing the Urgency List for Priya Nair.').waitFor()
  await page.getByRole('checkbox', { name: 'Call the dentist' }).waitFor({ state: 'detached' })
  // She does it together with the user, so the device holds it.
  await page.getByRole('checkbox', { name: 'Choose the colour of the front door' }).waitFor()
  // Nothing is made there.
  await page.getByRole('heading', { name: 'Normal' }).dblclick()
  assert.equal(await page.getByLabel('Task name').count(), 0)
})
