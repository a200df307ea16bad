/*
 * Lets two people change the same note at once, one of them without a network, and checks that the
 * texts of both end up in it. Ellen's words have to survive a reload in the middle of writing,
 * Priya's the time until the service is back. Both pages must then show the same joined note.
 */
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { documentId } from '../service/demo/documents'
import { secondLogin } from '../service/demoLogin'
import { TABLET, testApp } from './helpers/harness'
import { press } from './helpers/press'
import { soon } from './helpers/soon'

const app = testApp()

const path = `/whiteboards/${documentId('window')}`

const field = (page: Page) => page.getByRole('textbox', { name: 'Tap here to enter text...' })

const findNote = (page: Page, text: string) =>
  page.getByRole('button', { name: text, exact: true }).first()

/** Opens the editor of a note and goes on writing at once. */
async function write(page: Page, note: string, text: string): Promise<void> {
  await findNote(page, note).focus()
  await page.keyboard.press('Enter')
  const edit = page.getByRole('toolbar', { name: 'Item' }).getByRole('button', { name: 'Edit' })
  await edit.waitFor()
  await page.waitForTimeout(600)
  await edit.click()
  await page.keyboard.type(text)
}

test('two who write on one note keep all their words, also over a reload and without a network', async () => {
  const ellen = await app.openSignedIn({ path, ...TABLET })
  const priya = await app.openSignedIn({ path, login: secondLogin, ...TABLET })
  const note = 'The reading chair'
  await Promise.all([ellen, priya].map((page) => findNote(page, note).waitFor()))
  await write(ellen, note, ' in oak')
  await field(ellen).getByText('The reading chair in oak').waitFor()
  // Ellen hasn't pressed "Done" yet, and from here on Priya gets no news of her.
  await app.cutService(priya)
  await write(priya, note, ' in ash')
  await field(priya).getByText('The reading chair in ash').waitFor()
  await press(priya, 'Done')
  await findNote(priya, 'The reading chair in ash').waitFor()

  await ellen.reload()
  // The note is still found under its old name, as Ellen never finished. That "!" follows "in oak"
  // shows that the editor took up her unfinished text again.
  await write(ellen, note, '!')
  await field(ellen).getByText('The reading chair in oak!').waitFor()
  await press(ellen, 'Done')
  await findNote(ellen, 'The reading chair in oak!').waitFor()
  await app.restoreService(priya)
  await priya.getByText('What each of you wrote was kept').waitFor()
  // Ellen's text comes first, and Priya's follows on a line of its own.
  const both = 'The reading chair in oak!\nThe reading chair in ash'
  await soon(() => Promise.all([ellen, priya].map((page) => findNote(page, both).waitFor())))
})
