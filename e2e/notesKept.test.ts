import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { userId } from '../service/demo/Demo'
import { documentId } from '../service/demo/documents'
import { taskId } from '../service/demo/taskId'
import { demoLogin, secondLogin } from '../service/demoLogin'
import { TestClient, update } from '../service/testing/TestClient'
import { testApp } from './helpers/harness'
import { editButton, editor, notes, openNotes } from './helpers/notes'
import { press } from './helpers/press'
import { soon } from './helpers/soon'

const app = testApp()

const preview = (page: Page) => page.frameLocator('iframe[title="Notes"]')

async function openTask(name: string, options = {}): Promise<Page> {
  const page = await app.openSignedIn({ path: `/tasks/${taskId('autumn', name)}`, ...options })
  await openNotes(page)
  return page
}

/** Browsers ignore presses on a frame that has just moved. */
async function write(page: Page, text: string): Promise<void> {
  await editButton(page).click()
  await notes(page).pressSequentially(text)
  await page.waitForTimeout(600)
}

const finish = (page: Page) =>
  editor(page).getByRole('button', { name: 'Done', exact: true }).click()

test('two who write at once, one of them without a network, both keep their text', async () => {
  const task = 'Write the assembly instructions'
  const ellen = await openTask(task)
  const priya = await openTask(task, { login: secondLogin })
  await editButton(priya).waitFor()
  await app.cutService(ellen)
  await write(ellen, 'Two screws')
  await finish(ellen)
  await preview(ellen).getByText('Two screws').waitFor()
  for (const text of ['An hour ', 'of work ']) {
    await write(priya, text)
    await finish(priya)
    await preview(priya).getByText(text).waitFor()
  }

  await app.restoreService(ellen)
  await ellen.getByText('What each of you wrote was kept').waitFor()
  for (const page of [ellen, priya]) {
    await preview(page).getByText('of work').waitFor()
    await preview(page).getByText('Two screws').waitFor()
  }
})

test('notes that are being written outlive their page and “Back”, until they are discarded', async () => {
  const page = await openTask('Sketch the reading chair')
  await editButton(page).click()
  // The notes end with "door": the last letter is the same as before.
  await notes(page).press('Control+End')
  await notes(page).pressSequentially(' or corridor')
  await page.waitForTimeout(600)
  const again = await page.context().newPage()
  await page.close()
  await again.goto(page.url())
  await openNotes(again)
  await press(again, 'CONTINUE')
  await notes(again).getByText('door or corridor').waitFor()
  // They go on where they had ended, and the app hasn't heard of the last ones by then.
  await notes(again).pressSequentially(', lying')
  await again.goBack()
  await notes(again).waitFor({ state: 'detached' })
  const notice = again.getByText('What you were writing here wasn’t sent')
  await notice.waitFor()
  await again.waitForTimeout(600)
  await editButton(again).click()
  await notes(again).getByText('door or corridor, lying').waitFor()
  await again.waitForTimeout(600)
  await editor(again).getByRole('button', { name: 'Cancel' }).click()
  await press(again, 'Discard Changes')
  await notes(again).waitFor({ state: 'detached' })
  await notice.waitFor({ state: 'detached' })
  await again.waitForTimeout(600)
  await editButton(again).click()
  await notes(again).waitFor()
  await notes(again).getByText('corridor').waitFor({ state: 'detached' })
})

test('whoever goes on with their notes sees the line, also when a picture above it comes late', async () => {
  const task = 'Sketch the reading chair'
  const client = await TestClient.signIn(app.service, demoLogin.email)
  const html = '<p><img src="https://pictures.example/tall"></p><p>The last line</p>'
  await client.send(
    update('TASK', taskId('autumn', task), (patches) => patches.update('tinymceNotes', html)),
  )
  const page = await openTask(task)
  await page.route('https://pictures.example/tall', async (route) => {
    await page.waitForTimeout(500)
    const body = '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="2000"/>'
    await route.fulfill({ contentType: 'image/svg+xml', body })
  })
  await editButton(page).click()
  await notes(page).press('Control+End')
  await notes(page).pressSequentially(' of all')
  await page.waitForTimeout(600)
  await page.goBack()
  await notes(page).waitFor({ state: 'detached' })
  await press(page, 'CONTINUE')
  await soon(async () => {
    const scrolled = await notes(page).evaluate(({ scrollTop }) => scrollTop)
    assert.ok(scrolled > 1000, String(scrolled))
  })
})

test('whoever writes while the board is archived hears of that, and can save once it is back', async () => {
  const priya = await openTask('Find a second workshop for upholstery', { login: secondLogin })
  const client = await TestClient.signIn(app.service, demoLogin.email)
  const archive = (archived: boolean) =>
    client.send(
      update('PROJECT', documentId('autumn'), (board) => board.update('archived', archived)),
    )
  // It stays under the open editor for as long as the notes can be changed.
  const button = priya.getByRole('button', { name: 'Edit notes', includeHidden: true })
  await write(priya, 'Ask in the harbour')
  await archive(true)
  await button.waitFor({ state: 'detached' })
  await finish(priya)
  await priya.getByText('You cannot make changes to an archived Task Board.').waitFor()
  await press(priya, 'OK')
  await archive(false)
  await button.waitFor({ state: 'attached' })
  // Sooner it would be a double press.
  await priya.waitForTimeout(600)
  await finish(priya)
  await preview(priya).getByText('Ask in the harbour').waitFor()
})

test('whoever writes on a task that goes can copy the text, and whoever has to go frees the notes', async () => {
  const task = 'Coat hooks from offcuts'
  const priya = await openTask(task, { login: secondLogin })
  const client = await TestClient.signIn(app.service, demoLogin.email)
  const ellen = await openTask(task)
  await write(priya, 'First line\nSecond')
  await ellen.getByText('Priya Nair is editing').waitFor()
  // The app hasn't heard of the last words by then.
  await priya.keyboard.type(' line, and more')
  await client.send(
    update('PROJECT', documentId('autumn'), (board) =>
      board.removeByObject('members', { userId: userId('priya') }),
    ),
  )
  await editButton(ellen).waitFor()
  await priya.getByText('What you were writing here wasn’t sent').waitFor()
  await priya.getByText(/First line\s+Second line, and more/).waitFor()
})
