// Tests that need a browser with windows: in one without, a page behind another keeps the focus, and no
// page asks before it goes.
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { secondLogin } from '../service/demoLogin'
import { isNear } from './helpers/finger'
import { startApp, TABLET, testApp } from './helpers/harness'
import { endPress } from './helpers/letPass'
import { findBranch, findMiddle } from './helpers/mapSheet'
import { editButton, editor, notes, openNotes } from './helpers/notes'
import { waitUntilQuiet } from './helpers/quiet'

const app = testApp(() => startApp({ hasWindows: true }))

async function openTask(options = {}): Promise<Page> {
  const path = `/tasks/${taskId('autumn', 'Coat hooks from offcuts')}`
  const page = await app.openSignedIn({ path, ...options })
  await openNotes(page)
  return page
}

test('notes that are left open come back to others', async () => {
  const ellen = await openTask()
  const priya = await openTask({ login: secondLogin })
  const endings: Record<string, () => Promise<unknown>> = {
    'cancel, by the key': () => notes(ellen).press('Escape'),
    'cancel, at once after a change': async () => {
      const cancel = editor(ellen).getByRole('button', { name: 'Cancel' })
      await notes(ellen).press('a')
      await cancel.press('Enter')
      await ellen.getByRole('button', { name: 'Cancel', exact: true }).press('Enter')
      await notes(ellen).getByText('a').waitFor()
      await endPress(ellen)
      await cancel.press('Enter')
      await ellen.getByRole('button', { name: 'Discard Changes' }).click()
    },
    'the browser’s back button': () => ellen.goBack(),
    'a reload': async () => {
      await notes(ellen).press('a')
      await ellen.reload()
      await openNotes(ellen)
    },
  }
  for (const end of Object.values(endings)) {
    // A press that waits for the sheet to go would scroll the tabs.
    await ellen.locator('iframe[title="Edit notes"]').waitFor({ state: 'detached' })
    await waitUntilQuiet(ellen)
    await editButton(ellen).click()
    await notes(ellen).waitFor()
    await priya.getByText('Ellen Marsh is editing').waitFor()
    await end()
    await editButton(priya).waitFor()
  }
})

test('nobody who has saved their notes is asked whether to go', async () => {
  const page = await openTask()
  const questions: string[] = []
  page.on('dialog', (dialog) => {
    questions.push(dialog.type())
    return dialog.accept()
  })
  await editButton(page).click()
  await notes(page).pressSequentially('Of oak')
  await editor(page).getByRole('button', { name: 'Done' }).press('Enter')
  await notes(page).waitFor({ state: 'detached' })
  await page.reload()
  assert.deepEqual(questions, [])
})

test('whoever comes back from another window finds the map where they moved it', async () => {
  const page = await app.openSignedIn({ ...TABLET, path: `/mindmaps/${documentId('opening')}` })
  const name = findBranch(page, 'Guests')
  await name.waitFor()
  await waitUntilQuiet(page)
  const session = await page.context().newCDPSession(page)
  // Else each page always believes that it is in front.
  await session.send('Emulation.setFocusEmulationEnabled', { enabled: false })
  await page.bringToFront()
  await name.focus()
  for (let step = 0; step < 12; step += 1) await page.keyboard.press('ArrowLeft')
  await waitUntilQuiet(page)
  const before = await findMiddle(page, 'Guests')
  assert.ok(before.x > TABLET.viewport.width, 'it is still in view')
  const other = await page.context().newPage()
  await other.bringToFront()
  await page.waitForFunction(() => !document.hasFocus())
  await other.close()
  await page.bringToFront()
  await page.waitForFunction(() => document.hasFocus())
  await waitUntilQuiet(page)
  assert.ok(await name.evaluate((element) => element === document.activeElement))
  assert.ok(isNear(await findMiddle(page, 'Guests'), before), 'the map has moved')
})
