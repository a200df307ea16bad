import assert from 'node:assert/strict'
import { test } from 'node:test'
import { branchId } from '../service/demo/createMap'
import { secondLogin } from '../service/demoLogin'
import { getPicture } from '../service/pictures/getPicture'
import { TABLET, testApp } from './helpers/harness'
import { press } from './helpers/press'
import { pressEnterTwice } from './helpers/pressEnterTwice'

const app = testApp()

/** The same branch, as two members of its map have it open. */
async function openBoth(branch: string, tab: string) {
  const path = `/branches/${branchId('opening', branch)}?tab=${tab}`
  const ellen = await app.openSignedIn({ path })
  const priya = await app.openSignedIn({ path, ...TABLET, login: secondLogin })
  return { ellen, priya }
}

test('a comment on a branch reaches a colleague, who reacts, until it is deleted', async () => {
  const { ellen, priya } = await openBoth('Cinnamon buns', 'COMMENTS')
  await ellen.getByRole('textbox', { name: 'Add comment' }).click()
  await ellen.keyboard.type('Fresh :wave: @pri')
  await press(ellen, 'Priya Nair')
  await ellen.keyboard.type('1 < 2')
  await press(ellen, 'Send')
  await priya.getByText('@Priya Nair').waitFor()

  await priya.getByRole('button', { name: 'Add reaction' }).first().click()
  await priya.getByRole('searchbox').fill('thumbs')
  await priya.getByRole('searchbox').press('Enter')
  await ellen.getByRole('button', { name: '👍 1' }).click()
  await priya.getByRole('button', { name: '👍 2' }).waitFor()

  for (const page of [priya, ellen]) {
    await page.getByText('Fresh 👋').click({ delay: 900, position: { x: 5, y: 5 } })
    await page.getByText('Copy Message Text').waitFor()
  }
  await priya.keyboard.press('Tab')
  await press(ellen, 'Delete Message')
  await press(ellen, 'Yes')
  await priya.getByText('Fresh 👋').first().waitFor({ state: 'detached' })
  for (const page of [priya, ellen]) {
    await page.getByText('Copy Message Text').waitFor({ state: 'detached' })
  }
  // Next to what has gone, not at the way back.
  await priya.getByRole('button', { name: '🎉 1' }).and(priya.locator(':focus')).waitFor()
})

test('a branch that one cuts and pastes comes back with what others have written there', async () => {
  const { ellen, priya } = await openBoth('Cinnamon buns', 'COMMENTS')
  await priya.getByText('Of course!').waitFor()
  await ellen.getByRole('tab', { name: 'More' }).click()
  await press(ellen, 'Cut branch')
  await priya.getByText('Somebody has deleted this branch.').waitFor()
  // The clipboard outlives the page.
  await ellen.goto(new URL(`/branches/${branchId('opening', 'Guests')}?tab=MORE`, ellen.url()).href)
  await press(ellen, 'Paste (clipboard as children)')
  await ellen.getByRole('tab', { name: 'Children (5)' }).waitFor()
  const path = `/branches/${branchId('opening', 'Cinnamon buns')}?tab=COMMENTS`
  await priya.goto(new URL(path, priya.url()).href)
  await priya.getByText('Of course!').waitFor()
})

test('whoever writes elsewhere is asked about words that have lost their place when they pause', async () => {
  const { ellen, priya } = await openBoth('Window', 'COMMENTS')
  const field = ellen.getByRole('textbox', { name: 'Add comment' })
  await field.fill('Left there')
  await ellen.goto(
    new URL(`/branches/${branchId('opening', 'Floor')}?tab=COMMENTS`, ellen.url()).href,
  )
  await field.click()
  await priya.getByRole('tab', { name: 'More' }).click()
  await press(priya, 'Cut branch')
  const text = 'All that is written here stays, to the last letter'
  await ellen.keyboard.type(text, { delay: 100 })
  assert.equal(await field.inputValue(), text)
  await ellen.getByRole('alertdialog').getByText('Left there').waitFor()
})

test('whoever writes notes is asked about lost words when they pause, too', async () => {
  const { ellen, priya } = await openBoth('Plan', 'COMMENTS')
  await ellen.getByRole('textbox', { name: 'Add comment' }).fill('Left there')
  await ellen.goto(new URL(`/branches/${branchId('opening', 'Floor')}?tab=NOTES`, ellen.url()).href)
  await press(ellen, 'Edit notes')
  const notes = ellen
    .frameLocator('iframe[title="Edit notes"]')
    .getByRole('textbox', { name: 'Notes' })
  await notes.click()
  await priya.getByRole('tab', { name: 'More' }).click()
  await press(priya, 'Cut branch')
  const text = 'All that is written here stays, to the last letter'
  await ellen.keyboard.type(text, { delay: 100 })
  assert.equal(await notes.innerText(), text)
  await ellen.getByRole('alertdialog').getByText('Left there').waitFor()
})

test('a double press pastes once also while the page is busy with its first half', async () => {
  const path = `/branches/${branchId('opening', 'The mayor?')}?tab=MORE`
  const page = await app.openSignedIn({ path })
  await press(page, 'Copy branch')
  const paste = page.getByRole('button', { name: 'Paste (clipboard as children)' })
  await paste.and(page.locator(':enabled')).waitFor()
  await paste.focus()
  await pressEnterTwice(page)
  await page.getByRole('tab', { name: 'Children (1)' }).waitFor()
})

test('who edits the notes of a branch keeps others off them', async () => {
  const { ellen, priya } = await openBoth('Cider', 'NOTES')
  await press(ellen, 'Edit notes')
  await priya.getByText('Ellen Marsh is editing').waitFor()
  const editor = ellen.frameLocator('iframe[title="Edit notes"]')
  await editor.getByRole('textbox', { name: 'Notes' }).pressSequentially('Two barrels')
  // Browsers ignore presses on a frame that has just moved.
  await ellen.waitForTimeout(600)
  await editor.getByRole('button', { name: 'Done', exact: true }).click()
  await priya.frameLocator('iframe[title="Notes"]').getByText('Two barrels').waitFor()
  await priya.getByRole('button', { name: 'Edit notes' }).waitFor()
})

test('a picture that one attaches becomes the cover by another, and is deleted', async () => {
  const { ellen, priya } = await openBoth('The sawmill', 'ATTACHMENTS')
  await press(ellen, 'Add attachment')
  const chooser = ellen.waitForEvent('filechooser')
  await press(ellen, 'Pick a document...')
  const buffer = getPicture('chair') as Buffer
  await (await chooser).setFiles({ name: 'chair.png', mimeType: 'image/png', buffer })
  const row = priya.getByRole('listitem', { name: 'chair.png' })
  await row.getByText('By Ellen').waitFor()

  const choose = async (name: string) => {
    await row.getByRole('button', { name: 'More options' }).click()
    await priya.getByRole('menuitem', { name }).click()
  }
  await choose('Make Cover')
  const isSent = priya.waitForRequest(
    (request) => request.postData()?.includes('/coverImage') === true,
  )
  await press(priya, 'Use photo')
  await isSent
  await choose('Delete')
  await press(priya, 'Yes')
  await ellen.getByText('Attach documents, images,').waitFor()
  assert.equal(await row.count(), 0)
})
