/*
 * Checks what becomes of changes when the service is cut off, refuses them, or holds values that
 * the app doesn't know. Browser pages play the users, while `TestClient` talks to the service
 * directly and so can make changes that no screen offers. Where a page is cut off, the order
 * matters: cut first, then change, then restore or sign out. The waits for a checkbox in a given
 * state are assertions too, since they fail when that state never comes.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { demoId } from '../service/demo/Demo'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { create, TestClient, update } from '../service/testing/TestClient'
import { TABLET, testApp } from './helpers/harness'
import { press } from './helpers/press'
import { setPriyasRole } from './helpers/setPriyasRole'

const app = testApp()

const findTask = (page: Page, name: string, checked: boolean) =>
  page.getByRole('checkbox', { name, checked })

test('what is done offline outlives a reload, and reaches the other window afterwards', async () => {
  const name = 'Call the dentist'
  const first = await app.openSignedIn()
  const second = await app.openSignedIn(TABLET)
  await findTask(second, name, false).waitFor()
  await findTask(first, name, false).waitFor()

  await app.cutService(first)
  await findTask(first, name, false).click()
  await findTask(first, name, true).waitFor()
  await first.reload()
  await findTask(first, name, true).waitFor()
  // Still unticked here, which shows that the change hasn't left the first window before the
  // service is back.
  await findTask(second, name, false).waitFor()

  await app.restoreService(first)
  await findTask(second, name, true).waitFor()
})

test('whoever signs out with changes that nobody has seen yet is asked first', async () => {
  const page = await app.openSignedIn()
  // Looked up afresh at each use: once the click has ticked it, `task` means the next unticked
  // box.
  const task = page.getByRole('checkbox', { checked: false }).first()
  await task.waitFor()
  await app.cutService(page)
  await task.click()
  // Hides the imported `press` within this test and is bound to its page.
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  await press('Menu')
  await press('Logout')
  const question = page.getByRole('alertdialog', { name: 'Unsynced Changes' })
  await question.waitFor()
  await press('Cancel')
  await question.waitFor({ state: 'detached' })
  // The menu isn't opened again: Cancel must close the question alone and leave Logout within
  // reach.
  await press('Logout')
  await press('Discard Changes')
  await page.getByRole('button', { name: 'Log In' }).waitFor()
})

test('a long comment that the service refuses can be copied, and leaves nothing behind', async () => {
  const path = `/tasks/${taskId('autumn', 'Sketch the reading chair')}`
  const page = await app.openSignedIn({ path, login: secondLogin })
  await page.getByRole('tab', { name: 'Comment' }).click()
  await page.getByText('I love the low arms').waitFor()
  await app.cutService(page)
  // Sixty lines, 600 characters, so that the dialog which shows them later has more text than fits
  // on the screen.
  await page.getByRole('textbox', { name: 'Add comment' }).fill('Too steep\n'.repeat(60))
  await press(page, 'Send')
  await page.getByText('Too steep').waitFor()
  const ellen = await TestClient.signIn(app.service)
  // Taken away while the page is cut off: the comment was allowed when written, and is refused
  // when it finally arrives.
  await setPriyasRole(ellen, 'PROJECT', 'autumn', 'READ_ONLY')

  await app.restoreService(page)
  const offer = page.getByRole('alertdialog', { name: 'What you wrote couldn’t be saved' })
  await offer.waitFor()
  const { height = 0 } = page.viewportSize() ?? {}
  // The two ends of the dialog. With a height of 800, a heading at 40 passes and a last button at
  // 900 fails; a part that isn't drawn gets -1, a missing viewport height 0, and both fail as
  // well.
  for (const part of [offer.getByRole('heading'), offer.getByRole('button').last()]) {
    const { y = -1 } = (await part.boundingBox()) ?? {}
    assert.ok(y > 0 && y < height, `${await part.textContent()} is out of sight`)
  }
  await press(page, 'Copy text')
  await offer.waitFor({ state: 'detached' })
  await page.getByText('I love the low arms').waitFor()
  assert.equal(await page.getByText('This message has been deleted').count(), 0)
})

test('colours, views and items that only newer versions know leave the rest in place', async () => {
  const client = await TestClient.signIn(app.service)
  const { results } = await client.send(
    update('GROUP', demoId('category autumn Production'), (group) =>
      group.update('style', 'STYLE_99'),
    ),
    create('PROJECT_BOARD_ITEM', {
      type: 'film',
      projectBoardId: documentId('window'),
      position: null,
    }),
    update('PROJECT', documentId('autumn'), (board) => board.update('defaultView', 'MOSAIC')),
  )
  // One status for each change, in the order sent: the service has to take all three, or the
  // screens below would prove nothing.
  assert.deepEqual(results, [200, 200, 200])
  // This board has the unknown default view, and the whiteboard further down the unknown item.
  // Each page is asked for something ordinary that has to show in spite of them.
  const board = await app.openSignedIn({ path: `/projects/${documentId('autumn')}` })
  await findTask(board, 'Sketch the reading chair', false).waitFor()
  const planner = await app.openSignedIn({ path: '/all-tasks/my-planner' })
  await findTask(planner, 'Order oak for the first thirty tables', false).waitFor()
  const whiteboard = await app.openSignedIn({ path: `/whiteboards/${documentId('window')}` })
  await whiteboard
    .getByRole('button', { name: 'What do people see when they walk past?' })
    .waitFor()
})
