import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { demoId } from '../service/demo/Demo'
import { documentId } from '../service/demo/documents'
import { create, TestClient, update } from '../service/testing/TestClient'
import { TABLET, testApp } from './helpers/harness'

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
  await findTask(second, name, false).waitFor()

  await app.restoreService(first)
  await findTask(second, name, true).waitFor()
})

test('whoever signs out with changes that nobody has seen yet is asked first', async () => {
  const page = await app.openSignedIn()
  const task = page.getByRole('checkbox', { checked: false }).first()
  await task.waitFor()
  await app.cutService(page)
  await task.click()
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click()
  await press('Menu')
  await press('Logout')
  const question = page.getByRole('alertdialog', { name: 'Unsynced Changes' })
  await question.waitFor()
  await press('Cancel')
  await question.waitFor({ state: 'detached' })
  await press('Logout')
  await press('Discard Changes')
  await page.getByRole('button', { name: 'Log In' }).waitFor()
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
  assert.deepEqual(results, [200, 200, 200])
  const board = await app.openSignedIn({ path: `/projects/${documentId('autumn')}` })
  await findTask(board, 'Sketch the reading chair', false).waitFor()
  const planner = await app.openSignedIn({ path: '/all-tasks/my-planner' })
  await findTask(planner, 'Order oak for the first thirty tables', false).waitFor()
  const whiteboard = await app.openSignedIn({ path: `/whiteboards/${documentId('window')}` })
  await whiteboard
    .getByRole('button', { name: 'What do people see when they walk past?' })
    .waitFor()
})
