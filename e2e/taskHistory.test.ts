/*
 * Keeps a task's history open in one window while a second person comments in another, and follows
 * comments and reactions in both directions. Each step waits for its effect in the other window,
 * so it also shows that changes arrive without a reload.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { TABLET, testApp } from './helpers/harness'

const app = testApp()

const id = taskId('autumn', 'Sketch the reading chair')

test('the history tells all that happens to a task, to everybody who looks', async () => {
  const ellen = await app.openSignedIn({ path: `/tasks/${id}/history` })
  const priya = await app.openSignedIn({ path: `/tasks/${id}`, ...TABLET, login: secondLogin })
  await ellen.getByText('Updated notes.').waitFor()
  await ellen.getByText('I love the low arms.').waitFor()

  await priya.getByRole('tab', { name: 'Comment' }).click()
  await priya.getByRole('textbox', { name: 'Add comment' }).fill('Looks ready')
  await priya.getByRole('button', { name: 'Send', exact: true }).last().click()
  await ellen.getByText('Looks ready').waitFor()

  await ellen.getByRole('button', { name: 'Add reaction' }).first().click()
  await ellen.getByRole('searchbox').fill('tada')
  await ellen.getByRole('searchbox').press('Enter')
  const chip = { name: '🎉 1' }
  await priya.getByRole('button', chip).waitFor()
  // The reaction was added here, and may come back from the service as well. It still has to be
  // one chip with a count of one.
  assert.equal(await ellen.getByRole('button', chip).count(), 1)
  // The history is for reading, so the field for comments belongs to the task's own page alone.
  assert.equal(await ellen.getByRole('textbox', { name: 'Add comment' }).count(), 0)
})

test('the history of a task that isn’t held is empty, and the arrow leaves', async () => {
  // No task has this id. The page still has to show its heading and a way out instead of waiting
  // for one.
  const page = await app.openSignedIn({ path: '/tasks/nowhere/history' })
  await page.getByText('Full task history').waitFor()
  await page.getByRole('button', { name: 'Back' }).click()
  await page.getByText('My Planner').first().waitFor()
})
