import assert from 'node:assert/strict'
import { test } from 'node:test'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { TestClient, update } from '../service/testing/TestClient'
import { putFinger } from './helpers/finger'
import { testApp } from './helpers/harness'

const app = testApp()

test('a finger turns the tabs, also from a field and over notes; a template has fewer of them', async () => {
  const client = await TestClient.signIn(app.service)
  const path = `/tasks/${taskId('autumn', 'Sketch the reading chair')}`
  const page = await app.openSignedIn({ path })
  const isShown = (name: string) => page.getByRole('tab', { name, selected: true }).waitFor()
  const finger = await putFinger(page)
  const swipe = async (from: number, to: number) => {
    await finger.press({ x: from, y: 300 })
    await finger.move({ x: to, y: 300 })
    await finger.lift()
  }
  const field = page.getByRole('textbox', { name: 'Add a tag' })
  await field.tap()
  await page.keyboard.type('half')
  await swipe(340, 40)
  await isShown('Notes')
  await page.frameLocator('iframe[title="Notes"]').getByText('No visible screws').waitFor()
  // By itself, not in the wake of the other swipe.
  await page.waitForTimeout(2000)
  await swipe(340, 40)
  await isShown('Comment')

  const board = documentId('autumn')
  await client.send(update('PROJECT', board, (patches) => patches.update('type', 'TEMPLATE')))
  await isShown('Info')
  assert.equal(await page.getByRole('tab').count(), 3)
  assert.equal(await field.inputValue(), 'half')
})
